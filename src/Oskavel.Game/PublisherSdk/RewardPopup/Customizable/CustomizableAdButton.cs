/*
 * Joins three things on one button of the reward popup: the look a layout gives it, the reward on
 * offer, and the press that is reported through Clicked. Layout and reward may come in either
 * order, since ApplyInternal keeps the parts of the record that concern the reward, SetReward
 * keeps the reward, and both end in ShowReward, which combines the two. Presses are passed on from
 * OnWake until OnDestroy. ExportConfig goes the other way and describes the present look as a
 * record. Parts that are null are skipped.
 */
using Oskavel.Engine.Ui;
using Oskavel.Game.PublisherSdk.Advertisements;
using Oskavel.Game.PublisherSdk.RewardPopup.Records;
using R3;
using static Oskavel.Game.PublisherSdk.RewardPopup.Customizable.RiiCustomizationUtils;

namespace Oskavel.Game.PublisherSdk.RewardPopup.Customizable;

/// <summary>A block that is a button, with up to three icons, three texts and the picture of the reward.</summary>
public sealed class CustomizableAdButton : CustomizableComponent
{
    private RCRiiRewardItemDTO? _reward;
    /// <summary>
    /// Kept from the last button record, because a later SetReward needs its patterns again. Null
    /// means that the authored patterns apply.
    /// </summary>
    private RCRiiTextConfigDTO? _rewardTextConfig;
    private RCRiiButtonElementConfigDTO? _iconMiddleConfig;
    private IDisposable? _presses;

    public event Action<AdButtonAction, AdType>? Clicked;

    public Button? Button { get; init; }
    public Image? IconTop { get; init; }
    public Image? IconMiddle { get; init; }
    public Image? IconBottom { get; init; }

    /// <summary>The types of reward that the middle icon is shown for; empty leaves the icon as it is.</summary>
    public List<QNRiiRewardType> IconMiddleVisibleFor { get; init; } = [];

    /// <summary>Each label's outline is the <see cref="OutlineEffect"/> on its node.</summary>
    public Label? TitleText { get; init; }

    public Label? BodyText { get; init; }

    /// <summary>Names the reward, on a button that asks for a rewarded advertisement.</summary>
    public Label? RewardText { get; init; }

    /// <summary>
    /// Reached when the layout gives no pattern and RewardTextPatterns has no usable entry for the
    /// type.
    /// </summary>
    public string RewardTextPattern { get; init; } = "+{amount}";

    /// <summary>
    /// An entry's localized text is the pattern, and text_pattern stands in when the code has no
    /// text. With "+{amount}" an amount of 50 becomes "+50"; with "{duration}" a duration of 90
    /// becomes "90".
    /// </summary>
    public List<RCRiiRewardTextPatternDTO> RewardTextPatterns { get; init; } =
    [
        new() { type = QNRiiRewardType.Soft, text_pattern = "+{amount}", localization_code = "marn_soft_reward_popup" },
        new() { type = QNRiiRewardType.Hard, text_pattern = "+{amount}", localization_code = "marn_hard_reward_popup" },
        new() { type = QNRiiRewardType.Skip, text_pattern = "+{amount}", localization_code = "marn_skip_reward_popup" },
        new() { type = QNRiiRewardType.RemoveBanner, text_pattern = "{duration}", localization_code = "marn_banner_reward_popup" },
        new() { type = QNRiiRewardType.RemoveAd, text_pattern = "{duration}", localization_code = "marn_noad_reward_popup" },
        new() { type = QNRiiRewardType.Custom, text_pattern = "{localization}", localization_code = "marn_custom_reward_popup" },
        new() { type = QNRiiRewardType.Lootbox, text_pattern = "{localization}", localization_code = "marn_lootbox_reward_popup" },
        new() { type = QNRiiRewardType.Empty, text_pattern = "{localization}", localization_code = "marn_empty_reward_popup" },
    ];

    public CustomizableRewardIcon? RewardIcon { get; init; }
    public AdButtonAction AdButtonAction { get; set; }
    /// <summary>
    /// Setting it redraws nothing. ShowReward reads it at the next SetReward or Apply, so set it
    /// before the reward.
    /// </summary>
    public AdType AdType { get; set; }

    /// <summary>
    /// Without a reward the type counts as Empty, for the icons as well as for the visibility
    /// lists.
    /// </summary>
    private QNRiiRewardType RewardType => _reward?.RewardType ?? QNRiiRewardType.Empty;

    /// <summary>Replaces all listeners of <see cref="Clicked"/>.</summary>
    public void SetCallback(Action<AdButtonAction, AdType>? callback) => Clicked = callback;

    /// <summary>
    /// Null turns the reward icon to the Empty picture, but leaves the last reward text on the
    /// label.
    /// </summary>
    public void SetReward(RCRiiRewardItemDTO? reward)
    {
        // Comes first, as RewardType and ShowReward both read this field.
        _reward = reward;
        RewardIcon?.SetRewardType(RewardType);
        ShowReward();
    }

