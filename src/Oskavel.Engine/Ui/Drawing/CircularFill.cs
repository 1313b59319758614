using System.Numerics;
using Oskavel.Engine.Numerics;

namespace Oskavel.Engine.Ui.Drawing;

/// <summary>Cuts a piece like that of a pie out of a rectangle, from the top.</summary>
internal static class CircularFill
{
    /// <summary>The middle, both ends and the four corners between them.</summary>
    public const int MostCorners = 7;

    /// <param name="fill">From -1 to 1; positive goes clockwise.</param>
    /// <param name="outline">Takes the outline, which can be drawn as a fan around its first point.</param>
    public static int Cut(Rect place, float fill, Span<Vector2> outline)
    {
        float side = MathF.Sign(fill);
        float end = MathF.Abs(fill) * MathF.Tau;
        float corner = MathF.Atan2(place.Width, place.Height);

        int count = 0;
        outline[count++] = place.Center;
        outline[count++] = Edge(place, 0);
        ReadOnlySpan<float> corners = [corner, MathF.PI - corner, MathF.PI + corner, MathF.Tau - corner];
        foreach (float angle in corners)
        {
            if (angle < end)
                outline[count++] = Edge(place, angle * side);
        }

        outline[count++] = Edge(place, end * side);
        return count;
    }

    /// <summary>Where a line from the middle leaves the rectangle; the angle counts clockwise from the top.</summary>
    private static Vector2 Edge(Rect place, float angle)
    {
        (float sin, float cos) = MathF.SinCos(angle);
        float reach = MathF.Min(
            place.Width / 2 / MathF.Max(MathF.Abs(sin), 1e-6f),
            place.Height / 2 / MathF.Max(MathF.Abs(cos), 1e-6f));
        return place.Center + new Vector2(sin, cos) * reach;
    }
}
