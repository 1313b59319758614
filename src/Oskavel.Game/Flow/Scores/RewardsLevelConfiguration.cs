using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Flow.Scores;

/// <summary>The targets of the score bar in a range of levels, both ends included.</summary>
public sealed class RewardsLevelConfiguration
{
    public Vec2Int LevelRange { get; init; }

    public List<ScoreRewardData?> Rewards { get; } = [];
}
