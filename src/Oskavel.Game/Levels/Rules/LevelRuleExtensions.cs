namespace Oskavel.Game.Levels.Rules;

/// <summary>What a rule may tell, or nothing where its kind does not know it.</summary>
public static class LevelRuleExtensions
{
    public static int TryGetUsedCount(this LevelRulesData rule) => (rule as IUsedRule)?.UsedCount ?? 0;

    public static int TryGetTurnCount(this LevelRulesData rule) => (rule as ITurnRule)?.TurnCount ?? 0;

    public static string TryGetCover(this LevelRulesData rule) => (rule as ICoverRule)?.Cover ?? "";
}
