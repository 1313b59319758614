using Oskavel.Game.Features.Bonuses;

namespace Oskavel.Game.Ui.Screens.StartLevel;

/// <summary>How the rules of a level are shown before it starts.</summary>
public sealed class StartLevelRulesConfig
{
    public List<StartLevelRuleConfig> Rules { get; } = [];

    /// <summary>Null for a kind of rule that is not shown.</summary>
    public StartLevelRuleConfig? GetRuleIcon(BonusTypes ruleType) => Rules.Find(rule => rule.BonusTypes == ruleType);

    /// <param name="RuleIcon">The name of an icon in content/icons.</param>
    /// <param name="TooltipTextLokalizationKey">The code of a text that takes the rule's percentage.</param>
    public sealed record StartLevelRuleConfig(BonusTypes BonusTypes, string RuleIcon, string TooltipTextLokalizationKey);
}
