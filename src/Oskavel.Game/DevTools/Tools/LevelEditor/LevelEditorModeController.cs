using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using R3;

namespace Oskavel.Game.DevTools.Tools.LevelEditor;

/// <summary>The operations of one mode of the editor.</summary>
public abstract class LevelEditorModeController(LevelEditorModes mode) : Component
{
    protected readonly CompositeDisposable _compositeDisposable = new();
    protected LevelEditorManager _levelEditorManager = null!;

    /// <summary>The editor is in this controller's mode.</summary>
    public bool IsActive => _levelEditorManager.Mode.Value == mode;

    /// <summary>Overrides call the base first.</summary>
    protected override void OnWake() => _levelEditorManager = Runtime.Current.World.Require<LevelEditorManager>();

    protected override void OnDestroy() => _compositeDisposable.Dispose();
}
