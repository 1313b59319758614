namespace Oskavel.Engine.Numerics;

/// <summary>A pair of whole numbers: a cell, a pixel, a range.</summary>
public readonly record struct Vector2Int(int X, int Y)
{
    public override string ToString() => $"({X}, {Y})";
}
