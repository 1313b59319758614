using Oskavel.Engine.Numerics;
using Oskavel.Game.Generation;

namespace Oskavel.Game.Levels.Configuration;

/// <summary>
/// A range of levels that follow one formula: a base, and an increment for each level from 0 on, not from the start of
/// the range.
/// </summary>
public sealed class LevelConfig
{
    /// <summary>The first and the last level.</summary>
    public Vector2Int LevelsRange { get; set; }

    public List<SectorVariantSettings> SectorVariantsInRange { get; set; } = [];

    /// <summary>The stars to win.</summary>
    public Vector2Int BaseScoreToWinAndIncr { get; set; }

    /// <summary>The soft currency for a win.</summary>
    public Vector2Int BaseRewardAndIncr { get; set; }

    /// <summary>The hard currency for a win.</summary>
    public int BaseHardReward { get; set; }

    /// <summary>The tiles at the start; 0 takes the number that holds for all levels.</summary>
    public int BaseStartTilesCount { get; set; }

    /// <summary>The layouts that the levels take in turn, counted from level 0; empty for levels without a layout.</summary>
    public List<string> PredefineIds { get; set; } = [];

    public static bool ValidateSectorsVariants(IReadOnlyCollection<SectorVariantSettings>? variants) => variants?.Count > 0;

    public static bool ValidateLevelsRange(Vector2Int range) => range.X >= 0 && range.X <= range.Y;

    public static bool ValidateBaseAndIncrement(Vector2Int baseAndIncrement) => baseAndIncrement is { X: > 0, Y: > 0 };

    public static bool ValidateBase(int value) => value > 0;

    /// <summary>The names of the members that an author has to correct.</summary>
    public IEnumerable<string> FindInvalidMembers()
    {
        if (!ValidateLevelsRange(LevelsRange))
            yield return nameof(LevelsRange);
        if (!ValidateSectorsVariants(SectorVariantsInRange))
            yield return nameof(SectorVariantsInRange);
        if (!ValidateBaseAndIncrement(BaseScoreToWinAndIncr))
            yield return nameof(BaseScoreToWinAndIncr);
        if (!ValidateBaseAndIncrement(BaseRewardAndIncr))
            yield return nameof(BaseRewardAndIncr);
        if (!ValidateBase(BaseHardReward))
            yield return nameof(BaseHardReward);
    }

    public LevelConfiguration CreateLevel(int levelId) => new()
    {
        LevelId = levelId,
        ScoreToWin = BaseScoreToWinAndIncr.X + levelId * BaseScoreToWinAndIncr.Y,
        SoftReward = BaseRewardAndIncr.X + levelId * BaseRewardAndIncr.Y,
        HardReward = BaseHardReward,
        BaseStartTilesCount = BaseStartTilesCount,
        PredefineId = PredefineIds.Count > 0 ? PredefineIds[Math.Max(0, levelId) % PredefineIds.Count] : "",
        SectorVariantsInRange = SectorVariantsInRange,
    };

    /// <summary>How many levels lie between a level and the range; 0 inside it.</summary>
    public int DistanceTo(int levelId) => Math.Max(0, Math.Max(LevelsRange.X - levelId, levelId - LevelsRange.Y));
}
