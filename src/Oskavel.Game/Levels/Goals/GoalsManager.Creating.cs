using Oskavel.Engine.App;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Generation;
using Oskavel.Game.Generation.Generator;

namespace Oskavel.Game.Levels.Goals;

/// <summary>
/// Makes the goals of a level, from its save or from the settings. A goal that can't be played is logged and left out, and a level
/// that is left without goals gets its star target as its goal, so that every level can be won.
/// </summary>
public sealed partial class GoalsManager
{
    /// <summary>The goals that a level would begin or go on with, to be shown. They are not active.</summary>
    /// <param name="isContinue">Takes them from the level's save, if that has goals.</param>
    public IReadOnlyList<BaseGoal> PreviewGoals(Level level, bool isContinue)
    {
        var saves = Runtime.Current.World.Require<SaveManager>();
        SessionData? saved = isContinue && saves.GetLevelSaveEntry(level.LevelType, level.Id) is { } entry
            ? saves.LoadSessionByGuid(entry.GUID)
            : null;
        List<BaseGoal> goals = CreateGoals(level, saved?.GenData?.Rule ?? level.Data.GenRule, saved?.GoalsSaveData);
        if (isContinue && level.State.Value == LevelStates.Complete && saved?.GoalsSaveData?.Goals is null or [])
            goals.ForEach(static goal => goal.DebugCompleteGoal()); // A level that was won before is built on without goals.
        return goals;
    }

    private static IEnumerable<IGoalKindSource> Sources => Runtime.Current.World.FindAll<IGoalKindSource>(includeInactive: true);

    /// <summary>Null for a type that no feature brings, or one that is switched off.</summary>
    public static GoalKind? FindKind(GoalType goalType) => GoalKind.Basic
        .Concat(Sources.Where(static source => source.IsGoalOn).Select(static source => source.GoalKind))
        .FirstOrDefault(kind => kind.GoalType == goalType);

    /// <summary>
    /// A new goal without data. Null for Dummy and for the type of a feature that is switched off, and null with an error for a type
    /// without code or texts.
    /// </summary>
    public BaseGoal? GetGoalByType(GoalType goalType)
    {
        if (FindKind(goalType) is { } kind)
            return Config.GetInfoByType(goalType) == null ? null : kind.CreateGoal();

        if (goalType != GoalType.Dummy && !IsSwitchedOff(goalType))
            Log.Error($"Unsupported goal type: {goalType}");
        return null;
    }

    private static bool IsSwitchedOff(GoalType goalType) => Sources.Any(source => source.GoalKind.GoalType == goalType && !source.IsGoalOn);

    private static bool CorrectCoverType(BaseGoal goal, List<CoverTypes> validCovers)
    {
        if (goal.CoverType == CoverTypes.None)
            return true;

        goal.CoverType = ConfigAssets.Get<CoversConfig>().GetValidCoverType(goal.CoverType, validCovers);
        return validCovers.Contains(goal.CoverType);
    }

    private static BaseGoal? Skip(string goal, Level level, string reason)
    {
        Log.Error($"Goal {goal} of {level.LevelType} level {level.Id} is left out: {reason}.");
        return null;
    }

    private List<BaseGoal> CreateGoals(Level level, GenerationRule rule, GoalsSaveData? saved)
    {
        List<CoverTypes> covers = Runtime.Current.World.Require<TileGenerator>().Generator.GetCoversUnder(rule);
        List<BaseGoal> goals = [.. (saved?.Goals ?? []).OfType<GoalSaveData>().Select(goal => Restore(goal, level, covers)).OfType<BaseGoal>()];
        if (goals.Count == 0)
            goals.AddRange(Config.GetGoalsDataByLevelId(level.Id, level.LevelType).Select(goal => Create(goal, level, covers)).OfType<BaseGoal>());
        if (goals.Count > 0)
            return goals;

        GameDebug.LogWarning($"{level.LevelType} level {level.Id} has no goals: its star target wins it.");
        return Create(new GoalData(GoalType.CollectStars, level.Data.ScoreToWin), level, covers) is { } stars ? [stars] : [];
    }

    private BaseGoal? Create(GoalData data, Level level, List<CoverTypes> covers)
    {
        if (GetGoalByType(data.GoalType) is not { } goal)
            return null;

        string name = $"{data.GoalType} \"{data.Param2}\"";
        if (!goal.SetData(data))
            return Skip(name, level, "its second parameter can't be read");
        return CorrectCoverType(goal, covers) && goal.FitTo(level.Data) ? goal : Skip(name, level, "the level can't meet it");
    }

    private BaseGoal? Restore(GoalSaveData saved, Level level, List<CoverTypes> covers)
    {
        if (GetGoalByType(saved.GoalType) is not { } goal)
        {
            if (!IsSwitchedOff(saved.GoalType))
                Log.Error($"Unsupported saved goal with type: {saved.GoalType}");
            return null;
        }

        goal.ApplySaveData(saved);
        return CorrectCoverType(goal, covers) ? goal : Skip($"{saved.GoalType} \"{saved.ExtraInfo}\"", level, "the level can't meet it");
    }
}
