using System.Runtime.CompilerServices;

namespace Oskavel.Game.Board.Geometry;

/// <summary>A corner point of the triangle grid: the centre or a corner of a hex.</summary>
public readonly record struct TriVertex(int Q, int R)
{
    public override string ToString() => $"v:{Q}, {R}";

    /// <summary>The neighbouring vertices at 30, 90, 150, 210, 270 and 330 degrees.</summary>
    public InlineArray6<TriVertex> GetAdjacent()
    {
        InlineArray6<TriVertex> adjacent = default;
        adjacent[0] = new TriVertex(Q, R + 1);
        adjacent[1] = new TriVertex(Q + 1, R);
        adjacent[2] = new TriVertex(Q + 1, R - 1);
        adjacent[3] = new TriVertex(Q, R - 1);
        adjacent[4] = new TriVertex(Q - 1, R);
        adjacent[5] = new TriVertex(Q - 1, R + 1);
        return adjacent;
    }

    /// <summary>The edges to the six adjacent vertices, in their order.</summary>
    public InlineArray6<TriEdge> GetProtrudes()
    {
        InlineArray6<TriEdge> edges = default;
        edges[0] = new TriEdge(Q, R, TriDirections.W);
        edges[1] = new TriEdge(Q, R, TriDirections.N);
        edges[2] = new TriEdge(Q, R - 1, TriDirections.E);
        edges[3] = new TriEdge(Q, R - 1, TriDirections.W);
        edges[4] = new TriEdge(Q - 1, R, TriDirections.N);
        edges[5] = new TriEdge(Q - 1, R, TriDirections.E);
        return edges;
    }

    /// <summary>The six triangles around it. Around the centre of a hex these are its sectors 0 to 5.</summary>
    public InlineArray6<TriTile> GetTouches()
    {
        InlineArray6<TriTile> triangles = default;
        triangles[0] = new TriTile(Q, R + 1, TriOrientations.Left);
        triangles[1] = new TriTile(Q + 1, R + 1, TriOrientations.Right);
        triangles[2] = new TriTile(Q + 1, R, TriOrientations.Left);
        triangles[3] = new TriTile(Q + 1, R, TriOrientations.Right);
        triangles[4] = new TriTile(Q, R, TriOrientations.Left);
        triangles[5] = new TriTile(Q, R + 1, TriOrientations.Right);
        return triangles;
    }
}
