/*
 * Tests all rules of a level for one kind of problem after another and reports the first kind
 * found, so a later one shows only once the earlier is corrected.
 */
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Features.Bonuses;
using Oskavel.Game.Levels.Rules;

namespace Oskavel.Game.DevTools.Tools.Validation.Levels;

/// <summary>Reports the first problem of a level's rules.</summary>
public sealed class RuleValidator() : LevelDataValidatorBase(LevelCheckOrder.Rules, "Level rules are invalid!")
{
    public override void CheckLevel(List<ValidationResult> results, CheckedLevel level) =>
        Report(results, level, FindProblem(level.Data.LevelRulesData));

    private static string? FindProblem(IReadOnlyList<LevelRulesData?> rules)
    {
        // Runs first, so a null entry ends the search here.
        if (rules.Any(rule => rule is null or { BonusType: BonusTypes.None }))
            return "has empty rules!";
        // 1 and 99 are both allowed; 0 and 100 are not.
        if (rules.Any(rule => rule is IUsedRule { UsedCount: < 1 or > 99 }))
            return "has an invalid rule chance!";
        if (rules.OfType<ICoverRule>().Any(rule => !IsBlankOrCover(rule.Cover)))
            return "has an invalid rule cover type!";
        return rules.Any(rule => rule is ITurnRule { TurnCount: < 1 }) ? "has an invalid turn count (must be > 0)!" : null;
    }

    /// <summary>
    /// A blank name is valid, and case doesn't matter.
    /// </summary>
    private static bool IsBlankOrCover(string name) => string.IsNullOrWhiteSpace(name) || Enum.TryParse<CoverTypes>(name, ignoreCase: true, out _);
}
