/*
 * Checks the meshes and edge objects built for a set of hexes, by counting vertices, indices and
 * children and by reading single values. The drawer tests get a HexAreaDrawer wired to a fresh
 * scene object and call Create, and a later Create replaces the earlier result. The other mesh
 * checks call MeshGenerator directly and need no scene.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Geometry;

namespace Oskavel.Game.Tests.Board.Model;

public sealed class HexAreaTests : IDisposable
{
    private static readonly HexCoord East = new(1, 0);

    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_mesh_fades_at_its_outline_or_at_every_corner()
    {
        HexAreaDrawer drawer = Drawer();
        // Each hex gives a centre and six corners, so two give 14 vertices, and six triangles each
        // give 36 indices. Vertex 7 is thus the second hex's centre, at Sqrt3 plus the offset of
        // 5.
        drawer.Create([HexCoord.Zero, East], new Vector2(5, 0));
        Mesh mesh = drawer.Area.Mesh!;

        (mesh.Positions.Length, mesh.Indices.Length).ShouldBe((14, 36));
        mesh.Positions[7].X.ShouldBe(5 + HexCoord.Sqrt3, 0.0001);
        mesh.Colors.Count(color => color == Color.White).ShouldBe(2, "every corner of two hexes is at their outline");
        // The middle hex comes first and is enclosed, so its seven vertices stay white; the flower
        // of seven has 18 outline corners.
        drawer.Create([HexCoord.Zero, .. HexCoord.SingleRing(HexCoord.Zero, 1)], default);
        drawer.Area.Mesh!.Colors[..7].ShouldAllBe(color => color == Color.White);
        drawer.GetBoundPoints().Count.ShouldBe(18);

        MeshGenerator.GetHexesMesh([East], boundCorners: null, default, isMappedToWorld: true).Colors[1..].ShouldAllBe(color => color == Color.Clear);
        MeshGenerator.GetHexesMesh([], null, default, false).Positions.ShouldBeEmpty();
    }

    [Fact]
    public void The_rim_of_a_locked_area_stands_in_the_second_texture_channel()
    {
        // Side middles raise each hex to 13 vertices and 12 triangles. Only the centre and the
        // middle of side 0, shared with East, hold 0.
        Mesh mesh = MeshGenerator.GetHexesMeshWithBorders([HexCoord.Zero, East], default)!;

        (mesh.Positions.Length, mesh.Indices.Length).ShouldBe((26, 72));
        // Of the first hex: its centre, six corners, and the middles of the sides 1 to 5 and 0.
        mesh.Uv2[..13].Select(value => value.X).ShouldBe([0, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 0]);
        MeshGenerator.GetHexesMeshWithBorders([], default).ShouldBeNull();
    }

    [Fact]
    public void An_outline_runs_along_every_open_side()
    {
        HexAreaDrawer drawer = Drawer();
        // Six hexes have 36 sides; six touching pairs hide 12, leaving 24.
        drawer.Create(HexCoord.SingleRing(HexCoord.Zero, 1), default);
        drawer.ActiveVisualRoot.Children.Count.ShouldBe(24, "18 around the ring, 6 around its hole");
        drawer.InactiveVisualRoot.Children.ShouldBeEmpty();

        drawer.Create([HexCoord.Zero], default);
        SceneObject first = drawer.ActiveVisualRoot.Children[0];
        drawer.ActiveVisualRoot.Children.Count.ShouldBe(6);
        // The edge starts at corner 5 and its local Z axis reaches corner 0, so it covers side 0.
        first.Position.ShouldBe(new Vector3(HexCoord.CornerVector(5).X, -0.15f, HexCoord.CornerVector(5).Y));
        (first.ToWorldPoint(Vector3.UnitZ) - new Vector3(HexCoord.CornerVector(0).X, -0.15f, HexCoord.CornerVector(0).Y)).Length().ShouldBeLessThan(0.001f);
    }

    private HexAreaDrawer Drawer()
    {
        SceneObject area = _game.Runtime.World.Scene.Add("Area");
        return area.Add(new HexAreaDrawer
        {
            Area = area.Add<MeshRenderer>(),
            ActiveVisualRoot = area.AddChild("Active"),
            InactiveVisualRoot = area.AddChild("Inactive"),
            ActiveEdgeTemplate = new Template<HexAreaEdge>("Edge", root => root.Add<HexAreaEdge>()),
        });
    }
}
