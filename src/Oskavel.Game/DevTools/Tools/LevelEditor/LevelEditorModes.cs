/*
 * Names the modes among which LevelEditorManager switches; Misc is the default value.
 */
namespace Oskavel.Game.DevTools.Tools.LevelEditor;

public enum LevelEditorModes
{
    Misc = 0,
    Tiles = 1,
    Regions = 2,
}
