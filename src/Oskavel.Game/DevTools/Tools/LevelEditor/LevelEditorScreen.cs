/*
 * Lays out the editor's panel and connects it to LevelEditorManager and GameManager. Build makes
 * the fixed parts and leaves the rows for modes and views empty. OnWake then fills them from the
 * manager's ModesConfigs, so a new mode needs an entry there and no change here. AddTo must run
 * after the manager has been added to the scene, since OnWake requires it.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.DevTools.Menu;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Framework.Screens;
using R3;

namespace Oskavel.Game.DevTools.Tools.LevelEditor;

/// <summary>The editor's panel: a button and a view for each mode, and the confirmation of a pending tile.</summary>
public sealed class LevelEditorScreen : ScreenBase
{
    private const float PanelWidth = 400;

    /// <summary>Left free for the handle of the developer menu.</summary>
    private const float HandleRoom = 76;

    /// <summary>
    /// These nodes and the label are set in Build, and OnWake relies on them.
    /// </summary>
    private UiNode _buttonsRoot = null!;
    private UiNode _viewsRoot = null!;
    private UiNode _confirmRoot = null!;
    private Label _modeLabel = null!;
    [Peer] private GameManager _gameManager = null!;

    public LevelEditorScreen() => ShowOnGameStates = [GameStates.Editor];

    /// <summary>Adds the screen on a canvas of its own, beside those of the skin.</summary>
    public static void AddTo(UIManager uiManager) =>
        UICanvas.Template("Level editor", new UITemplate<LevelEditorScreen>()).Create(uiManager.MainCanvasesRoot).SetUp(uiManager.Camera);

    protected override void Build(UiNode root)
    {
        // The panel starts beside the menu handle with a height of 0. The fitter is told to leave
        // the width alone, so PanelWidth holds while the height follows the content.
        UiNode panel = root.AddPanel(DevLooks.Panel).Node
            .At(Align.TopLeft, new Vector2(PanelWidth, 0), new Vector2(HandleRoom, -DevLooks.Margin))
            .AsColumn(new Insets(DevLooks.Margin));
        panel.Add<ContentFitter>(static fitter => fitter.FitsWidth = false);
        panel.Add<FitsScreen>();

        UiNode title = panel.AddChild("Title").AsRow();
        _modeLabel = title.AddCaption("", DevLooks.Heading);
        title.AddButton("Leave", () => _gameManager.ExitToMainMenu(""), DevLooks.Button);
        _buttonsRoot = panel.AddChild("Modes").AsRow();
        _viewsRoot = panel.AddChild("Views").AsColumn(spacing: 0);
        _confirmRoot = panel.AddChild("Pending tile").AsRow();
        _confirmRoot.AddButton("Cancel", () => _gameManager.CancelGameHexManipulation(), DevLooks.Button).Node.Stretch();
        _confirmRoot.AddButton("Confirm", () => _gameManager.ApplyGameHexManipulation(), DevLooks.MainButton).Node.Stretch();
    }

    protected override void OnWake()
    {
        base.OnWake();
        // The buttons make sense only while a tile is pending, which is the state that
        // LevelEditorManager.PutDown enters by setting Creating.
        _gameManager.CreateMode.Subscribe(mode => _confirmRoot.SetActive(mode == CreateModes.Creating)).AddTo(_compositeDisposable);

        var editor = Runtime.Current.World.Require<LevelEditorManager>();
        // The label shows the name of the enum value, whereas the buttons take their text from the
        // config.
        editor.Mode.Subscribe(mode => _modeLabel.Text = $"{mode}").AddTo(_compositeDisposable);
        foreach (LevelEditorManagerConfig.ModeConfig mode in editor.Config.ModesConfigs)
        {
            // Views of all modes are created at once and stay; each one shows or hides its own
            // content as the mode changes.
            mode.View.Create(_viewsRoot);
            new LevelEditorStateButton(editor, mode.Mode).AddTo(_buttonsRoot, mode.ButtonText);
        }
    }
}
