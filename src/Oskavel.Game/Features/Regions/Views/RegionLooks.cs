using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Art.Backdrops;
using Oskavel.Game.Art.Shapes;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Looks;
using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Features.Regions.Views;

/// <summary>A bank of soft clouds on a sheet of mist, inside a line that says exactly which places it takes.</summary>
internal static class RegionLooks
{
    private static readonly Material Ground = new("Area", "Region ground") { Color = Color.Parse("5B6C8F50"), Order = -1 };

    /// <summary>The shader turns it to the viewer. It has depth only so that its bounds hold it from every side.</summary>
    private static readonly Mesh Puff = new("Region puff")
    {
        Positions = [new(-1, -0.5f, -0.5f), new(-1, 0.5f, 0.5f), new(1, 0.5f, 0.5f), new(1, -0.5f, -0.5f)],
        Uv = [new(0, 0), new(0, 1), new(1, 1), new(1, 0)],
        Indices = [0, 1, 2, 0, 2, 3],
    };

    private static readonly ITemplate<HexAreaEdge> LockedEdge = Edge("Locked region edge", Color.Parse("FFFFFFB0"));
    private static readonly ITemplate<HexAreaEdge> AffordableEdge = Edge("Affordable region edge", Color.Parse("FFC83DD8"));

    public static RegionDrawer AddDrawer(SceneObject parent)
    {
        SceneObject root = parent.AddChild("Region");
        SceneObject visual = root.AddChild("Visual");
        SceneObject clouds = root.AddChild("Clouds");
        clouds.LocalPosition = new Vector3(0, 0.1f, 0);
        return root.Add(new RegionDrawer
        {
            VisualRoot = visual,
            Area = AddRenderer(visual, "Ground", Ground),
            InactiveVisualRoot = visual.AddChild("Locked"),
            ActiveVisualRoot = visual.AddChild("Affordable"),
            InactiveEdgeTemplate = LockedEdge,
            ActiveEdgeTemplate = AffordableEdge,
            CloudsRoot = clouds,
            CloudMeshRenderer = AddRenderer(clouds, "Mist", new Material("Clouds") { Color = Color.Parse("E4EBF4"), Order = -1 }),
            PuffsRoot = clouds.AddChild("Puffs"),
            PuffMaterial = new Material("RegionPuffs") { Texture = CloudPictures.All, Color = Color.Parse("C9D6E6") },
        });
    }

    /// <summary>
    /// High heaps here and there, with smaller clouds around them, and low ones between. The rim has only low ones, so that they hide no slot.
    /// </summary>
    public static void AddPuffs(SceneObject root, IReadOnlySet<HexCoord> hexes, Material material)
    {
        foreach (HexCoord hex in hexes)
        {
            RandomSource random = NamedRandom.Of($"Clouds {hex}");
            bool isInside = HexCoord.SingleRing(hex, 1).TrueForAll(hexes.Contains);
            bool isHeap = isInside && random.Unit() < 0.4f;
            if (isHeap)
                AddPuff(hex.Position() + Aside(0.3f), random.Range(0.5f, 0.8f), random.Range(1.8f, 2.3f));

            for (int i = isHeap ? 3 : 2; i > 0; i--)
                AddPuff(hex.Position() + Aside(isInside ? 0.9f : 0.5f), random.Range(0.05f, 0.3f), random.Range(0.7f, 1.3f));

            Vector2 Aside(float farthest)
            {
                (float sin, float cos) = MathF.SinCos(random.Range(0, MathF.Tau));
                return new Vector2(cos, sin) * random.Range(0, farthest);
            }
        }

        void AddPuff(Vector2 middle, float height, float size)
        {
            SceneObject puff = root.AddMesh(Puff, material, castsShadow: false);
            (puff.Position, puff.LocalScale) = (middle.ConvertToVector3() with { Y = height }, new Vector3(size));
        }
    }

    private static MeshRenderer AddRenderer(SceneObject parent, string name, Material material)
    {
        var renderer = parent.AddChild(name).Add<MeshRenderer>(renderer => (renderer.Material, renderer.CastsShadow) = (material, false));

        // The cloud shaders measure from the mesh's own middle. A value override keeps it from being merged with other static meshes.
        renderer.SetValue("_Highlight", Color.Clear);
        return renderer;
    }

    private static Template<HexAreaEdge> Edge(string name, Color color)
    {
        var line = new Material("Flat", name) { Color = color };
        return new Template<HexAreaEdge>(name, root =>
        {
            root.AddMesh(AreaHighlightLooks.EdgeMesh, line, castsShadow: false);
            return root.Add<HexAreaEdge>();
        });
    }
}
