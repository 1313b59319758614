namespace Oskavel.Game.DevTools.Tools.LevelEditor.Modes;

/// <summary>The mode without marks on the board. It has no operations of its own.</summary>
public sealed class MiscEditorController() : LevelEditorModeController(LevelEditorModes.Misc);
