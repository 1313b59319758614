/*
 * Builds the node tree of the advertisement card and connects it to the component that runs it.
 * Template chooses the message and close texts by whether the advertisement is rewarded, and Build
 * creates the shade, the panel and its contents from the current theme. The parts that change
 * later end up in the fields that OnWake, OnFrame and Close use.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;

namespace Oskavel.Game.PublisherSdk.Advertisements;

internal sealed partial class AdCard
{
    /// <summary>The card over a darkened screen.</summary>
    public static Template<AdCard> Template(bool isRewarded) => NodeTemplate.Of("Advertisement", root => isRewarded
        ? Build(root, "qn_ad_rewarded", "qn_ad_rewarded_close")
        : Build(root, "qn_ad_interstitial", "qn_ad_interstitial_close"));

    private static AdCard Build(UiNode root, string messageKey, string closeKey)
    {
        Theme theme = Theme.Current;
        root.Fill();
        root.Add<Image>(shade => shade.Color = new Color(0.1f, 0.09f, 0.14f, 0.6f));

        UiNode panel = root.AddPanel(name: "Card").Node;
        panel.SizeDelta = new Vector2(540, 460);
        panel.AddText(Quendle.getLocalizedString("qn_ad_title"), theme.Heading).Node.AlongTop(60, below: 28);
        CountdownRing countdown = CountdownRing.AddTo(panel, new Vector2(0, 52));
        panel.AddText(Quendle.getLocalizedString(messageKey)).Node.AlongBottom(80, above: 132, sides: 24);

        Button close = panel.AddButton(Quendle.getLocalizedString(closeKey), style: theme.QuietButton);
        close.Object.Name = "Close";
        ((UiNode)close.Object).At(Align.Bottom, new Vector2(400, 80), new Vector2(0, 32));

        // OnWake uses these fields without null checks, so they are filled in the callback of Add
        // and not after it returns.
        return root.Add<AdCard>(card =>
        {
            card._panel = panel;
            card._fading = root.Add<Group>();
            card._countdown = countdown;
            card._closeButton = close;
        });
    }
}
