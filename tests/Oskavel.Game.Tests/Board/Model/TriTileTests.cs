/*
 * Checks the triangle grid beneath the hex grid: how a hex splits into six triangles, how
 * triangles, edges and vertexes refer to one another, and how a path is searched across them. Grid
 * arithmetic is compared with positions in the plane that TriGridLayout.One computes, so an error
 * in one shows up against the other. Computed positions mostly go through a tolerance, while
 * coordinates must match exactly. The tests share no state.
 */
using System.Numerics;
using Oskavel.Engine.Storage;
using Oskavel.Game.Board.Geometry;

namespace Oskavel.Game.Tests.Board.Model;

public class TriTileTests
{
    [Fact]
    public void Six_triangles_fill_a_hex()
    {
        TriTile[] triangles = [.. HexCoord.Zero.GetTriangles()];
        // The order is part of the contract: index k here is the side k that GetTriGridPos and
        // GetTriIndexInHex use below.
        triangles.ShouldBe([new(0, 1, 0), new(1, 1, 0), new(1, 0, 0), new(1, 0, 1), new(0, 0, 1), new(0, 1, 1)]);
        // Hexes around (-7, 3) have negative Q, where rounding towards zero instead of downwards
        // would pick a wrong triangle.
        foreach (HexCoord hex in HexCoord.AreaRing(new HexCoord(-7, 3), 4))
        {
            for (int side = 0; side < 6; side++)
            {
                TriTile triangle = hex.GetTriGridPos(side);
                Vector2 middle = hex.Position() + HexCoord.GetSectorCenter(side);

                TriGridLayout.One.PickTri(middle).ShouldBe(triangle);
                HexCoordTests.ShouldBeNear(TriGridLayout.One.GetTriangleCenterPosition(triangle), middle);
                triangle.GetHexCoord().ShouldBe(hex);
                triangle.GetTriIndexInHex().ShouldBe(side);
                // The triangle beyond side k belongs to neighbour k, which has the same border as
                // its own side k + 3. For side 5 that is 8, so GetTriGridPos must wrap round at 6
                // and give side 2.
                hex.GetOuterNeighborTriGridPos(side).ShouldBe(hex.Neighbor(side).GetTriGridPos(side + 3));
                GridExt.CommonEdge(triangle, hex.GetOuterNeighborTriGridPos(side), out TriEdge rim).ShouldBeTrue();
                GridExt.IsTriEdgeInsideHex(rim, hex).ShouldBeFalse();
                // For side 5 the next triangle is number 6, which wraps to 0 and closes the fan.
                // Such a shared edge runs inside the hex, while the rim edge above does not.
                GridExt.CommonEdge(triangle, hex.GetTriGridPos(side + 1), out TriEdge spoke).ShouldBeTrue();
                GridExt.IsTriEdgeInsideHex(spoke, hex).ShouldBeTrue();
            }
        }
    }

    [Theory]
    [InlineData(TriOrientations.Left)]
    [InlineData(TriOrientations.Right)]
    public void Neighbour_k_lies_across_edge_k(TriOrientations orientation)
    {
        TriGridLayout layout = TriGridLayout.One;
        var triangle = new TriTile(5, -2, orientation);
        triangle.Orientation.ShouldBe(orientation);
        for (int k = 0; k < 3; k++)
        {
            TriTile neighbour = triangle.GetNeighbours()[k];
            TriEdge edge = triangle.GetEdges()[k];

            // Which of the two triangles is Left depends on the edge, not on the triangle asked,
            // so the order is ignored.
            new[] { edge.GetJoins().Left, edge.GetJoins().Right }.ShouldBe([triangle, neighbour], ignoreOrder: true);
            GridExt.GetCommonEdge(triangle, neighbour, out GridTriEdge ends).ShouldBeTrue();
            new[] { ends.One, ends.Two }.ShouldBe([edge.GetEndpoints().One, edge.GetEndpoints().Two], ignoreOrder: true);
            Vector2 toNeighbour = layout.GetTriangleCenterPosition(neighbour);
            HexCoordTests.ShouldBeNear(layout.GetEdgeCenterPosition(edge), (layout.GetTriangleCenterPosition(triangle) + toNeighbour) / 2);
            layout.ClosestTriNeighbor(triangle, toNeighbour).ShouldBe(neighbour);
            Vector2[] corners = [.. layout.GetTriangleCornersPositions(triangle)];
            // Only membership is checked: vertex k has to coincide with some corner, as the two
            // lists need not have the same order.
            Vector2 vertex = layout.GetVertexPosition(triangle.GetVertexes()[k]);
            corners.Min(corner => Vector2.Distance(corner, vertex)).ShouldBeLessThan(0.0001f);
        }

        // Two distant triangles share no edge; the out value is then the edge (0,0,E), which looks
        // like a real one, so callers must look at the returned bool.
        GridExt.CommonEdge(triangle, new TriTile(0, 0, orientation), out TriEdge none).ShouldBeFalse();
        none.ShouldBe(new TriEdge(0, 0, TriDirections.E));
    }