    public RCRiiButtonConfigDTO ExportConfig()
    {
        // The reward label is exported with the words it shows now, such as "+50"; the pattern
        // behind them is added separately below.
        var config = new RCRiiButtonConfigDTO
        {
            iconTop = ExportImage(IconTop),
            iconMiddle = ExportImage(IconMiddle),
            iconBottom = ExportImage(IconBottom),
            title = Text(TitleText),
            text = Text(BodyText),
            textReward = Text(RewardText),
            rewardIconElement = RewardIcon == null ? null : new RCRiiRewardIconElementConfigDTO
            {
                rewardIcon = RewardIcon.ExportConfig(),
                is_enabled = RewardIcon.Object.ActiveSelf,
                transform = ExportTransform(RewardIcon.Object as UiNode),
                background = ExportBackground(RewardIcon),
            },
            iconTopElement = Element(IconTop),
            iconMiddleElement = Element(IconMiddle),
            iconBottomElement = Element(IconBottom),
            titleElement = Element(TitleText),
            textElement = Element(BodyText),
            textRewardElement = Element(RewardText),
            interactable = Button?.IsInteractable,
            type = AdButtonAction,
            ad_type = AdType,
        };
        config.textReward?.text_pattern = RewardTextPattern;
        config.textReward?.patterns = RewardTextPatterns;
        // An empty list is written as null, so that a layout made from this record falls back to
        // the authored list. An empty list in a layout would override it.
        config.iconMiddleElement?.visibleFor = IconMiddleVisibleFor.Count > 0 ? [.. IconMiddleVisibleFor] : null;
        return config;

        static RCRiiTextConfigDTO? Text(Label? label) => ExportText(label, null, includeText: true, "");
        // For an image the cast gives null, so its element carries no text record.
        static RCRiiButtonElementConfigDTO? Element(Graphic? part) => ExportElement(part, ExportBackground(part), Text(part as Label));
    }

    /// <summary>
    /// Action and type are read at the moment of the press, so a layout applied after waking
    /// changes what is reported without a new subscription.
    /// </summary>
    protected override void OnWake() => _presses = Button?.Clicked.Subscribe(_ => Clicked?.Invoke(AdButtonAction, AdType));

    protected override void OnDestroy() => _presses?.Dispose();

    protected override void ApplyInternal(RCRiiBlockConfigDTO config)
    {
        // A record without a button part leaves everything from the previous layout in force, the
        // kept reward settings included.
        if (config.button is not { } button)
            return;

        // A null interactable keeps the present state. The action, the advertisement type and the
        // two kept records below have no such fallback: each button record replaces them, even
        // with null where the record has none.
        Button?.IsInteractable = button.interactable ?? Button.IsInteractable;
        (AdButtonAction, AdType) = (button.type, button.ad_type);
        (_rewardTextConfig, _iconMiddleConfig) = (button.textReward, button.iconMiddleElement);
        ApplyIcon(IconTop, button.iconTop, button.iconTopElement);
        ApplyIcon(IconMiddle, button.iconMiddle, button.iconMiddleElement);
        ApplyIcon(IconBottom, button.iconBottom, button.iconBottomElement);
        ApplyLabel(TitleText, button.title, button.titleElement);
        ApplyLabel(BodyText, button.text, button.textElement);
        ApplyLabel(RewardText, button.textReward, button.textRewardElement);

        // The icon takes over a set of sources as a whole, so those in rewardIconElement, applied
        // second, replace these instead of filling their gaps.
        ApplyRewardIconSources(button.rewardIcon);
        if (RewardIcon != null && button.rewardIconElement is { } element)
        {
            ApplyFrame(RewardIcon, element.is_enabled, element.transform, element.background);
            ApplyRewardIconSources(element.rewardIcon);
        }

        // Has to come last: the reward's text replaces what the record just wrote on the label,
        // and the list of types decides anew whether the middle icon shows.
        ShowReward();
    }

    /// <summary>
    /// The plain text record goes first and the element's own text last, so the element wins where
    /// both set the same thing.
    /// </summary>
    private static void ApplyLabel(Label? label, RCRiiTextConfigDTO? text, RCRiiButtonElementConfigDTO? element)
    {
        if (label == null)
            return;

        OutlineEffect? outline = label.Get<OutlineEffect>();
        ApplyText(label, outline, text, "");
        ApplyFrame(label, element?.is_enabled, element?.transform, element?.background);
        ApplyText(label, outline, element?.text, "");
    }

    private void ApplyIcon(Image? icon, string? source, RCRiiButtonElementConfigDTO? element)
    {
        ApplyImage(this, icon, source, assignNullSprite: false);
        ApplyImageElement(icon, element);
    }

    private void ApplyRewardIconSources(RCRiiRewardIconConfigDTO? sources)
    {
        if (sources != null)
            RewardIcon?.Apply(new RCRiiBlockConfigDTO { reward_icon = sources });
    }

    private void ShowReward()
    {
        // Other kinds of advertisement keep the text that the layout or the author gave the label.
        if (_reward != null && AdType == AdType.Rewarded)
        {
            var authored = new RCRiiTextConfigDTO { text_pattern = RewardTextPattern, patterns = RewardTextPatterns };
            RewardText?.Text = FormatRewardText(_reward, _rewardTextConfig, authored);
        }

        // The layout's list goes before the authored one. With [Soft], a Hard reward or none at
        // all hides the icon; a Soft one shows it, unless the layout's is_enabled is false.
        if ((_iconMiddleConfig?.visibleFor ?? IconMiddleVisibleFor) is { Count: > 0 } types)
            IconMiddle?.Object.SetActive(_iconMiddleConfig?.is_enabled != false && types.Contains(RewardType));
    }
}
