using Oskavel.Engine.Numerics;
using Oskavel.Game.Generation;

namespace Oskavel.Game.Levels.Configuration;

/// <summary>
/// A range of levels that follow one formula: a base, and an increment for each level from 0 on, not from the start of
/// the range. <see cref="Levels"/> sets some of them apart.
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

    /// <summary>The tiles that each level from 0 on adds to these.</summary>
    public int StartTilesIncr { get; set; }

    /// <summary>
    /// What the levels take in turn, from the first of the range on and over and over. What an entry doesn't set follows the formula.
    /// </summary>
    public List<LevelConfiguration> Levels { get; set; } = [];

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

    public LevelConfiguration CreateLevel(int levelId)
    {
        LevelConfiguration own = Levels.Count > 0 ? Levels[Math.Max(0, levelId - LevelsRange.X) % Levels.Count] : new LevelConfiguration();
        return new LevelConfiguration
        {
            LevelId = levelId,
            ScoreToWin = Choose(own.ScoreToWin, BaseScoreToWinAndIncr.X + levelId * BaseScoreToWinAndIncr.Y),
            SoftReward = Choose(own.SoftReward, BaseRewardAndIncr.X + levelId * BaseRewardAndIncr.Y),
            HardReward = Choose(own.HardReward, BaseHardReward),
            BaseStartTilesCount = Choose(own.BaseStartTilesCount, BaseStartTilesCount + levelId * StartTilesIncr),
            PredefineId = own.PredefineId,
            RegionsId = own.RegionsId,
            LevelRulesData = own.LevelRulesData,
            CoverTypesOverride = own.CoverTypesOverride,
            SectorVariantsInRange = own.SectorVariantsInRange.Count > 0 ? own.SectorVariantsInRange : SectorVariantsInRange,
        };

        static int Choose(int set, int formula) => set > 0 ? set : formula;
    }

    /// <summary>How many levels lie between a level and the range; 0 inside it.</summary>
    public int DistanceTo(int levelId) => Math.Max(0, Math.Max(LevelsRange.X - levelId, levelId - LevelsRange.Y));
}
