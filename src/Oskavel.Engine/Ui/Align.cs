using System.Numerics;

namespace Oskavel.Engine.Ui;

/// <summary>A place within a rectangle.</summary>
public enum Align
{
    TopLeft, Top, TopRight,
    Left, Center, Right,
    BottomLeft, Bottom, BottomRight,
}

public static class AlignExtensions
{
    /// <summary>The place in fractions from the bottom left corner, as anchors and pivots count.</summary>
    public static Vector2 Fraction(this Align align) => new((int)align % 3 / 2f, 1f - (int)align / 3 / 2f);

    /// <summary>The share of spare room that lies before the content, from the left or from the top.</summary>
    internal static float Before(this Align align, int axis) => (axis == 0 ? (int)align % 3 : (int)align / 3) / 2f;
}
