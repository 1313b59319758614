/*
 * Compares the actors and targets saved in a predefined level with its BuildPath goals and its
 * tile weights. A goal names its cover as text in Param2 and the number of targets in Param1.
 * CheckLevel skips levels without quest data and otherwise reports the first fault among actors
 * and goals, then stops. Only when there is none does it report targets that lack an actor.
 */
using Oskavel.Game.Board.Covers;
using Oskavel.Game.DevTools.Tools.Validation;
using Oskavel.Game.DevTools.Tools.Validation.Levels;
using Oskavel.Game.Levels.Goals;

namespace Oskavel.Game.Features.NavMeshQuests.Tools;

/// <summary>Checks that the travellers of a level's layout, its path goals and its covers fit together.</summary>
public sealed class NavQuestValidatorBase() : LevelDataValidatorBase(LevelCheckOrder.NavQuests, "Navigation quest is invalid!")
{
    public override void CheckLevel(List<ValidationResult> results, CheckedLevel level)
    {
        if (level.Predefine?.NavMeshQuestsSaveData is not { } quests)
            return;

        List<GoalData> goals = [.. level.Goals.Where(static goal => goal.GoalType == GoalType.BuildPath)];
        // A missing list counts as empty, and OfType drops null entries.
        List<CoverTypes> actors = [.. quests.ActorHexes?.OfType<NavMeshQuestActorHex>().Select(static actor => actor.CoverType) ?? []];
        List<CoverTypes> targets = [.. quests.TargetHexes?.OfType<NavMeshQuestTargetHex>().Select(static target => target.CoverType) ?? []];
        // Runs lazily, actors before goals, and ends at the first text; OfType drops the nulls
        // that mean no fault.
        if (actors.Select(FindMissingGoal).Concat(goals.Select(FindFault)).OfType<string>().FirstOrDefault() is { } problem)
        {
            Report(results, level, problem);
            return;
        }

        // Except also removes duplicates, so three targets of one cover without an actor give one
        // report.
        foreach (CoverTypes cover in targets.Except(actors))
            Report(results, level, $"predefined level {level.Data.PredefineId}. Level has no actors for cover type: {cover}!");

        string? FindMissingGoal(CoverTypes cover) => goals.Exists(goal => string.Equals(goal.Param2, $"{cover}", StringComparison.OrdinalIgnoreCase))
            ? null
            : $"has no goals for cover type: {cover}!";

        string? FindFault(GoalData goal)
        {
            if (!Enum.TryParse(goal.Param2, ignoreCase: true, out CoverTypes cover))
                return $"has invalid cover type: {goal.Param2}!";
            if (!actors.Contains(cover))
                return $"has no actors for cover type: {goal.Param2}!";
            if (!targets.Contains(cover))
                return $"has no targets for cover type: {goal.Param2}!";
            // Two targets fail a goal of 3, while surplus targets are accepted.
            if (targets.Count(target => target == cover) < goal.Param1)
                return $"has an impossible goal for cover type: {goal.Param2}!";
            // A cover listed with weight 0 counts as one that can't be generated.
            return level.Data.GenRule.TypesWeights.Any(weighted => weighted.CoverType == cover && weighted.Weight > 0)
                ? null
                : $"can't generate cover type: {goal.Param2}!";
        }
    }
}
