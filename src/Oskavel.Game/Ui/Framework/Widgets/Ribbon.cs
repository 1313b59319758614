using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;

namespace Oskavel.Game.Ui.Framework.Widgets;

/// <summary>A title on a band with folded ends, which lies across the upper edge of a card.</summary>
public sealed class Ribbon : Component
{
    /// <summary>How far it reaches above its card, and into it.</summary>
    public const float Overhang = 40;

    private static readonly Vector2 TailSize = new(72);

    public required Label Title { get; init; }

    /// <summary>The band and its two ends, which share one colour.</summary>
    public required IReadOnlyList<Image> Cloth { get; init; }

    /// <summary>The card's layout ignores it, so the card needs a top padding of more than <see cref="Overhang"/>.</summary>
    public static Ribbon AddTo(UiNode card, string title, PanelStyle style)
    {
        UiNode node = card.AddChild("Ribbon").AlongTop(2 * Overhang, below: -Overhang, sides: 96);
        node.Add<LayoutItem>(item => item.IsIgnored = true);
        Image left = AddTail(node, Align.BottomLeft, "skin/ribbon-left", -1), right = AddTail(node, Align.BottomRight, "skin/ribbon-right", 1);
        Image band = node.AddPanel(style, "Band");
        band.Node.Fill();

        Label label = node.AddText(title, Theme.Current.Button.Text with { Size = Theme.Current.Title.Size });
        label.Node.Fill(new Insets(22, style.Shape.Lip + 4, 22, 4));
        (label.FitsRoom, label.Wraps) = (true, false);
        var ribbon = node.Add(new Ribbon { Title = label, Cloth = [left, right, band] });
        ribbon.Dye(style.Color);
        return ribbon;
    }

    public void Dye(Color color)
    {
        foreach (Image part in Cloth)
            part.Color = color;
    }

    private static Image AddTail(UiNode ribbon, Align corner, string icon, int outwards)
    {
        Image tail = ribbon.AddIcon(icon, 0);
        tail.Node.At(corner, TailSize, new Vector2(outwards * 44, -12));
        return tail;
    }
}
