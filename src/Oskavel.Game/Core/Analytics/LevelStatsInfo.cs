/*
 * Holds one level's counters, which AnalyticsManager raises by one and saves.
 */
namespace Oskavel.Game.Core.Analytics;

public sealed class LevelStatsInfo
{
    public int RestartCount { get; set; }
    public int ReBuildCount { get; set; }
}
