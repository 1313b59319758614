/*
 * Checks the shared names of borders and vertices and the outlines that HexStroke builds from
 * them. A border or vertex must come out equal whichever hex is asked, because the sides shared
 * inside a set are recognised that way. The outline tests then count the open borders and follow
 * the closed shapes, which are shifted away from the set by the given distance.
 */
using System.Numerics;
using Oskavel.Game.Board.Geometry;

namespace Oskavel.Game.Tests.Board.Model;

public class HexStrokeTests
{
    [Fact]
    public void Neighbours_share_the_names_of_their_borders_and_corners()
    {
        var hex = new HexCoord(4, -3);
        for (int i = 0; i < 6; i++)
        {
            HexBorder border = hex.GetBorder(i);
            // The same side is three steps further round when seen from the other hex.
            border.ShouldBe(hex.Neighbor(i).GetBorder(i + 3));
            new[] { border.GetJoins().Owner, border.GetJoins().Neighbor }.ShouldBe([hex, hex.Neighbor(i)], ignoreOrder: true);
            // Side i runs between vertices i and i + 1, in either order.
            new[] { border.GetEndPoint(0), border.GetEndPoint(-1) }.ShouldBe([hex.GetVertex(i), hex.GetVertex(i + 1)], ignoreOrder: true);
            HexCoordTests.ShouldBeNear(border.GetCenterPosition(), (hex.Position() + hex.Neighbor(i).Position()) / 2);

            HexVertex vertex = hex.GetVertex(i);
            // Three hexes meet at vertex i: this one and its neighbours i and i - 1. Vertex
            // numbers are one ahead of corner numbers, so vertex i lies at corner i - 1.
            vertex.ShouldBe(hex.Neighbor(i).GetVertex(i + 4));
            vertex.ShouldBe(hex.Neighbor(i - 1).GetVertex(i + 2));
            HexCoordTests.ShouldBeNear(vertex.Position(), hex.Corner(i - 1));
            Enumerable.Range(0, 3).Select(vertex.GetProtrude).ShouldContain(border);
        }
    }

    [Fact]
    public void One_hex_is_outlined_by_its_corners()
    {
        var stroke = new HexStroke([HexCoord.Zero], 0.1f);

        stroke.BorderForwards.Count.ShouldBe(6);
        IReadOnlyList<Vector2> shape = stroke.Shapes.ShouldHaveSingleItem();
        // The outline runs clockwise and repeats its first two points at the end, giving eight
        // points for six corners. Corners lie at distance 1, so the shift of 0.1 puts them at 1.1.
        int[] corners = [0, 5, 4, 3, 2, 1, 0, 5];
        for (int i = 0; i < corners.Length; i++)
            HexCoordTests.ShouldBeNear(shape[i], HexCoord.CornerVector(corners[i]) * 1.1f);
        foreach ((HexVertex vertex, Vector2 forward) in stroke.VertexForwards)
            HexCoordTests.ShouldBeNear(forward, vertex.Position());
    }

    [Fact]
    public void Shared_sides_are_no_outline()
    {
        // The repeated hex adds nothing: two hexes have 12 sides, less the shared one counted
        // twice, leaving 10. The shape has those 10 corners and the two repeated points.
        var stroke = new HexStroke([HexCoord.Zero, new HexCoord(1, 0), HexCoord.Zero]);

        stroke.BorderForwards.Count.ShouldBe(10);
        stroke.BorderForwards.Keys.ShouldNotContain(new HexBorder(1, 0, HexBorderDirections.W));
        stroke.Shapes.ShouldHaveSingleItem().Count.ShouldBe(12);
        new HexStroke([]).Shapes.ShouldBeEmpty();
    }

    [Fact]
    public void A_ring_has_an_outer_and_an_inner_outline()
    {
        var stroke = new HexStroke(HexCoord.SingleRing(HexCoord.Zero, 1), 0.1f);

        stroke.BorderForwards.Count.ShouldBe(24);
        // 18 outer and 6 inner corners, each with two repeated points, give 20 and 8.
        stroke.Shapes.Select(shape => shape.Count).ShouldBe([20, 8], ignoreOrder: true);
        // Out of the set means into the hole.
        stroke.Shapes.Single(shape => shape.Count == 8).ShouldAllBe(point => MathF.Abs(point.Length() - 0.9f) < 0.001f);
    }
}
