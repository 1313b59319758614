using Oskavel.Engine.App;
using Oskavel.Engine.Ui;
using Oskavel.Game.DevTools.Menu;

namespace Oskavel.Game.DevTools.Tools.LevelEditor.Modes;

/// <summary>The editor stores nothing, and these two buttons say so in the log.</summary>
public sealed class MiscEditorView() : LevelEditorModeView(LevelEditorModes.Misc)
{
    protected override void Build(UiNode root)
    {
        UiNode row = root.AddChild("Storage").AsRow();
        AddAction(row, "Save", static () => Log.Warning("Save not implemented yet"));
        AddAction(row, "Load", static () => Log.Warning("Load not implemented yet"));
    }
}
