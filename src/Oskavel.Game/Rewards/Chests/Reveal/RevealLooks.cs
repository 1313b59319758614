using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Rewards.Gallery.Cards;

namespace Oskavel.Game.Rewards.Chests.Reveal;

/// <summary>What the parts of the reveal share.</summary>
internal static class RevealLooks
{
    public static readonly Vector2 CardSize = AdvancedGalleryUniqueTileView.Size;
    public static readonly Color Gold = Color.Parse("FFD35C");

    private static readonly Color Ivory = Color.Parse("FFFAF0"), Shade = Color.Parse("2A1C22");

    /// <summary>A text for the dark backdrop, in one line.</summary>
    public static Label AddLightText(this UiNode parent, string text, TextStyle style)
    {
        Label label = parent.AddText(text, style with { Color = Ivory, Outline = 3, OutlineColor = Shade });
        (label.Wraps, label.TakesHits) = (false, false);
        return label;
    }

    /// <summary>The paper of a gallery card, with a tinted square for its picture.</summary>
    public static (UiNode Face, Image Tint) AddTintedFace(this UiNode card, Color tint)
    {
        UiNode face = card.AddChild("Paper").At(Align.Center, CardSize);
        face.AddCardFace(CardSize);
        Image square = face.AddPanel(new PanelStyle(new PanelShape { Radius = 14 }, tint), "Tint");
        square.Node.AtPicture();
        return (face, square);
    }

    public static UiNode AtPicture(this UiNode node) => node.At(Align.Center, new Vector2(176), new Vector2(0, 26));

    /// <summary>The text below a card's picture.</summary>
    public static Label AddCardTitle(this UiNode card, float size = 22)
    {
        Label title = card.AddText("", Theme.Current.Heading with { Size = size });
        title.FitsRoom = true;
        title.MaxFontSize = size;
        title.TakesHits = false;
        title.Node.AlongBottom(52, above: 4, sides: 8);
        return title;
    }
}
