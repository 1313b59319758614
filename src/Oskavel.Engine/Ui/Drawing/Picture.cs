using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;

namespace Oskavel.Engine.Ui.Drawing;

/// <summary>A part of a texture, in fractions of it from the bottom left.</summary>
public readonly record struct Picture(Texture Texture, Rect Part)
{
    public static Rect Whole => new(0, 0, 1, 1);

    /// <summary>A part of this part.</summary>
    public Picture Within(Rect part) => this with
    {
        Part = new Rect(
            Part.X + part.X * Part.Width,
            Part.Y + part.Y * Part.Height,
            part.Width * Part.Width,
            part.Height * Part.Height),
    };
}
