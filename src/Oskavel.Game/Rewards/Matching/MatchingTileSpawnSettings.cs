using Oskavel.Game.Levels;

namespace Oskavel.Game.Rewards.Matching;

/// <summary>How often matching tiles come in the levels of one type.</summary>
public sealed class MatchingTileSpawnSettings
{
    public LevelTypes LevelType { get; set; }

    /// <summary>The first range that holds a level counts.</summary>
    public List<MatchingTileSpawnIntervalsInRange> SpawnIntervals { get; set; } = [];
}
