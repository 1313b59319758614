using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Art.Shapes;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Looks;
using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Features.Regions.Views;

/// <summary>A bank of round puffs on a sheet of mist, inside a line that says exactly which places it takes.</summary>
internal static class RegionLooks
{
    public static readonly Color SunlitCloud = Color.Parse("FFF0C4");

    private static readonly Material Ground = new("Area", "Region ground") { Color = Color.Parse("5B6C8F50"), Order = -1 };
    private static readonly ITemplate<HexAreaEdge> LockedEdge = Edge("Locked region edge", Color.Parse("7F90AE"));
    private static readonly ITemplate<HexAreaEdge> AffordableEdge = Edge("Affordable region edge", Color.Parse("FFC83D"));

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
            CloudMeshRenderer = AddRenderer(clouds, "Mist", new Material("Clouds") { Color = Color.Parse("DCE3F2") }),
            Puffs = AddRenderer(clouds, "Puffs", new Material("RegionPuffs")),
        });
    }

    /// <summary>One large puff and three small ones for each hex. Those at the rim are lower, so that they hide no slot.</summary>
    public static Mesh MakePuffs(IReadOnlySet<HexCoord> hexes, Vector2 pivot)
    {
        var builder = new MeshBuilder();
        foreach (HexCoord hex in hexes)
        {
            RandomSource random = NamedRandom.Of($"Clouds {hex}");
            float size = HexCoord.SingleRing(hex, 1).TrueForAll(hexes.Contains) ? 1.35f : 1;
            AddPuff(hex.Position() + pivot, size * random.Range(0.5f, 0.72f));
            float turn = random.Range(0, MathF.Tau);
            for (int i = 0; i < 3; i++)
            {
                (float sin, float cos) = MathF.SinCos(turn + i * MathF.Tau / 3 + random.Range(0f, 1f));
                AddPuff(hex.Position() + pivot + new Vector2(cos, sin) * (0.52f * size), size * random.Range(0.3f, 0.48f));
            }
        }

        return builder.Build("Region puffs");

        void AddPuff(Vector2 middle, float radius)
        {
            builder.Uv2 = middle;
            builder.Ball(middle.ConvertToVector3(), new Vector3(radius, radius * 0.8f, radius));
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
