using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Art.Shapes;
using Oskavel.Game.Board.Looks;
using Oskavel.Game.Core;

namespace Oskavel.Game.Levels.LevelMap;

/// <summary>
/// A bank of clouds over an end of the map, which lies at its object. The map is always seen from one angle, so the bank is a
/// flat picture of round puffs that faces the camera: x runs across the screen and y up it, in world units.
/// </summary>
internal sealed class MapClouds : Component
{
    private const float HalfWidth = 45;
    private const int Rows = 8;
    private const float RowSpacing = 1.45f;

    /// <summary>How far the bank is moved towards the camera, to lie over trees and mountains.</summary>
    private const float Lift = 7;

    private static readonly Color Shade = Color.Parse("B9CEE8");
    private static readonly Material Puffs = new("CloudPuffs", "Clouds of the map");

    /// <summary>Covers the far end of the map and what lies beyond it.</summary>
    public static readonly ITemplate<MapClouds> Template = Bank("Clouds", topRow: (Rows - 1) * RowSpacing);

    /// <summary>Covers the near end, where the map begins.</summary>
    public static readonly ITemplate<MapClouds> BeforeTheMap = Bank("Clouds before the map", topRow: -0.5f);

    private static Template<MapClouds> Bank(string name, float topRow)
    {
        var mesh = new Lazy<Mesh>(() => MakeBank(name, topRow));
        return new Template<MapClouds>(name, root =>
        {
            SceneObject bank = root.AddMesh(mesh.Value, Puffs, castsShadow: false);
            bank.LocalEuler = new Vector3(ConfigAssets.Get<MapConfig>().GetSettings().MapCameraAngle, 0, 0);
            bank.LocalPosition = Vector3.Transform(new Vector3(0, 0, -Lift), bank.LocalRotation);
            return root.Add<MapClouds>();
        });
    }

    /// <summary>What is added later is drawn over the rest, so the rows go from the top down.</summary>
    private static Mesh MakeBank(string name, float topRow)
    {
        RandomSource random = NamedRandom.Of(name);
        var builder = new MeshBuilder { Color = Shade };

        // Closes the gaps between the clouds. It counts as far below a cloud's top, so all of it is shaded.
        float bottomRow = topRow - (Rows - 1) * RowSpacing;
        AddQuad(builder, Rect.FromCorners(new Vector2(-HalfWidth, bottomRow), new Vector2(HalfWidth, topRow - 0.5f)), uv: default, cloudTop: topRow + 10);
        for (int row = 0; row < Rows; row++)
        {
            for (float x = -HalfWidth + random.Range(0f, 3f); x < HalfWidth; x += random.Range(3f, 4.1f))
                AddCloud(builder, new Vector2(x, topRow - row * RowSpacing + random.Range(-0.25f, 0.25f)), random);
        }

        return builder.Build(name);
    }

    /// <summary>A large puff with smaller ones to both sides.</summary>
    private static void AddCloud(MeshBuilder builder, Vector2 middle, RandomSource random)
    {
        float phase = random.Range(0f, MathF.Tau);
        float size = random.Range(1.1f, 1.5f);
        ReadOnlySpan<(float X, float Y, float Radius)> puffs =
            [(0, 0.15f, 1), (-0.95f, -0.05f, 0.72f), (0.95f, -0.1f, 0.68f), (-1.6f, -0.25f, 0.5f), (1.6f, -0.3f, 0.48f)];
        foreach ((float x, float y, float radius) in puffs)
        {
            Vector2 center = middle + size * new Vector2(x + random.Range(-0.12f, 0.12f), y + random.Range(-0.1f, 0.1f));
            var extent = new Vector2(size * radius * random.Range(0.88f, 1.12f));
            AddQuad(builder, Rect.FromCorners(center - extent, center + extent), new Rect(-1, -1, 2, 2), middle.Y + size, phase);
        }
    }

    private static void AddQuad(MeshBuilder builder, Rect rect, Rect uv, float cloudTop, float phase = 0)
    {
        int first = builder.VertexCount;
        foreach (Vector2 corner in (ReadOnlySpan<Vector2>)[Vector2.Zero, Vector2.UnitY, Vector2.One, Vector2.UnitX])
        {
            Vector2 point = rect.Min + rect.Size * corner;
            builder.Uv2 = new Vector2(phase, cloudTop - point.Y);
            builder.Vertex(new Vector3(point, 0), -Vector3.UnitZ, uv.Min + uv.Size * corner);
        }

        builder.Triangle(first, first + 1, first + 2);
        builder.Triangle(first, first + 2, first + 3);
    }
}
