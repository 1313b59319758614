using Newtonsoft.Json;
using Newtonsoft.Json.Converters;
using Oskavel.Engine.App;
using Oskavel.Game.Core;
using Oskavel.Game.Core.RemoteSettings;
using Oskavel.Game.Flow;

namespace Oskavel.Game.Levels.Goals;

/// <summary>
/// The goals of every level, and how each kind is shown. Remote settings can replace the two lists; the first value read is cached
/// for the whole run.
/// </summary>
public sealed class GoalsManagerConfig : ToggleManagerConfigBase
{
    private List<LevelGoalsData>? _cachedLevelGoals;
    private List<GoalProgression>? _cachedGoalProgressions;

    public string TooltipCompletedTextKey { get; set; } = "";
    public SoundPlacements GoalCompletedSoundPlacement { get; set; } = SoundPlacements.GOAL_COMPLETE;
    public List<GoalTypeInfo> GoalTypeInfos { get; set; } = [];

    /// <summary>The levels of each type are numbered from 0 without a gap.</summary>
    public List<LevelGoalsData> LevelGoals { get; set; } = [];

    /// <summary>How many of the last authored levels repeat past the end of their list.</summary>
    public int CycleLastNLevels { get => Remote?.game_feature_goals_cycle_last_n_levels ?? field; set; } = 10;

    /// <summary>How targets grow past the end of a list.</summary>
    public List<GoalProgression> GoalProgressions { get; set; } = [];

    private static QuendleGameConfig Settings => QuendleExt.GetQuendleGameConfig();

    public IReadOnlyList<LevelGoalsData> GetLevelGoals() => _cachedLevelGoals ??= ReadRemoteLevelGoals() ?? LevelGoals;

    public IReadOnlyList<GoalProgression> GetGoalProgressions() => _cachedGoalProgressions ??=
        RemoteRecords.Read<List<GoalProgression>>(Settings.game_feature_goals_progression) ?? GoalProgressions;

    /// <summary>Null for a type that is not listed.</summary>
    public IReadOnlyList<LevelGoalsConfiguration>? GetLevelGoalsByLevelType(LevelTypes levelType) =>
        GetLevelGoals().FirstOrDefault(goals => goals.LevelType == levelType)?.GoalsConfigurations;

    /// <summary>The goals as they are set for a level, unchecked; empty when it has no entry.</summary>
    public IReadOnlyList<GoalData> GetGoalsDataByLevelId(int levelId, LevelTypes levelType)
    {
        IReadOnlyList<LevelGoalsConfiguration> levels = GetLevelGoalsByLevelType(levelType) ?? [];
        int beyond = levelId - levels.Count, cycle = Math.Min(CycleLastNLevels, levels.Count);
        int wanted = beyond >= 0 && cycle > 0 ? levels.Count - cycle + beyond % cycle : levelId;
        IEnumerable<GoalData> goals = GoalsOf(levels.FirstOrDefault(level => level?.Level == wanted));
        return [.. beyond < 0 ? goals : goals.Select(goal => Grow(goal, levelType, levelId, beyond + 1))];
    }

    public GoalProgression? GetGoalProgressionByType(GoalType goalType) =>
        GetGoalProgressions().FirstOrDefault(progression => progression.GoalType == goalType);

    /// <summary>The goal of a kind in the last level that has one, or null.</summary>
    public GoalData? GetLastGoalOfType(GoalType goalType, LevelTypes levelType) =>
        GetLevelGoalsByLevelType(levelType)?.Reverse().SelectMany(GoalsOf).FirstOrDefault(goal => goal.GoalType == goalType);

    /// <summary>Logs an error and returns null for a kind that is not listed.</summary>
    public GoalTypeInfo? GetInfoByType(GoalType goalType)
    {
        GoalTypeInfo? info = GoalTypeInfos.Find(info => info.GoalType == goalType);
        if (info == null)
            Log.Error($"No info found for goal type: {goalType}");
        return info;
    }

    private static IEnumerable<GoalData> GoalsOf(LevelGoalsConfiguration? level) => level?.GoalsData?.OfType<GoalData>() ?? [];

    /// <summary>A bare list of levels, which names no level type, is that of the main levels.</summary>
    private static List<LevelGoalsData>? ReadRemoteLevelGoals()
    {
        List<LevelGoalsData>? typed = RemoteRecords.Read<List<LevelGoalsData>>(Settings.game_feature_goals_level_goals);
        if (typed is not { Count: > 0 } || typed.Exists(goals => goals.GoalsConfigurations != null))
            return typed;

        return RemoteRecords.Read<List<LevelGoalsConfiguration>>(Settings.game_feature_goals_level_goals) is { } levels
            ? [new LevelGoalsData(LevelTypes.Main, levels)]
            : null;
    }

    private GoalData Grow(GoalData goal, LevelTypes levelType, int levelId, int steps)
    {
        if (GetGoalProgressionByType(goal.GoalType) is not { } progression || GetLastGoalOfType(goal.GoalType, levelType) is not { } last)
            return goal;

        if (!progression.FollowsLevel || ConfigAssets.Get<LevelsManagerConfig>().GetLevelConfiguration(levelType, levelId) is not { } level)
            return goal with { Param1 = Math.Min(last.Param1 + steps * progression.Multiplier, progression.MaxValue) };

        // Where the authored targets have passed the maximum, the later ones don't fall back to it.
        return goal with { Param1 = Math.Min(level.ScoreToWin, Math.Max(last.Param1, progression.MaxValue)) };
    }

    /// <param name="UISprite">An icon of content/icons, for a kind without an image of its own.</param>
    public sealed record GoalTypeInfo(GoalType GoalType, string TooltipTitleKey, string TooltipTextKey, string? UISprite);

    public sealed record LevelGoalsData(
        [property: JsonConverter(typeof(StringEnumConverter))] LevelTypes LevelType, List<LevelGoalsConfiguration>? GoalsConfigurations);

    /// <param name="Level">Counts from 0.</param>
    public sealed record LevelGoalsConfiguration(int Level, List<GoalData>? GoalsData);

    /// <param name="Multiplier">Added to the kind's last authored target for each level past the end.</param>
    /// <param name="FollowsLevel">The target is the stars that the level itself asks for.</param>
    public sealed record GoalProgression(
        [property: JsonConverter(typeof(StringEnumConverter))] GoalType GoalType, int Multiplier, int MaxValue, bool FollowsLevel = false);
}
