namespace Oskavel.Game.DevTools.Tools.Validation.Levels;

/// <summary>The order in which the problems of one level are reported.</summary>
public enum LevelCheckOrder
{
    Rules,
    MysticQuest,
    PredefineName,
    KeysAndLocks,
    NavQuests,
    TileGeneration,
    ItemDrops,
    Production,
    Regions,
}
