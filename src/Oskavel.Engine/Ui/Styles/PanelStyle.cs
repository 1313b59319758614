/*
 * Pairs the recipe of a panel's shape with a colour; ApplyTo puts both on an image, whose sprite
 * equal shapes share.
 */
using Oskavel.Engine.Numerics;

namespace Oskavel.Engine.Ui.Styles;

/// <summary>How a kind of panel looks.</summary>
public sealed record PanelStyle(PanelShape Shape, Color Color)
{
    public PanelStyle WithRadius(float radius) => this with { Shape = Shape with { Radius = radius } };

    public void ApplyTo(Image image)
    {
        image.Sprite = Sprites.Panel(Shape);
        image.Color = Color;
    }
}
