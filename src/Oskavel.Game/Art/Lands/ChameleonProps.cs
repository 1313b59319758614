using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Props;
using Oskavel.Game.Art.Recipes;
using Oskavel.Game.Art.Shapes;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Art.Lands;

/// <summary>
/// What stands on a chameleon cover: at each side one prop of every layer, which the shader Chameleon.glsl shows in turn, and the
/// animal where the cover is wide enough for it.
/// </summary>
internal sealed class ChameleonProps(MeshBuilder builder, Plot plot, Palette palette, RandomSource random)
{
    private const float PropFromMiddle = 0.63f;
    private const int LeastSidesForAnimal = 3;

    // The shader's numbers for the parts.
    private const float Turning = 1;
    private const float Skin = 2;
    private const float Plain = 3;

    public void Add(IReadOnlyList<PropLayer> layers)
    {
        foreach ((int first, int count) in plot.Runs)
        {
            for (int side = first; side < first + count; side++)
            {
                foreach ((int turn, PropLayer layer) in layers.Index().Where(static layer => layer.Item.Kinds.Count > 0))
                    AddProp(layer, HexCoord.GetSectorDirection(side) * PropFromMiddle, (turn + side * 7f / 6) / layers.Count);
            }

            if (count >= LeastSidesForAnimal)
                AddAnimal(first, count);
        }
    }

    private void AddProp(PropLayer layer, Vector2 foot, float moment)
    {
        var prop = new MeshBuilder();
        var sculptor = new Sculptor(prop, palette, random);
        sculptor.Stand(foot.ConvertToVector3(), random.Range(0f, 360f), layer.Size.Draw(random));
        Prop.Add(random.Draw(layer.Kinds), sculptor);

        // Smoke and birds have all their corners in one place, so they can't be seen with this shader.
        Mesh mesh = prop.Build();
        mesh.Indices = [.. mesh.Indices.Where(corner => mesh.Uv2[corner].Y == 0)];
        Array.Fill(mesh.Uv, foot);
        Array.Fill(mesh.Uv2, new Vector2(moment, Turning));
        (builder.Place, builder.Color) = (Matrix4x4.Identity, Color.White);
        builder.Add(mesh);
    }

    /// <summary>It lies on its side, so that its outline is seen from above: the head towards +x, the back towards +z.</summary>
    private void AddAnimal(int first, int count)
    {
        float towardsRun = (first + (count - 1) / 2f) * HexCoord.Sextant;
        builder.Place = count == 6
            ? Matrix4x4.Identity
            : Matrix4x4.CreateScale(0.62f) * Matrix4x4.CreateTranslation(0, 0, 0.26f) * Matrix4x4.CreateRotationY(MathF.PI / 2 - towardsRun);

        builder.Color = Color.White;
        List<(Vector2 At, float Radius)> spine =
        [
            (new(0.43f, 0.04f), 0.015f), (new(0.38f, 0.06f), 0.06f), (new(0.29f, 0.11f), 0.115f), (new(0.22f, 0.14f), 0.125f), (new(0.17f, 0.1f), 0.085f),
            (new(0.08f, 0.13f), 0.135f), (new(-0.04f, 0.14f), 0.15f), (new(-0.17f, 0.1f), 0.115f), (new(-0.27f, 0.02f), 0.07f),
        ];
        const int TailSteps = 12;
        for (int i = 0; i < TailSteps; i++)
        {
            float way = (float)i / (TailSteps - 1), reach = float.Lerp(0.16f, 0.035f, way);
            (float sin, float cos) = MathF.SinCos(2.9f + way * 8.2f);
            spine.Add((new Vector2(-0.15f + cos * reach, -0.14f + sin * reach), float.Lerp(0.05f, 0.02f, way)));
        }

        AddTube(spine, 6);
        AddTube([(new(0.12f, 0.08f), 0.045f), (new(0.1f, -0.05f), 0.032f), (new(0.19f, -0.11f), 0.03f), (new(0.23f, -0.11f), 0.005f)], 4);
        AddTube([(new(-0.06f, 0.08f), 0.05f), (new(0.02f, -0.05f), 0.032f), (new(0.03f, -0.15f), 0.03f), (new(0.07f, -0.17f), 0.005f)], 4);

        builder.Uv2 = new Vector2(0, Plain);
        builder.Color = palette.Flower;
        builder.Ball(new Vector3(0.29f, 0.19f, 0.11f), new Vector3(0.068f), detail: 0);
        builder.Color = Sculptor.Shade(palette.Trunk, -0.85f);
        builder.Ball(new Vector3(0.3f, 0.24f, 0.1f), new Vector3(0.034f), detail: 0);
        builder.Uv2 = default;
    }

    /// <summary>A soft tube that rests on the ground along a line. The shader stripes it by the way from its beginning.</summary>
    private void AddTube(List<(Vector2 At, float Radius)> line, int sides)
    {
        int first = builder.VertexCount;
        float way = 0;
        for (int i = 0; i < line.Count; i++)
        {
            (Vector2 at, float radius) = line[i];
            Vector2 before = line[Math.Max(i - 1, 0)].At, along = Vector2.Normalize(line[Math.Min(i + 1, line.Count - 1)].At - before);
            way += Vector2.Distance(before, at);
            builder.Uv2 = new Vector2(way, Skin);
            for (int side = 0; side < sides; side++)
            {
                (float sin, float cos) = MathF.SinCos(MathF.Tau * side / sides);
                var outward = new Vector3(-along.Y * cos, sin, along.X * cos);
                builder.Vertex(new Vector3(at.X, 0.02f + radius * 0.7f, at.Y) + outward * radius, outward);
            }
        }

        for (int ring = first; ring + sides < builder.VertexCount; ring += sides)
        {
            for (int side = 0; side < sides; side++)
            {
                int next = (side + 1) % sides;
                builder.Triangle(ring + side, ring + sides + side, ring + next);
                builder.Triangle(ring + next, ring + sides + side, ring + sides + next);
            }
        }
    }
}
