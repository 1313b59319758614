using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Recipes;

namespace Oskavel.Game.Art.Shapes;

/// <summary>
/// Makes the things that stand on the land, in the colours of a biome. Each begins at its own foot, at the origin; where it
/// stands is set before.
/// </summary>
internal sealed partial class Sculptor(MeshBuilder builder, Palette palette, RandomSource random)
{
    private const int MostSides = 16;

    public Palette Palette { get; } = palette;
    public RandomSource Random { get; } = random;

    public void Stand(Vector3 position, float yaw, float scale) =>
        builder.Place = Matrix4x4.CreateScale(scale)
                        * Matrix4x4.CreateRotationY(yaw * Rotations.DegreesToRadians)
                        * Matrix4x4.CreateTranslation(position);

    /// <summary>The colour a little lighter or darker, so that no two things are quite alike.</summary>
    public Color Vary(Color color, float by = 0.06f) => Shade(color, Random.Range(-by, by));

    /// <summary>Towards white above 0, towards a warm black below.</summary>
    public static Color Shade(Color color, float by) =>
        by > 0 ? Color.Lerp(color, Color.White, by) : Color.Lerp(color, new Color(0.16f, 0.1f, 0.12f), -by);

    /// <summary>
    /// A soft turned shape: its levels from below to above, closed at the top when the last has no radius. What is above a
    /// height sways in the wind, more the higher it is.
    /// </summary>
    public void Turned(int sides, ReadOnlySpan<Ring> rings, Vector3 foot = default, float sway = 0, float turn = 0)
    {
        int first = builder.VertexCount;
        for (int i = 0; i < rings.Length; i++)
        {
            Ring below = rings[Math.Max(0, i - 1)], ring = rings[i], above = rings[Math.Min(rings.Length - 1, i + 1)];
            var slope = new Vector2(above.Height - below.Height, below.Radius - above.Radius);
            builder.Color = ring.Color;
            builder.Uv2 = new Vector2(sway * ring.Height, 0);
            if (ring.Radius <= 0)
            {
                builder.Vertex(foot + new Vector3(0, ring.Height, 0), Vector3.UnitY);
                continue;
            }

            for (int side = 0; side < sides; side++)
            {
                Vector3 outward = Outward(side, sides, turn + i * 0.5f);
                builder.Vertex(
                    foot + outward * ring.Radius + new Vector3(0, ring.Height, 0),
                    outward * slope.X + new Vector3(0, slope.Y, 0));
            }
        }

        for (int i = 0; i + 1 < rings.Length; i++)
        {
            int lower = first + i * sides, upper = lower + sides;
            for (int side = 0; side < sides; side++)
            {
                int next = (side + 1) % sides;
                if (rings[i + 1].Radius <= 0)
                {
                    builder.Triangle(lower + side, lower + next, upper);
                }
                else
                {
                    builder.Triangle(lower + side, lower + next, upper + side);
                    builder.Triangle(lower + next, upper + next, upper + side);
                }
            }
        }

        builder.Uv2 = default;
    }

    /// <summary>An angular, irregular shape with flat faces, such as rock: its levels from below to above.</summary>
    public void Hewn(int sides, ReadOnlySpan<Ring> rings, float roughness, Vector3 foot = default)
    {
        Span<Vector3> lower = stackalloc Vector3[MostSides];
        Span<Vector3> upper = stackalloc Vector3[MostSides];
        Span<float> reach = stackalloc float[MostSides];
        for (int side = 0; side < sides; side++)
            reach[side] = 1 + Random.Range(-roughness, roughness);

        for (int i = 0; i < rings.Length; i++)
        {
            Ring ring = rings[i];
            for (int side = 0; side < sides; side++)
            {
                float lift = i == 0 ? 0 : Random.Range(-roughness, roughness) * 0.25f * ring.Radius;
                upper[side] = foot + Outward(side, sides, 0) * (ring.Radius * reach[side]) + new Vector3(0, ring.Height + lift, 0);
            }

            for (int side = 0; i > 0 && side < sides; side++)
            {
                int next = (side + 1) % sides;
                builder.Color = Shade(ring.Color, Random.Range(-0.05f, 0.05f));
                if (ring.Radius <= 0)
                    builder.Face(lower[side], lower[next], upper[0]);
                else
                    builder.Face(lower[side], lower[next], upper[next], upper[side]);
            }

            upper[..sides].CopyTo(lower);
        }

        if (rings[^1].Radius <= 0)
            return;
        builder.Color = Shade(rings[^1].Color, 0.08f);
        builder.Face(upper[..sides]);
    }

