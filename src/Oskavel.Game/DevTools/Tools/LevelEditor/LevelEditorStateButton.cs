/*
 * Ties a button to one editor mode: a click sets the mode on the manager, and the manager's mode
 * stream sets the button's colour.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.DevTools.Menu;

namespace Oskavel.Game.DevTools.Tools.LevelEditor;

/// <summary>Switches to one mode, and is lit while the editor is in it.</summary>
public sealed class LevelEditorStateButton(LevelEditorManager manager, LevelEditorModes myMode) : Component
{
    private IDisposable? _subscription;

    /// <summary>
    /// The component joins the button's own node, because OnWake looks for the Image to colour
    /// there.
    /// </summary>
    public void AddTo(UiNode row, string text) => row.AddButton(text, () => manager.SetMode(myMode), DevLooks.Button).Node.Stretch().Add(this);

    protected override void OnWake() => _subscription =
        manager.Mode.Subscribe(mode => Require<Image>().Color = (mode == myMode ? DevLooks.MainButton : DevLooks.Button).Face.Color);

    protected override void OnDestroy() => _subscription?.Dispose();
}
