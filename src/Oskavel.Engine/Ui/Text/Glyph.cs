using Oskavel.Engine.Ui.Drawing;

namespace Oskavel.Engine.Ui.Text;

/// <summary>A letter as drawn for one size, in pixels.</summary>
/// <param name="Left">From the pen to its left edge.</param>
/// <param name="Bottom">From the base line up to its lower edge.</param>
internal readonly record struct Glyph(Picture Picture, int Left, int Bottom, int Width, int Height)
{
    public bool IsEmpty => Width == 0;
}
