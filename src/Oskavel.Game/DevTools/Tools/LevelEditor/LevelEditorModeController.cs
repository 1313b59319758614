using Oskavel.Engine.Scenes;
using R3;

namespace Oskavel.Game.DevTools.Tools.LevelEditor;

/// <summary>The operations of one mode of the editor.</summary>
public abstract class LevelEditorModeController(LevelEditorModes mode) : Component
{
    protected readonly CompositeDisposable _compositeDisposable = new();
    [Peer] protected LevelEditorManager _levelEditorManager = null!;

    /// <summary>The editor is in this controller's mode.</summary>
    public bool IsActive => _levelEditorManager.Mode.Value == mode;

    protected override void OnDestroy() => _compositeDisposable.Dispose();
}
