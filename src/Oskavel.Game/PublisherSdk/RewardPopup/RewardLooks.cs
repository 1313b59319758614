using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;

namespace Oskavel.Game.PublisherSdk.RewardPopup;

/// <summary>How the SDK's own windows look where the publisher has not laid them out.</summary>
internal static class RewardLooks
{
    public static readonly ITemplate<QuendleInterstitialCirclePopup> Countdown = Hidden("Advertisement soon", root =>
    {
        root.At(Align.Top, new Vector2(420, 250), new Vector2(0, -40));
        UiNode panel = root.AddPanel().Node.Fill();
        panel.AddText(Quendle.getLocalizedString("qn_ad_soon")).Node.AlongTop(50, below: 26, sides: 20);
        return root.Add(new QuendleInterstitialCirclePopup { Countdown = CountdownRing.AddTo(panel, new Vector2(0, -32)) });
    });

    public static readonly ITemplate<QuendleRiiPopup> Offer = Hidden("Reward offer", root =>
    {
        root.Fill();
        UiNode popup = root.AddChild("Popup").Fill();
        popup.Add<Image>(shade => shade.Color = new Color(0.1f, 0.09f, 0.14f, 0.6f));
        UiNode panel = popup.AddPanel().Node;
        panel.SizeDelta = new Vector2(540, 640);
        panel.AddText(Quendle.getLocalizedString("qn_ad_offer"), Theme.Current.Heading).Node.AlongTop(60, below: 30);
        panel.AddIcon("gift", 150).Node.AnchoredPosition = new Vector2(0, 124);
        CountdownRing whole = CountdownRing.AddTo(panel, new Vector2(0, -34));
        AddChoice(panel, "Watch", "qn_ad_offer_watch", 128, Theme.Current.Button);
        AddChoice(panel, "Later", "qn_ad_offer_later", 32, Theme.Current.QuietButton);

        UiNode icon = root.AddChild("Icon").At(Align.Right, new Vector2(150, 210), new Vector2(-24, 0));
        icon.AddPanel().Node.Fill();
        icon.AddIcon("gift", 64).Node.AnchoredPosition = new Vector2(0, 58);
        CountdownRing small = CountdownRing.AddTo(icon, new Vector2(0, -36));
        icon.SetActive(false);
        return root.Add(new QuendleRiiPopup { PopupRoot = popup, IconRoot = icon, Countdowns = [whole, small] });
    });

    public static readonly ITemplate<QuendleRiiNotification> Granted = Notice("Reward granted", "gift", "qn_ad_offer_granted");
    public static readonly ITemplate<QuendleRiiNotification> Skipped = Notice("Reward skipped", "ticket", "qn_ad_offer_skipped");

    private static ITemplate<QuendleRiiNotification> Notice(string name, string icon, string messageKey) => Hidden(name, root =>
    {
        root.At(Align.Top, new Vector2(520, 110), new Vector2(0, -40));
        UiNode panel = root.AddPanel().Node.Fill();
        panel.Add<RowLayout>(row => (row.Spacing, row.Align) = (18, Align.Center));
        panel.AddIcon(icon, 56);
        return root.Add(new QuendleRiiNotification { Message = panel.AddText(Quendle.getLocalizedString(messageKey)) });
    });

    private static void AddChoice(UiNode panel, string name, string textKey, float above, ButtonStyle style)
    {
        Button button = panel.AddButton(Quendle.getLocalizedString(textKey), style: style);
        button.Object.Name = name;
        ((UiNode)button.Object).At(Align.Bottom, new Vector2(400, 80), new Vector2(0, above));
    }

    private static Template<T> Hidden<T>(string name, Func<UiNode, T> build)
        where T : Component => NodeTemplate.Of(name, root =>
    {
        root.SetActive(false);
        return build(root);
    });
}
