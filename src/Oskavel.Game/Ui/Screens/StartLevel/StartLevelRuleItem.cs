/*
 * Shows one rule of a level as a medal with an icon, a percentage badge and a tooltip. Template
 * builds the nodes with a question mark as the icon, and Init, called once the item is created,
 * puts in the values of the rule.
 */
using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Features.Bonuses;
using Oskavel.Game.Ui.Framework.Tooltips;
using Oskavel.Game.Ui.Screens.Hud;

namespace Oskavel.Game.Ui.Screens.StartLevel;

/// <summary>A rule of a level with the share of tiles that it affects. A tap explains it.</summary>
public sealed class StartLevelRuleItem : Component
{
    public static readonly ITemplate<StartLevelRuleItem> Template = NodeTemplate.Of("Rule", node =>
    {
        node.SizeDelta = new Vector2(92, 108);
        Image icon = node.AddMedal(88, ContemporaryLooks.Plum).Node.At(Align.Top, new Vector2(88)).AddIcon("question", 44);
        return node.Add(new StartLevelRuleItem
        {
            Image = icon,
            RuleChanceText = node.AddBadge(Align.Bottom, new Vector2(76, 34)),
            TooltipButton = node.AddTooltipButton(),
        });
    });

    private readonly StartLevelRulesConfig _config = ConfigAssets.Get<StartLevelRulesConfig>();

    public required Image Image { get; init; }
    public required Label RuleChanceText { get; init; }
    public required TooltipButton TooltipButton { get; init; }

    public void Init(BonusTypes ruleType, string ruleChanceText)
    {
        // The percent sign is set at 0.8 of the label's largest size: 28 gives 22.4. Invariant
        // formatting keeps the decimal point, since a comma from the player's culture would end up
        // inside the size tag.
        RuleChanceText.Text = FormattableString.Invariant($"{ruleChanceText}<size={0.8f * RuleChanceText.MaxFontSize}>%</size>");
        // Without an entry the badge keeps its number, but the icon stays a question mark and the
        // tooltip gets no text.
        if (_config.GetRuleIcon(ruleType) is not { } look)
            return;

        TooltipButton.SetPlainText(Localization.LocalizeCode(look.TooltipTextLokalizationKey, ruleChanceText));
        // An entry with an empty icon name still has its tooltip, and keeps the question mark.
        if (!string.IsNullOrEmpty(look.RuleIcon))
            Image.Sprite = Sprites.Get(look.RuleIcon);
    }
}
