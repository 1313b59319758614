using Newtonsoft.Json;

namespace Oskavel.Game.Board.Geometry;

public enum TriDirections
{
    E = 0,
    N = 1,
    W = 2,
}

/// <summary>An edge of the triangle grid. N edges stand upright, W edges rise and E edges fall to the east.</summary>
[JsonObject(MemberSerialization.OptIn)]
public readonly record struct TriEdge(
    [property: JsonProperty] int Q, [property: JsonProperty] int R, TriDirections Direction)
{
    public override string ToString() => $"[{Q},{R},{Direction}]";

    /// <summary>The triangles on both sides of it.</summary>
    public (TriTile Left, TriTile Right) GetJoins()
    {
        TriTile left = Direction switch
        {
            TriDirections.W => new TriTile(Q, R + 1, -Q - R),
            TriDirections.N => new TriTile(Q + 1, R, -Q - R),
            _ => new TriTile(Q + 1, R + 1, -Q - R - 1),
        };
        return (left, new TriTile(Q + 1, R + 1, -Q - R));
    }

    public GridTriEdge GetEndpoints() => Direction switch
    {
        TriDirections.W => new GridTriEdge(new TriVertex(Q, R), new TriVertex(Q, R + 1)),
        TriDirections.N => new GridTriEdge(new TriVertex(Q, R), new TriVertex(Q + 1, R)),
        _ => new GridTriEdge(new TriVertex(Q, R + 1), new TriVertex(Q + 1, R)),
    };
}
