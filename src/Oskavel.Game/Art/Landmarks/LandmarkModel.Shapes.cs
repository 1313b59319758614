using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Props;
using Oskavel.Game.Art.Shapes;

namespace Oskavel.Game.Art.Landmarks;

// The plain shapes that models are made of.
internal abstract partial class LandmarkModel
{
    protected static Color Shade(Color color, float by) => Sculptor.Shade(color, by);

    protected void Box(float x, float y, float z, float wide, float tall, float deep, Color color)
    {
        _builder.Color = color;
        _builder.Box(new Vector3(x, y, z), new Vector3(wide, tall, deep));
    }

    /// <summary>An ellipsoid around a point. Small ones have few faces.</summary>
    protected void Ball(float x, float y, float z, Vector3 radii, Color color)
    {
        _builder.Color = color;
        _builder.Ball(new Vector3(x, y, z), radii, detail: radii.Length() > 0.075f ? 1 : 0);
    }

    protected void Ball(float x, float y, float z, float radius, Color color) => Ball(x, y, z, new Vector3(radius), color);

    protected void Beam(Vector3 from, Vector3 to, float radius, Color color, int sides = 4) => Sculptor.Rod(from, to, radius, sides, color, color);

    /// <summary>Beams from each point to the next.</summary>
    protected void Line(float radius, Color color, params ReadOnlySpan<Vector3> points)
    {
        for (int i = 1; i < points.Length; i++)
            Beam(points[i - 1], points[i], radius, color, radius > 0.02f ? 6 : 4);
    }

    /// <summary>A convex face that is seen from both sides.</summary>
    protected void Sheet(Color color, params Span<Vector3> corners)
    {
        Sculptor.Face(color, corners);
        corners.Reverse();
        Sculptor.Face(color, corners);
    }

    /// <summary>A turned shape about the y axis whose faces alternate between two colours. Its profile runs from below to above.</summary>
    /// <param name="profile">The radius is measured to the middle of a face, and one face looks to the front.</param>
    protected void Striped(int sides, Color color, Color second, params ReadOnlySpan<(float Radius, float Y)> profile)
    {
        for (int side = 0; side < sides; side++)
        {
            Vector3 one = Corner(side - 0.5f), next = Corner(side + 0.5f);
            for (int i = 1; i < profile.Length; i++)
            {
                (float below, float above) = (profile[i - 1].Radius, profile[i].Radius);
                Vector3 low = Vector3.UnitY * profile[i - 1].Y, high = Vector3.UnitY * profile[i].Y;
                ReadOnlySpan<Vector3> face = [low + one * below, low + next * below, high + next * above, high + one * above];
                Sculptor.Face(side % 2 == 0 ? color : second, above == 0 ? face[..3] : face);
            }
        }

        Vector3 Corner(float side)
        {
            (float sin, float cos) = MathF.SinCos(MathF.Tau * side / sides);
            return new Vector3(-sin, 0, -cos) / MathF.Cos(MathF.PI / sides);
        }
    }

    /// <summary>A turned shape of one colour; see <see cref="Striped"/>.</summary>
    protected void Lathe(int sides, Color color, params ReadOnlySpan<(float Radius, float Y)> profile) => Striped(sides, color, color, profile);

    /// <summary>A prism with a flat top on the y axis.</summary>
    protected void Drum(float y, float radius, float tall, Color color, int sides = 12) =>
        Lathe(sides, color, (radius, y), (radius, y + tall), (0, y + tall));

    protected void Dome(float y, float radius, float tall, Color color, int sides = 12) => Lathe(
        sides, color, (radius, y), (radius * 0.93f, y + tall * 0.36f), (radius * 0.72f, y + tall * 0.69f),
        (radius * 0.38f, y + tall * 0.92f), (0, y + tall));

    /// <summary>A bulging dome with a golden tip, 2.3 times as tall as its radius.</summary>
    protected void Onion(float y, float radius, Color color, Color? ribs = null)
    {
        Striped(
            radius > 0.1f ? 16 : 8, color, ribs ?? color,
            (radius * 0.8f, y), (radius, y + radius * 0.35f), (radius, y + radius * 0.7f), (radius * 0.76f, y + radius * 1.12f),
            (radius * 0.3f, y + radius * 1.48f), (0, y + radius * 1.85f));
        Lathe(4, Paints.Gold, (0.004f, y + radius * 1.6f), (radius * 0.11f, y + radius * 1.9f), (0, y + radius * 2.3f));
    }

    /// <summary>A ring of beams about the z axis.</summary>
    protected void Hoop(float radius, float thick, Color color, int sides = 16)
    {
        float half = radius * MathF.Tan(MathF.PI / sides) + thick * 0.2f;
        Spokes(sides, _ => Beam(new(-half, radius, 0), new(half, radius, 0), thick, color));
    }

    /// <summary>An irregular rock with a flat top.</summary>
    protected void Rock(float x, float y, float z, float radius, float tall, Color color, Color? top = null, float taper = 0.72f)
    {
        float middle = float.Lerp(radius, radius * taper, 0.35f);
        Sculptor.Hewn(
            radius > 0.2f ? 9 : 6,
            [
                new(0, radius, color), new(tall * 0.55f, middle, Shade(color, -0.06f)),
                new(tall * 0.94f, radius * taper, color), new(tall, radius * taper * 0.88f, top ?? color),
            ],
            0.09f, new Vector3(x, y, z));
    }

    /// <summary>A round floor at height 0, whose edge reaches down into the land.</summary>
    protected void Floor(float radius, Color color, Color? edge = null, int sides = 18)
    {
        Lathe(sides, edge ?? Shade(color, -0.1f), (radius + 0.06f, -0.12f), (radius, 0), (radius - 0.03f, 0));
        Lathe(sides, color, (radius - 0.03f, 0), (0, 0));
    }

    /// <summary>One of the props of ordinary tiles.</summary>
    protected void Put(PropKinds kind, float x, float y, float z, float size = 1, float yaw = 0)
    {
        using (At(x, y, z, yaw, size))
            Prop.Add(kind, Sculptor);
    }
}
