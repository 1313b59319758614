using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Art.Creatures;

/// <summary>
/// Sculpts one kind of creature from soft shapes. It faces +z, stands at the origin or floats with its waterline there, and is
/// about one unit long. All coordinates are those of the whole creature, also within a joint.
/// </summary>
internal abstract class CreatureModel
{
    protected static readonly Color Dark = Color.Parse("352C2E"), Cream = Color.Parse("FFF8EC"), Horn = Color.Parse("EBDDBB"), Orange = Color.Parse("F5962E");

    private const int Sides = 7;

    private readonly List<(Joints Joint, Vector3 Pivot, MeshBuilder Builder)> _parts = [];

    public abstract Gait Gait { get; }

    /// <summary>The main colour of each variant, as text.</summary>
    public abstract string[] Coats { get; }

    /// <summary>World units for one unit of the model.</summary>
    public virtual float Size => 0.32f;

    public IReadOnlyList<(Joints Joint, Vector3 Pivot, Mesh Mesh)> Build(int coat)
    {
        Joint(Joints.Body, Vector3.Zero);
        Sculpt(Color.Parse(Coats[coat]));
        (Joints, Vector3, Mesh)[] built = [.. _parts.Select(part => (part.Joint, part.Pivot, part.Builder.Build($"{GetType().Name} {part.Joint}")))];
        _parts.Clear();
        return built;
    }

    /// <summary>Begins with the body.</summary>
    protected abstract void Sculpt(Color coat);

    /// <summary>Calls back for the left (-1) and the right (1).</summary>
    protected static void Pair(Action<int> sculpt)
    {
        sculpt(-1);
        sculpt(1);
    }

    /// <summary>What follows belongs to a new part, which turns about the pivot.</summary>
    protected void Joint(Joints joint, Vector3 pivot) => _parts.Add((joint, pivot, new MeshBuilder()));

    /// <summary>An ellipsoid; a positive pitch lowers its front.</summary>
    protected void Blob(Vector3 middle, Vector3 radii, Color color, float pitch = 0, float yaw = 0) => Lathe(
        Matrix4x4.CreateScale(radii) * Matrix4x4.CreateFromQuaternion(Rotations.Euler(pitch, yaw, 0)) * Matrix4x4.CreateTranslation(middle),
        color,
        [new(-1, 0), new(-0.8f, 0.64f), new(-0.3f, 1), new(0.3f, 1), new(0.8f, 0.64f), new(1, 0)]);

    /// <summary>A tapering tube with round ends.</summary>
    protected void Limb(Vector3 from, Vector3 to, float fromRadius, float toRadius, Color color)
    {
        float length = Vector3.Distance(from, to);
        Vector3 way = (to - from) / length;
        Lathe(
            Matrix4x4.CreateFromQuaternion(Rotations.LookAlong(way, MathF.Abs(way.Y) > 0.9f ? Vector3.UnitZ : Vector3.UnitY)) * Matrix4x4.CreateTranslation(from),
            color,
            [new(-0.7f * fromRadius, 0), new(0, fromRadius), new(length, toRadius), new(length + 0.7f * toRadius, 0)]);
    }

    /// <param name="right">The place of the right eye.</param>
    protected void Eyes(Vector3 right, Color? color = null) =>
        Pair(side => Blob(right with { X = side * right.X }, new Vector3(0.022f), color ?? Dark));

    /// <summary>Four legs, of which the diagonal ones swing together.</summary>
    /// <param name="hip">Where the right front leg begins; the others mirror it.</param>
    protected void Legs(Vector3 hip, float radius, Color color, Color feet) => Pair(side => Pair(end =>
    {
        Vector3 top = hip * new Vector3(side, 1, end);
        Joint(side == end ? Joints.Leg : Joints.OtherLeg, top);
        Limb(top, top with { Y = 0.06f }, radius * 1.45f, radius * 0.8f, color);
        Limb(top with { Y = 0.06f }, top with { Y = 0.015f }, radius * 0.9f, radius, feet);
    }));

    protected void Tail(Vector3 root, Vector3 tip, float rootRadius, float tipRadius, Color color)
    {
        Joint(Joints.Tail, root);
        Limb(root, tip, rootRadius, tipRadius, color);
    }

    /// <summary>Two spread wings with long feathers at their ends.</summary>
    /// <param name="sweep">Degrees by which the feathers point backwards.</param>
    protected void Wings(float height, float span, float breadth, float sweep, Color color, Color feathers) => Pair(side =>
    {
        Joint(side < 0 ? Joints.LeftWing : Joints.RightWing, new Vector3(side * 0.06f, height, 0));
        Blob(new(side * span * 0.38f, height, 0.05f), new(breadth, 0.03f, span * 0.4f), color, yaw: 90);
        Blob(new(side * span * 0.4f, height - 0.012f, 0.05f - breadth * 0.5f), new(breadth * 0.8f, 0.018f, span * 0.36f), feathers, yaw: 90);
        for (int i = 0; i < 3; i++)
        {
            var middle = new Vector3(side * span * (0.8f - 0.04f * i), height, 0.07f - breadth * 0.55f * i);
            Blob(middle, new(breadth * 0.36f, 0.016f, span * 0.24f), feathers, yaw: side * (90 + sweep + 16 * i));
        }
    });

    /// <param name="outline">Points of (z, radius), from the back to the front.</param>
    private void Lathe(Matrix4x4 place, Color color, ReadOnlySpan<Vector2> outline)
    {
        (_, Vector3 pivot, MeshBuilder builder) = _parts[^1];
        (builder.Place, builder.Color) = (place * Matrix4x4.CreateTranslation(-pivot), color);
        int first = builder.VertexCount;
        for (int ring = 0; ring < outline.Length; ring++)
        {
            Vector2 slope = outline[Math.Min(ring + 1, outline.Length - 1)] - outline[Math.Max(ring - 1, 0)];
            for (int side = 0; side < Sides; side++)
            {
                (float sin, float cos) = MathF.SinCos(MathF.Tau * side / Sides);
                var outward = new Vector3(-sin, cos, 0);
                float radius = outline[ring].Y;
                builder.Vertex(outward * radius + Vector3.UnitZ * outline[ring].X, outward * (radius > 0 ? slope.X : 0) - Vector3.UnitZ * slope.Y);
                int here = first + ring * Sides + side, next = first + ring * Sides + (side + 1) % Sides;
                if (ring > 0 && ring < outline.Length - 1)
                {
                    builder.Triangle(here - Sides, next, here);
                    builder.Triangle(here, next, next + Sides);
                }
            }
        }
    }
}
