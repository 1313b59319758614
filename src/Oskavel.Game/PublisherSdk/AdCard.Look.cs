using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;

namespace Oskavel.Game.PublisherSdk;

internal sealed partial class AdCard
{
    private static readonly Color Ink = new(0.24f, 0.22f, 0.27f);
    private static readonly Color Quiet = new(0.48f, 0.45f, 0.5f);
    private static readonly Color Accent = new(0.36f, 0.62f, 0.45f);

    /// <summary>The card over a darkened screen, with the texts of one kind of advertisement.</summary>
    public static Template<AdCard> Template(string messageKey, string closeKey) => new(
        "Advertisement", root => Build((UiNode)root, messageKey, closeKey), name => new UiNode(name));

    private static AdCard Build(UiNode root, string messageKey, string closeKey)
    {
        Stretch(root);
        root.Add<Image>(shade => shade.Color = new Color(0.1f, 0.09f, 0.14f, 0.6f));

        UiNode panel = root.AddChild(new UiNode("Card") { SizeDelta = new Vector2(520, 440) });
        panel.Add<Image>(image =>
        {
            image.Sprite = Sprites.Panel(new PanelShape { Radius = 36, Shadow = 32, ShadowDrop = 10 });
            image.Color = new Color(1f, 0.98f, 0.95f);
        });

        AddText(panel, "Title", 158, 44, Quendle.getLocalizedString("qn_ad_title"), 34, Ink).Font = Font.Bold;
        Image track = AddRing(panel, Quiet.WithAlpha(0.2f));
        Image ring = AddRing(panel, Accent);
        ring.FillKind = FillKind.Anticlockwise;
        Label secondsLeft = AddText(panel, "Seconds", track.Node.AnchoredPosition.Y, 60, "", 44, Ink);
        secondsLeft.Font = Font.Bold;
        AddText(panel, "Message", -62, 76, Quendle.getLocalizedString(messageKey), 24, Quiet);

        UiNode close = panel.AddChild(new UiNode("Close") { SizeDelta = new Vector2(320, 68), AnchoredPosition = new Vector2(0, -154) });
        close.Add<Image>(image =>
        {
            image.Sprite = Sprites.Panel(new PanelShape { Radius = 34 });
            image.Color = Quiet.WithAlpha(0.16f);
        });
        AddText(close, "Text", 0, 40, Quendle.getLocalizedString(closeKey), 24, Ink);

        return root.Add<AdCard>(card =>
        {
            card._panel = panel;
            card._fading = root.Add<Group>();
            card._secondsLeft = secondsLeft;
            card._ring = ring;
            card._closeButton = close.Add<Button>();
        });
    }

    private static void Stretch(UiNode node)
    {
        node.AnchorMin = Vector2.Zero;
        node.AnchorMax = Vector2.One;
        node.SizeDelta = Vector2.Zero;
    }

    private static Image AddRing(UiNode panel, Color color)
    {
        Image ring = panel.AddChild(new UiNode("Ring") { AnchoredPosition = new Vector2(0, 50) }).Add<Image>(image =>
        {
            image.Sprite = Sprites.Panel(new PanelShape { Radius = 56, Ring = 9 });
            image.Color = color;
        });
        ring.SetNativeSize();
        return ring;
    }

    private static Label AddText(UiNode panel, string name, float y, float height, string text, float size, Color color) =>
        panel.AddChild(new UiNode(name)
        {
            SizeDelta = new Vector2(panel.Size.X - 64, height),
            AnchoredPosition = new Vector2(0, y),
        }).Add<Label>(label =>
        {
            label.Text = text;
            label.FontSize = size;
            label.Color = color;
        });
}
