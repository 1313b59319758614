using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Art.Shapes;

/// <summary>
/// What moves by itself. All corners of such a thing lie at its middle; the shader of the land puts them in their places,
/// moment by moment. The second texture channel tells it the kind of motion, and the first one the place within the thing.
/// </summary>
internal sealed partial class Sculptor
{
    private const int Puffs = 3;
    private const float Smoking = 1;
    private const float Flying = 2;
    private const float Spinning = 3;

    /// <summary>Smoke and flags are left out, and wheels stand still.</summary>
    public bool IsAtRest { get; init; }

    /// <summary>Where the first smoke of a mesh rises from; null when it has no smoke.</summary>
    public static Vector3? FindChimney(Mesh mesh)
    {
        for (int vertex = 0; vertex < mesh.Uv2.Length; vertex++)
        {
            if (mesh.Uv2[vertex].Y == Smoking)
                return mesh.Positions[vertex];
        }

        return null;
    }

    /// <summary>Puffs of smoke that rise, grow and fade away.</summary>
    public void Smoke(Vector3 from, float size = 0.05f)
    {
        if (IsAtRest)
            return;

        ReadOnlySpan<Vector3> ways = [Vector3.UnitY, Vector3.UnitX, Vector3.UnitZ, -Vector3.UnitX, -Vector3.UnitZ, -Vector3.UnitY];
        float start = Random.Unit();
        for (int puff = 0; puff < Puffs; puff++)
        {
            int first = builder.VertexCount;
            builder.Color = new Color(0.97f, 0.95f, 0.92f);
            builder.Uv2 = new Vector2(0, Smoking);
            foreach (Vector3 way in ways)
                builder.Vertex(from, way, new Vector2((puff + start) / Puffs, size));
            for (int i = 0; i < 4; i++)
            {
                int one = first + 1 + i, next = first + 1 + (i + 1) % 4;
                builder.Triangle(first, next, one);
                builder.Triangle(first + 5, one, next);
            }
        }

        builder.Uv2 = default;
    }

    /// <summary>A bird that flies in rounds.</summary>
    public void Bird(Vector3 middle, float phase)
    {
        int first = builder.VertexCount;
        builder.Color = new Color(0.98f, 0.96f, 0.93f);
        builder.Uv2 = new Vector2(phase, Flying);
        foreach (Vector2 place in (ReadOnlySpan<Vector2>)[new(0, 0.02f), new(0, -0.018f), new(-0.052f, -0.01f), new(0.052f, -0.01f)])
            builder.Vertex(middle, Vector3.UnitY, place);
        BothSides(first, first + 1, first + 2);
        BothSides(first, first + 3, first + 1);
        builder.Uv2 = default;
    }

    /// <summary>
    /// A convex face, repeated evenly around a hub, that turns about the axis that points to the front. Its corners are
    /// relative to the hub.
    /// </summary>
    public void Wheel(Vector3 hub, int count, Color color, params ReadOnlySpan<Vector3> face)
    {
        float scale = builder.Place.M22;
        builder.Color = color;
        builder.Uv2 = IsAtRest ? default : new Vector2(0, Spinning);
        for (int i = 0; i < count; i++)
        {
            var turn = Matrix4x4.CreateRotationZ(MathF.Tau * (i + 0.5f) / count);
            int first = builder.VertexCount;
            foreach (Vector3 corner in face)
            {
                Vector3 place = Vector3.Transform(corner, turn);
                builder.Vertex(hub + (IsAtRest ? place : new Vector3(0, 0, place.Z)), -Vector3.UnitZ, new Vector2(place.X, place.Y) * scale);
            }

            for (int corner = 2; corner < face.Length; corner++)
                BothSides(first, first + corner - 1, first + corner);
        }

        builder.Uv2 = default;
    }

    /// <summary>A triangle of cloth that is fastened at two points; its tip flutters in the wind.</summary>
    public void Pennant(Vector3 one, Vector3 other, Vector3 tip, Color color)
    {
        if (IsAtRest)
            return;

        int first = builder.VertexCount;
        builder.Color = color;
        builder.Vertex(one, Vector3.UnitY);
        builder.Vertex(other, Vector3.UnitY);
        Sway(Vector3.Distance(one, tip) * 0.25f);
        builder.Vertex(tip, Vector3.UnitY);
        Sway(0);
        BothSides(first, first + 1, first + 2);
    }

    private void BothSides(int a, int b, int c)
    {
        builder.Triangle(a, b, c);
        builder.Triangle(a, c, b);
    }
}
