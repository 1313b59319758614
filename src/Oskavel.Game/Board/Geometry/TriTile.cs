using System.Runtime.CompilerServices;
using Newtonsoft.Json;

namespace Oskavel.Game.Board.Geometry;

public enum TriOrientations
{
    Left = 0,
    Right = 1,
}

/// <summary>
/// A triangle of the grid that splits every hex into six. The sum of its coordinates is 1 when its apex points west
/// (Left), 2 when it points east (Right).
/// </summary>
[JsonObject(MemberSerialization.OptIn)]
public readonly record struct TriTile(
    [property: JsonProperty] int A, [property: JsonProperty] int B, [property: JsonProperty] int C)
{
    public TriTile(int a, int b, TriOrientations orientation)
        : this(a, b, 1 + (int)orientation - a - b)
    {
    }

    public TriOrientations Orientation => A + B + C == 2 ? TriOrientations.Right : TriOrientations.Left;

    public bool Equals(TriTile other) => A == other.A && B == other.B && C == other.C;

    // Two coordinates and the orientation, whose bit is the odd sum, tell the third.
    public override int GetHashCode() => A << 16 ^ B << 1 ^ (A + B + C & 1);

    public override string ToString() => $"<{A},{B},{C}>{Orientation}";

    /// <summary>The triangles across its three edges; neighbour k lies across edge k.</summary>
    public InlineArray3<TriTile> GetNeighbours()
    {
        bool isLeft = Orientation == TriOrientations.Left;
        InlineArray3<TriTile> neighbours = default;
        neighbours[0] = isLeft ? new TriTile(A, B + 1, C) : new TriTile(A, B, C - 1);
        neighbours[1] = isLeft ? new TriTile(A + 1, B, C) : new TriTile(A, B - 1, C);
        neighbours[2] = isLeft ? new TriTile(A, B, C + 1) : new TriTile(A - 1, B, C);
        return neighbours;
    }

    public InlineArray3<TriEdge> GetEdges()
    {
        bool isLeft = Orientation == TriOrientations.Left;
        InlineArray3<TriEdge> edges = default;
        edges[0] = isLeft ? new TriEdge(A - 1, B, TriDirections.N) : new TriEdge(A - 1, B - 1, TriDirections.E);
        edges[1] = isLeft ? new TriEdge(A, B - 1, TriDirections.W) : new TriEdge(A - 1, B - 1, TriDirections.N);
        edges[2] = isLeft ? new TriEdge(A - 1, B - 1, TriDirections.E) : new TriEdge(A - 1, B - 1, TriDirections.W);
        return edges;
    }

    public InlineArray3<TriVertex> GetVertexes()
    {
        bool isLeft = Orientation == TriOrientations.Left;
        InlineArray3<TriVertex> vertexes = default;
        vertexes[0] = isLeft ? new TriVertex(A, B) : new TriVertex(A, B - 1);
        vertexes[1] = new TriVertex(A - 1, B);
        vertexes[2] = isLeft ? new TriVertex(A, B - 1) : new TriVertex(A - 1, B - 1);
        return vertexes;
    }
}
