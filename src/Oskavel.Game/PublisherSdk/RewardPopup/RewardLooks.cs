/*
 * Builds the SDK's countdown, reward offer and reward notices as templates with an inactive root.
 * Views are put together from the outside in: AddContent makes the card, AddRow its rows, and the
 * block builders fill these. AddBuilder comes last, as it ties the finished card to the layout
 * builder that can rearrange it. The names and the order of rows and blocks are therefore a
 * contract with the publisher's layouts, not just labels.
 */
using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.PublisherSdk.Advertisements;
using Oskavel.Game.PublisherSdk.RewardPopup.Customizable;
using Oskavel.Game.PublisherSdk.RewardPopup.Records;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.PublisherSdk.RewardPopup;

/// <summary>
/// How the SDK's own windows look where the publisher has not laid them out. Layouts find rows and blocks by the names and the
/// order given here; <c>content/remote-config.example.json</c> lists them.
/// </summary>
internal static partial class RewardLooks
{
    public static readonly ITemplate<QuendleInterstitialCirclePopup> Countdown = Hidden("Advertisement soon", root =>
    {
        UiNode panel = root.AddPanel().Node.At(Align.Top, new Vector2(420, 230), new Vector2(0, -120));
        panel.AddText(Quendle.getLocalizedString("qn_ad_soon")).Node.AlongTop(50, below: 20, sides: 20);
        return root.Add(new QuendleInterstitialCirclePopup { Ring = CountdownRing.AddTo(panel, new Vector2(0, -28)) });
    });

    /// <summary>
    /// Both views live under one root and each starts inactive, so activating the root alone shows
    /// neither. The popup component holds the two view nodes and their layout builders.
    /// </summary>
    public static readonly ITemplate<QuendleRiiPopup> Offer = Hidden("Reward offer", root =>
    {
        RiiDynamicLayoutBuilder popup = AddFullView(root), icon = AddIconView(root);
        return root.Add(new QuendleRiiPopup
        {
            PopupRoot = popup.Object,
            IconRoot = icon.Object,
            PopupDynamicLayoutBuilder = popup,
            IconDynamicLayoutBuilder = icon,
        });
    });

    public static readonly ITemplate<QuendleRiiNotification> Granted = Notice("Reward granted", "qn_ad_offer_granted", namesReward: true);
    public static readonly ITemplate<QuendleRiiNotification> Skipped = Notice("Reward skipped", "qn_ad_offer_skipped", namesReward: false);

    private static Theme Theme => Theme.Current;

    /// <summary>
    /// Rows are addressed by name and index, here Header[0], Reward[1], Description[2],
    /// Countdown[3], Accept[4] and Decline[5]. Inserting a row in the middle shifts the later
    /// indices, and layouts that use the old ids no longer find them.
    /// </summary>
    private static RiiDynamicLayoutBuilder AddFullView(UiNode root)
    {
        UiNode view = root.AddChild("Popup").Fill();
        view.SetActive(false);
        UiNode veil = view.AddChild("Veil").Fill();
        veil.Add<Image>(shade => shade.Color = Theme.Veil.WithAlpha(0.6f));

        // An empty face keeps the veil from shrinking while it is pressed.
        Button clickArea = veil.Add<Button>(button => button.Face = veil.AddChild("Face"));

        UiNode card = AddContent(view, new Insets(40, 32), spacing: 14);
        // The width is fixed and the height is left to the fitter, which is why its FitsWidth is
        // turned off next. With 40 of padding on each side, 580 leaves 500, just the width of an
        // ad button.
        card.SizeDelta = new Vector2(580, 0);
        card.Require<ContentFitter>().FitsWidth = false;
        card.Add<FitsScreen>();

        UiNode header = AddRow(card, "Header");
        AddPicture(header, "gift", 52);
        AddText(header, "Title", "qn_ad_offer", Theme.Title);
        UiNode reward = AddRow(card, "Reward");
        AddRewardIcon(reward, 110);
        AddRewardText(reward, Theme.Heading);
        AddText(AddRow(card, "Description"), "Text", "qn_ad_offer_terms", Theme.Body);
        AddTimer(AddRow(card, "Countdown"));
        AddAdButton(AddRow(card, "Accept"), "Watch", "qn_ad_offer_watch", Theme.Button, AdType.Rewarded);
        AddAdButton(AddRow(card, "Decline"), "Later", "qn_ad_offer_later", Theme.QuietButton, AdType.Interstitial);
        return AddBuilder(view, card, clickArea);
    }

    /// <summary>
    /// The small view has two rows, Reward[0] and Countdown[1]. Its card is sized by its content,
    /// hence the default size, and stands 24 in from the left edge.
    /// </summary>
    private static RiiDynamicLayoutBuilder AddIconView(UiNode root)
    {
        UiNode view = root.AddChild("Icon").Fill();
        view.SetActive(false);
        UiNode card = AddContent(view, new Insets(16, 18), spacing: 10).At(Align.Left, default, new Vector2(24, 0));
        AddRewardIcon(AddRow(card, "Reward"), 64);
        AddTimer(AddRow(card, "Countdown"));
        // Here the card itself is the click area, whereas the full view uses the veil.
        return AddBuilder(view, card, card.Add<Button>());
    }

    /// <summary>
    /// Makes a card with a single row, Message[0], whose blocks are RewardIcon[0], Text[1] and,
    /// only if the reward is named, Amount[2].
    /// </summary>
    private static ITemplate<QuendleRiiNotification> Notice(string name, string messageCode, bool namesReward) => Hidden(name, root =>
    {
        UiNode card = AddContent(root, new Insets(32, 20), spacing: 0).At(Align.Top, default, new Vector2(0, -120));
        // The notice has no click area, and its panel lets presses through to what lies beneath.
        card.Require<Image>().TakesHits = false;
        card.Add<FitsScreen>();
        UiNode row = AddRow(card, "Message");
        AddRewardIcon(row, 60);
        AddText(row, "Text", messageCode, Theme.Body);
        if (namesReward)
            AddRewardText(row, Theme.Heading);
        return root.Add(new QuendleRiiNotification { DynamicLayoutBuilder = AddBuilder(root, card, null) });
    });

    /// <summary>
    /// AddBuilder requires the image that the panel brings along, and AddFullView the fitter, so
    /// both have to stay on this node.
    /// </summary>
    private static UiNode AddContent(UiNode view, Insets padding, float spacing)
    {
        UiNode card = view.AddPanel(name: "Content").Node;
        card.Add(new ColumnLayout { Padding = padding, Spacing = spacing, Align = Align.Center, FillsAcross = true });
        card.Add<ContentFitter>();
        return card;
    }

    private static UiNode AddRow(UiNode content, string name)
    {
        UiNode row = content.AddChild(name);
        row.Add<RowLayout>(line => (line.Spacing, line.Align) = (16, Align.Center));
        return row;
    }

    /// <summary>
    /// A null click area is allowed, as the notices have nothing to press.
    /// </summary>
    private static RiiDynamicLayoutBuilder AddBuilder(UiNode view, UiNode content, Button? clickArea) =>
        view.Add(new RiiDynamicLayoutBuilder { ContentRoot = content, ContentBackground = content.Require<Image>(), ClickArea = clickArea });

    /// <summary>
    /// The root is switched off before the content is built, so components are added to an inactive
    /// tree and the window stays hidden until something activates it.
    /// </summary>
    private static Template<T> Hidden<T>(string name, Func<UiNode, T> build)
        where T : Component => NodeTemplate.Of(name, root =>
    {
        root.SetActive(false);
        return build(root.Fill());
    });
}
