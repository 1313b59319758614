using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Board.Geometry;

namespace Oskavel.Game.Art.Lands;

/// <summary>
/// Where a lake ends: a smooth line with the water on its left. Every shoreline crosses the edge of a tile at a right angle,
/// <see cref="CornerRadius"/> from the corner, so those of neighbouring tiles join without a kink.
/// </summary>
/// <param name="Points">The line itself.</param>
/// <param name="ToWater">For each point, the unit direction away from the land.</param>
/// <param name="Land">For each point, where the bank behind it meets the other cover.</param>
internal sealed record Shoreline(Vector2[] Points, Vector2[] ToWater, Vector2[] Land)
{
    public const float CornerRadius = 0.17f;

    private const float HalfEdge = 0.5f;
    private const int StepsPerBend = 2;

    /// <summary>Fills the corner between three tiles, which is at the origin.</summary>
    public static Shoreline AroundCorner()
    {
        const int Steps = 12;
        Vector2[] outwards = [.. Enumerable.Range(0, Steps + 1).Select(step => Direction(-360f * step / Steps))];
        return new Shoreline([.. outwards.Select(direction => direction * CornerRadius)], outwards, new Vector2[Steps + 1]);
    }

    /// <summary>Parts water on neighbouring sides of a tile from the tile's other covers.</summary>
    public static Shoreline AcrossTile(int firstSide, int sideCount, RandomSource random)
    {
        float start = 60 * (firstSide + sideCount) - 30, end = 60 * firstSide - 30;
        List<Vector2> guides = [.. FromCorner(start, toWater: -1)];
        if (sideCount == 2)
            guides.Add(Direction(end + 60) * random.Range(0.2f, 0.32f));
        for (int turn = sideCount * 60 - 90; turn >= 90; turn -= 60)
            guides.Add(Direction(end + turn) * (sideCount == 3 ? random.Range(0.07f, 0.12f) : random.Range(0.15f, 0.28f)));
        guides.AddRange(FromCorner(end, toWater: 1).Reverse());
        return Smooth(guides, [Direction(start), Vector2.Zero, Direction(end)]);

        IEnumerable<Vector2> FromCorner(float degrees, int toWater)
        {
            Vector2 along = Direction(degrees), across = Direction(degrees + 90 * toWater);
            Vector2 onEdge = along + Direction(degrees + 120 * toWater) * CornerRadius;
            yield return onEdge;
            yield return onEdge - Direction(degrees + 30 * toWater) * 0.12f;
            if (sideCount == 1)
            {
                yield return along * random.Range(0.38f, 0.52f) + across * random.Range(0.07f, 0.11f);
                yield break;
            }

            // A bay and a spit in either order; the spit beside the middle needs the room of a wide lake.
            float bay = random.Range(0.05f, 0.09f), spit = random.Range(0.22f, 0.32f);
            bool isBayFirst = sideCount > 2 && random.Unit() < 0.6f;
            yield return along * random.Range(0.56f, 0.66f) + across * (isBayFirst ? bay : spit);
            yield return along * random.Range(0.28f, 0.38f) + across * (isBayFirst ? spit : bay + 0.03f);
        }
    }

    /// <summary>
    /// Follows an edge of a tile that runs along x through the origin, with the water at negative y. At both ends it goes on
    /// around the corner to the tile's next edge, hidden where land lies there.
    /// </summary>
    public static Shoreline AlongEdge(RandomSource random)
    {
        return Smooth(
            [.. FromCorner(1), new(random.Range(-0.04f, 0.04f), -random.Range(0.04f, 0.16f)), .. FromCorner(-1).Reverse()],
            [new(HalfEdge, 0), Vector2.Zero, new(-HalfEdge, 0)]);

        IEnumerable<Vector2> FromCorner(int side)
        {
            Vector2[] offsets =
            [
                Direction(-61) * CornerRadius, // Just inside the next edge, or the end of the bank would flicker through the sod there.
                Direction(-91) * CornerRadius * 2 / HexCoord.Sqrt3,
                Direction(-124) * random.Range(0.36f, 0.42f), // Fills the tip where a shore across the tile ends at this corner too.
                new(-0.33f, -random.Range(0.07f, 0.15f)),
            ];
            return offsets.Select(offset => new Vector2(side * (HalfEdge + offset.X), offset.Y));
        }
    }

    /// <summary>A quadratic B-spline from the first guide to the last.</summary>
    /// <param name="land">The start, middle and end of the line behind the bank.</param>
    private static Shoreline Smooth(List<Vector2> guides, Vector2[] land)
    {
        int bends = guides.Count - 2, steps = bends * StepsPerBend;
        var line = new Shoreline(new Vector2[steps + 1], new Vector2[steps + 1], new Vector2[steps + 1]);
        for (int step = 0; step <= steps; step++)
        {
            int bend = Math.Min(step / StepsPerBend, bends - 1);
            float part = (float)step / StepsPerBend - bend;
            Vector2 guide = guides[bend + 1];
            Vector2 from = bend == 0 ? guides[0] : (guides[bend] + guide) / 2;
            Vector2 to = bend == bends - 1 ? guides[^1] : (guide + guides[bend + 2]) / 2;
            Vector2 before = Vector2.Lerp(from, guide, part), after = Vector2.Lerp(guide, to, part);
            Vector2 along = Vector2.Normalize(after - before);
            float way = 2f * step / steps;
            line.Points[step] = Vector2.Lerp(before, after, part);
            line.ToWater[step] = new Vector2(-along.Y, along.X);
            line.Land[step] = way < 1 ? Vector2.Lerp(land[0], land[1], way) : Vector2.Lerp(land[1], land[2], way - 1);
        }

        return line;
    }

    private static Vector2 Direction(float degrees)
    {
        (float sin, float cos) = MathF.SinCos(degrees * Rotations.DegreesToRadians);
        return new Vector2(cos, sin);
    }
}
