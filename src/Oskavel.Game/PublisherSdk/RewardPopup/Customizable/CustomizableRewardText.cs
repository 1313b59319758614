/*
 * Writes the reward's description into a text block, by the layout's pattern or else the authored
 * one. SetReward and ApplyInternal each store their half and call Redraw, so either may come
 * first.
 */
using Oskavel.Game.PublisherSdk.Advertisements;
using Oskavel.Game.PublisherSdk.RewardPopup.Records;
using static Oskavel.Game.PublisherSdk.RewardPopup.Customizable.RiiCustomizationUtils;

namespace Oskavel.Game.PublisherSdk.RewardPopup.Customizable;

/// <summary>A block that says in words what the reward is.</summary>
public sealed class CustomizableRewardText : CustomizableText
{
    private const string Description = "{localization}";

    private RCRiiRewardItemDTO? _reward;
    private RCRiiTextConfigDTO? _textConfig;

    /// <summary>For the types that <see cref="TextPatterns"/> doesn't list.</summary>
    public string TextPattern { get; init; } = Description;

    /// <summary>
    /// Lists each defined type, so with these defaults TextPattern is left for values outside the
    /// enum.
    /// </summary>
    public List<RCRiiRewardTextPatternDTO> TextPatterns { get; init; } =
        [.. Enum.GetValues<QNRiiRewardType>().Select(static type => new RCRiiRewardTextPatternDTO { type = type, text_pattern = Description })];

    public void SetReward(RCRiiRewardItemDTO? reward)
    {
        _reward = reward;
        Redraw();
    }

    public override RCRiiTextConfigDTO? ExportConfig()
    {
        RCRiiTextConfigDTO? config = ExportText(TargetText, null, includeText: true, "");
        config?.text_pattern = TextPattern;
        config?.patterns = TextPatterns;
        return config;
    }

    protected override void ApplyInternal(RCRiiBlockConfigDTO config)
    {
        // Goes before Redraw, because it writes the record's own text, which the reward's must
        // replace.
        base.ApplyInternal(config);
        _textConfig = config.text;
        Redraw();
    }

    private void Redraw()
    {
        // Without a reward the label keeps its text. SetText also marks it as written, so waking
        // doesn't put the localized default over it.
        if (_reward != null)
            SetText(FormatRewardText(_reward, _textConfig, new RCRiiTextConfigDTO { text_pattern = TextPattern, patterns = TextPatterns }));
    }
}
