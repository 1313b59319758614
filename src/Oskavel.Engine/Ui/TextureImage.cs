using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui.Drawing;

namespace Oskavel.Engine.Ui;

/// <summary>Shows a texture as it is, such as what a camera draws in a preview room.</summary>
public sealed class TextureImage : Graphic
{
    /// <summary>Draws nothing without one.</summary>
    public Texture? Texture
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>The part that is shown, in fractions from the bottom left. Beyond 0 to 1 a texture that repeats goes on.</summary>
    public Rect Part
    {
        get;
        set => Set(ref field, value);
    } = Picture.Whole;

    public override void Paint(Painter painter)
    {
        if (Texture != null && Color.A > 0)
            painter.Rectangle(painter.Snap(Node.Rect), new Picture(Texture, Part), Color);
    }
}
