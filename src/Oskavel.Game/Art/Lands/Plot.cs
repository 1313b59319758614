using System.Numerics;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Art.Lands;

/// <summary>The part of a tile that lies at the sides of a pattern.</summary>
internal sealed class Plot
{
    private readonly byte _pattern;
    private readonly List<Vector2> _borders = [];

    public Plot(byte pattern)
    {
        _pattern = pattern;
        for (int side = 0; side < 6; side++)
        {
            if (Has(side) != Has(side + 1))
                _borders.Add(HexCoord.CornerVector(side));
            if (Has(side) && (!Has(side - 1) || (pattern == HexExt.FullPattern && side == 0)))
                Runs.Add((side, RunFrom(side)));
        }
    }

    /// <summary>Neighbouring sides: the first one and their number.</summary>
    public List<(int First, int Count)> Runs { get; } = [];

    public int SideCount => BitOperations.PopCount(_pattern);

    public bool Contains(Vector2 point)
    {
        float angle = MathF.Atan2(point.Y, point.X) / HexCoord.Sextant;
        return Has((int)MathF.Round(angle)) && ToRim(point) > 0;
    }

    /// <summary>The distance to the nearest side of the tile.</summary>
    public static float ToRim(Vector2 point)
    {
        float nearest = float.PositiveInfinity;
        for (int side = 0; side < 6; side++)
            nearest = MathF.Min(nearest, TileEdge.ToSide - Vector2.Dot(point, HexCoord.GetSectorDirection(side)));
        return nearest;
    }

    /// <summary>The distance to the nearest other cover on the tile; infinite when this one covers the whole tile.</summary>
    public float ToBorder(Vector2 point)
    {
        float nearest = float.PositiveInfinity;
        foreach (Vector2 corner in _borders)
            nearest = MathF.Min(nearest, Vector2.Distance(point, corner * Math.Clamp(Vector2.Dot(point, corner), 0, 1)));
        return nearest;
    }

    /// <summary>The middle of neighbouring sides.</summary>
    public static Vector2 MiddleOf(int first, int count)
    {
        (float sin, float cos) = MathF.SinCos((first + (count - 1) / 2f) * HexCoord.Sextant);
        return new Vector2(cos, sin) * 0.58f * (6 - count) / 5;
    }

    private bool Has(int side) => MathExt.IsBitSet(_pattern, MathExt.NormalizeCycledIndex(side, 6));

    private int RunFrom(int side)
    {
        int count = 1;
        while (count < 6 && Has(side + count))
            count++;
        return count;
    }
}
