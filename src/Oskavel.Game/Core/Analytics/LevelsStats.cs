/*
 * Ties a level's counters to the id and type that together identify it.
 */
namespace Oskavel.Game.Core.Analytics;

public sealed class LevelsStats
{
    public int LevelId { get; set; }
    public int LevelType { get; set; }
    public LevelStatsInfo LevelsStatsInfo { get; set; } = new();
}