    [Fact]
    public void A_vertex_knows_what_lies_around_it()
    {
        var vertex = new TriVertex(2, 3);
        Vector2 position = TriGridLayout.One.GetVertexPosition(vertex);
        for (int i = 0; i < 6; i++)
        {
            HexCoordTests.ShouldBeNear(TriGridLayout.One.GetVertexPosition(vertex.GetAdjacent()[i]), position + HexCoord.CornerVector(i));
            GridTriEdge ends = vertex.GetProtrudes()[i].GetEndpoints();
            new[] { ends.One, ends.Two }.ShouldBe([vertex, vertex.GetAdjacent()[i]], ignoreOrder: true);
            HexCoordTests.ShouldBeNear(
                TriGridLayout.One.GetTriangleCenterPosition(vertex.GetTouches()[i]), position + HexCoord.GetSectorCenter(i));
        }

        // The loop compares positions relative to the vertex only; this pins the direction of the
        // first axis in the plane.
        TriGridLayout.One.GetVertexPosition(new TriVertex(1, 0)).ShouldBe(new Vector2(0, 1));
    }

    [Fact]
    public void A_path_leads_back_from_the_nearest_target()
    {
        TriTile start = HexCoord.Zero.GetTriGridPos(0);
        TriTile next = start.GetNeighbours()[1];
        TriTile far = new HexCoord(3, 0).GetTriGridPos(3);

        // The path runs from the target back to the start, both included. The target is found
        // although the second predicate refuses every triangle, and a limit of 0 does not exclude
        // a direct neighbour.
        GridExt.GetPathToTargetTri(start, tri => tri == next, _ => false, 0).ShouldBe([next, start]);
        // The start is not accepted as its own target, and a failed search gives null, not an
        // empty list.
        GridExt.GetPathToTargetTri(start, tri => tri == start, tri => tri.GetHexCoord() == HexCoord.Zero).ShouldBeNull();

        List<TriTile> path = GridExt.GetPathToTargetTri(start, tri => tri == far, _ => true)!;
        path[0].ShouldBe(far);
        path[^1].ShouldBe(start);
        path.Zip(path.Skip(1), (one, two) => GridExt.CommonEdge(one, two, out _)).ShouldAllBe(isNext => isNext);
        // A path of n triangles has n - 1 steps. That number as the limit is just enough; one less
        // gives null.
        GridExt.GetPathToTargetTri(start, tri => tri == far, _ => true, path.Count - 1).ShouldBe(path);
        GridExt.GetPathToTargetTri(start, tri => tri == far, _ => true, path.Count - 2).ShouldBeNull();
    }

    [Fact]
    public void Positions_are_saved_by_their_coordinates_alone()
    {
        // Orientation is derived from A, B and C, so it must stay out of the saved text; reading
        // 1,1,0 below yields Right again.
        Json.Write(new object[] { new HexCoord(3, -2), new TriTile(0, 1, 0), new TriVertex(2, 3) })
            .ShouldBe("""[{"Q":3,"R":-2},{"A":0,"B":1,"C":0},{"Q":2,"R":3}]""");
        Json.Read<HexCoord>("""{"R":-2,"Q":3}""").ShouldBe(new HexCoord(3, -2));
        Json.Read<TriTile>("""{"A":1,"B":1,"C":0}""").Orientation.ShouldBe(TriOrientations.Right);
        $"{new HexCoord(3, -2)} {new HexBorder(1, 0, HexBorderDirections.W)} {new TriTile(0, 1, 0)} {new TriEdge(0, 0, TriDirections.W)}"
            .ShouldBe("(3,-2) <1,0,W> <0,1,0>Left [0,0,W]");
    }
}