    /// <summary>A soft band between two lines, each from right to left as seen from its front.</summary>
    public void Ribbon(ReadOnlySpan<Vector3> lower, ReadOnlySpan<Vector3> upper, Color lowerColor, Color upperColor)
    {
        int first = builder.VertexCount;
        for (int i = 0; i < lower.Length; i++)
        {
            Vector3 along = lower[Math.Min(i + 1, lower.Length - 1)] - lower[Math.Max(i - 1, 0)];
            Vector3 normal = Vector3.Cross(along, upper[i] - lower[i]) + new Vector3(0, 1e-5f, 0);
            builder.Color = lowerColor;
            builder.Vertex(lower[i], normal);
            builder.Color = upperColor;
            builder.Vertex(upper[i], normal);
        }

        for (int i = 0; i + 1 < lower.Length; i++)
        {
            int a = first + 2 * i;
            builder.Triangle(a, a + 2, a + 1);
            builder.Triangle(a + 1, a + 2, a + 3);
        }
    }

    /// <summary>A box without its bottom, and without its top where something covers that.</summary>
    public void Block(Vector3 foot, Vector3 size, Color color, bool hasTop = true)
    {
        Vector3 a = foot - new Vector3(size.X / 2, 0, size.Z / 2), c = foot + new Vector3(size.X / 2, 0, size.Z / 2);
        var b = new Vector3(a.X, foot.Y, c.Z);
        var d = new Vector3(c.X, foot.Y, a.Z);
        var up = new Vector3(0, size.Y, 0);
        builder.Color = color;
        if (hasTop)
            builder.Face(a + up, b + up, c + up, d + up);
        builder.Face(a, a + up, d + up, d);
        builder.Face(d, d + up, c + up, c);
        builder.Face(c, c + up, b + up, b);
        builder.Face(b, b + up, a + up, a);
    }

    /// <summary>A round thing between two points, with flat faces and both ends closed, such as a log or a wheel.</summary>
    public void Rod(Vector3 from, Vector3 to, float radius, int sides, Color color, Color ends)
    {
        Vector3 along = Vector3.Normalize(to - from);
        Vector3 a = Vector3.Normalize(Vector3.Cross(along, MathF.Abs(along.Y) > 0.9f ? Vector3.UnitX : Vector3.UnitY));
        Vector3 b = Vector3.Cross(along, a);
        Span<Vector3> near = stackalloc Vector3[sides], far = stackalloc Vector3[sides];
        for (int side = 0; side < sides; side++)
        {
            (float sin, float cos) = MathF.SinCos(MathF.Tau * side / sides);
            Vector3 outward = (a * cos + b * sin) * radius;
            (near[side], far[side]) = (from + outward, to + outward);
        }

        for (int side = 0; side < sides; side++)
            Face(color, near[side], near[(side + 1) % sides], far[(side + 1) % sides], far[side]);
        near.Reverse();
        Face(ends, near);
        Face(ends, far);
    }

    public void Face(Color color, params ReadOnlySpan<Vector3> corners)
    {
        builder.Color = color;
        builder.Face(corners);
    }

    /// <summary>What is added next sways so far in the wind.</summary>
    public void Sway(float by) => builder.Uv2 = new Vector2(by, 0);

    // Clockwise, seen from above.
    private static Vector3 Outward(int side, int sides, float turn)
    {
        (float sin, float cos) = MathF.SinCos(-MathF.Tau * (side + turn) / sides);
        return new Vector3(cos, 0, sin);
    }
}
