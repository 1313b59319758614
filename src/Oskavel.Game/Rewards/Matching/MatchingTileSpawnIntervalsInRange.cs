using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Rewards.Matching;

/// <summary>How often matching tiles come in a range of levels.</summary>
public sealed class MatchingTileSpawnIntervalsInRange
{
    /// <summary>The first and the last level id.</summary>
    public Vec2Int LevelRange { get; set; }

    /// <summary>The turns before the first matching tile of a session, before the second, and so on. The last entry repeats.</summary>
    public List<int> SpawnIntervals { get; set; } = [];
}
