/*
 * Builds the look of an advertisement card in code. Template holds the text keys, and Build looks
 * them up and lays out the shade, the panel and its contents when the template runs. The parts
 * that the card needs afterwards are stored in its fields at the end.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;

namespace Oskavel.Game.PublisherSdk;

internal sealed partial class AdCard
{
    /// <summary>
    /// Both rings share this shape, so the coloured one covers the track exactly.
    /// </summary>
    private static readonly PanelShape RingShape = new() { Radius = 56, Ring = 9 };

    /// <summary>The card over a darkened screen, with the texts of one kind of advertisement.</summary>
    public static Template<AdCard> Template(string messageKey, string closeKey) => new(
        "Advertisement", root => Build((UiNode)root, messageKey, closeKey), name => new UiNode(name));

    private static AdCard Build(UiNode root, string messageKey, string closeKey)
    {
        Theme theme = Theme.Current;
        root.Fill();
        root.Add<Image>(shade => shade.Color = new Color(0.1f, 0.09f, 0.14f, 0.6f));

        UiNode panel = root.AddPanel(name: "Card").Node;
        panel.SizeDelta = new Vector2(540, 460);
        panel.AddText(Quendle.getLocalizedString("qn_ad_title"), theme.Heading).Node.AlongTop(60, below: 28);

        var middle = new Vector2(0, 52);
        // The order matters: the track is added first and stays whole, and the accent ring lies
        // over it. Only the accent ring gets a fill kind and is handed to the card.
        AddRing(panel, theme.Track.Color, middle);
        Image ring = AddRing(panel, theme.Accent, middle);
        ring.FillKind = FillKind.Anticlockwise;
        Label secondsLeft = panel.AddText("", theme.Title);
        secondsLeft.Node.Name = "Seconds";
        secondsLeft.Node.AnchoredPosition = middle;
        // The message takes 132 to 212 units above the panel's bottom and the button 32 to 112,
        // which leaves 20 between them.
        panel.AddText(Quendle.getLocalizedString(messageKey)).Node.AlongBottom(80, above: 132, sides: 24);

        Button close = panel.AddButton(Quendle.getLocalizedString(closeKey), style: theme.QuietButton);
        close.Object.Name = "Close";
        ((UiNode)close.Object).At(Align.Bottom, new Vector2(400, 80), new Vector2(0, 32));

        return root.Add<AdCard>(card =>
        {
            card._panel = panel;
            // The group sits on the root, so it takes in the shade as well as the panel.
            card._fading = root.Add<Group>();
            card._secondsLeft = secondsLeft;
            card._ring = ring;
            card._closeButton = close;
        });
    }

    private static Image AddRing(UiNode panel, Color color, Vector2 at)
    {
        Image ring = panel.AddPanel(new PanelStyle(RingShape, color), "Ring");
        ring.SetNativeSize();
        ring.Node.AnchoredPosition = at;
        return ring;
    }
}
