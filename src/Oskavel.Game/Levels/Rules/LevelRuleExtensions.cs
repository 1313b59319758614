namespace Oskavel.Game.Levels.Rules;

/// <summary>Reads a rule's optional properties, with a default for the kinds that lack them.</summary>
public static class LevelRuleExtensions
{
    public static int TryGetUsedCount(this LevelRulesData rule) => (rule as IUsedRule)?.UsedCount ?? 0;

    public static int TryGetTurnCount(this LevelRulesData rule) => (rule as ITurnRule)?.TurnCount ?? 0;

    public static string TryGetCover(this LevelRulesData rule) => (rule as ICoverRule)?.Cover ?? "";
}
