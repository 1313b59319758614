using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Flow.Shell;
using Oskavel.Game.Levels;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Hud;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Framework.Widgets;
using Oskavel.Game.Ui.Screens.Hud;
using Oskavel.Game.Ui.Screens.Hud.Counters;

namespace Oskavel.Game.Ui.Screens;

/// <summary>
/// The bar on top of the screen, with the pause button during play, and the settings button and what the player owns in the main
/// menu. It makes room for popups, loading screens and the end of a lost level; a popup that needs the player's amounts keeps it.
/// </summary>
public sealed class StatusBar : UIElementBase
{
    public static readonly Vector2 ButtonSize = new(72);

    private UiNode _visualRoot = null!;
    private SceneObject _pauseButtonRoot = null!;
    private SceneObject _settingsButtonRoot = null!;
    private SceneObject _walletRoot = null!;
    private GameResourceIndicator[] _counters = [];
    [Peer] private PopupManager _popupManager = null!;
    [Peer] private GameManager _gameManager = null!;
    [Peer] private MainMenuManager _mainMenuManager = null!;

    protected override void Build(UiNode root)
    {
        root.AlongTop(112);
        _visualRoot = root.AddChild("Bar").Fill();
        _walletRoot = _visualRoot.AddWallet(Align.TopLeft).WithTickets();
        _counters = [.. _walletRoot.Children.Select(static counter => counter.Require<GameResourceIndicator>())];
        foreach (GameResourceIndicator counter in _counters)
            counter.Object.Add<HudObstacle>();
        _pauseButtonRoot = AddButton<PauseButton>("pause");
        _pauseButtonRoot.Add(new HudObstacle { KeepsRoom = true });
        _settingsButtonRoot = AddButton<SettingsButton>("gear");
    }

    protected override void OnWake()
    {
        base.OnWake();
        _visualRoot.SetActive(false);
    }

    /// <summary>Polled, because too many things affect it to subscribe to each, and the check is cheap.</summary>
    protected override void OnFrame()
    {
        GameStates state = _gameManager.GameState.Value;
        bool isPopupOpen = _popupManager.OpenedPopupsCount.Value > 0;
        var popup = isPopupOpen ? _popupManager.GetTopContext()?.GetView() as Popup : null;
        bool isKept = popup?.KeepsStatusBar == true;
        _visualRoot.SetActive(
            state is GameStates.Game or GameStates.MainMenu
            && (!isPopupOpen || isKept)
            && !LoadingManager.Instance.InProgress.Value
            && _gameManager.Session.Value?.State.Value != Session.States.Lose);
        _walletRoot.SetActive(state == GameStates.MainMenu || (isKept && popup!.PaysWith != null));

        // Over a popup only the currency that it takes is shown: two counters would reach over the corner of a wide one.
        GameResourceTypes? only = isKept ? popup!.PaysWith : null;
        // The tickets would reach into the title that the other windows of the menu have.
        bool hasTitle = _mainMenuManager.State.Value is not (MainMenuStates.Map or MainMenuStates.Shop);
        foreach (GameResourceIndicator counter in _counters)
        {
            GameResourceTypes type = counter.GameResourceType;
            counter.Object.SetActive(only == type || (only == null && !(hasTitle && type == GameResourceTypes.SkipTicket)));
        }

        _pauseButtonRoot.SetActive(state == GameStates.Game && !isKept);
        _settingsButtonRoot.SetActive(state == GameStates.MainMenu && !isKept);
    }

    private SceneObject AddButton<T>(string icon)
        where T : PredefinedButtonBase, new()
    {
        ButtonStyle style = Theme.Current.QuietButton with { Size = ButtonSize, IconSize = 36 };
        UiNode button = _visualRoot.AddIconButton(icon, style: style).Node.At(Align.TopRight, ButtonSize, new Vector2(-HudLayout.Margin));
        button.Add<T>();
        return button;
    }
}
