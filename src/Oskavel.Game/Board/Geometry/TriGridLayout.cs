using System.Numerics;
using System.Runtime.CompilerServices;

namespace Oskavel.Game.Board.Geometry;

/// <summary>Where triangles lie in the plane. With edges of length 1 the six triangles of a hex fill it exactly.</summary>
public readonly record struct TriGridLayout(float EdgeLength)
{
    /// <summary>The layout of the board.</summary>
    public static TriGridLayout One => new(1);

    /// <summary>The triangle that contains a point: each coordinate counts the grid lines of one direction up to it.</summary>
    public TriTile PickTri(Vector2 point) => new(
        (int)MathF.Ceiling((point.Y - point.X * HexCoord.Sqrt3 / 3f) / EdgeLength),
        (int)MathF.Floor(point.X * (HexCoord.Sqrt3 * 2f / 3f) / EdgeLength) + 1,
        (int)MathF.Ceiling((-point.Y - point.X * HexCoord.Sqrt3 / 3f) / EdgeLength));

    public Vector2 GetTriangleCenterPosition(TriTile triangle) => At(triangle.A, triangle.B, triangle.C);

    public Vector2 GetVertexPosition(TriVertex vertex) => At(vertex.Q + 1, vertex.R + 1, 1 - vertex.Q - vertex.R);

    public Vector2 GetEdgeCenterPosition(TriEdge edge)
    {
        GridTriEdge ends = edge.GetEndpoints();
        return (GetVertexPosition(ends.One) + GetVertexPosition(ends.Two)) * 0.5f;
    }

    public InlineArray3<Vector2> GetTriangleCornersPositions(TriTile triangle)
    {
        int step = triangle.Orientation == TriOrientations.Left ? -1 : 1;
        InlineArray3<Vector2> corners = default;
        corners[0] = At(triangle.A + step, triangle.B, triangle.C);
        corners[1] = At(triangle.A, triangle.B, triangle.C + step);
        corners[2] = At(triangle.A, triangle.B + step, triangle.C);
        return corners;
    }

    /// <summary>The neighbour of a triangle whose centre is nearest to a point.</summary>
    public TriTile ClosestTriNeighbor(TriTile triangle, Vector2 point)
    {
        InlineArray3<TriTile> neighbours = triangle.GetNeighbours();
        TriTile closest = neighbours[0];
        foreach (TriTile neighbour in neighbours)
        {
            if (DistanceTo(neighbour, point) < DistanceTo(closest, point))
                closest = neighbour;
        }

        return closest;
    }

    private float DistanceTo(TriTile triangle, Vector2 point) =>
        Vector2.DistanceSquared(GetTriangleCenterPosition(triangle), point);

    // Whole coordinates whose sum is 0 or 3 give the vertices of the grid.
    private Vector2 At(int a, int b, int c) =>
        EdgeLength * new Vector2(HexCoord.Sqrt3 / 6f * (2 * b - a - c), 0.5f * (a - c));
}
