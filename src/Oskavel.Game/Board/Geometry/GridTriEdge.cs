namespace Oskavel.Game.Board.Geometry;

/// <summary>An edge of the triangle grid given by its two ends. Their order counts.</summary>
public readonly record struct GridTriEdge(TriVertex One, TriVertex Two)
{
    public override string ToString() => $"{One}-{Two}";
}
