using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Board.Geometry;

public static class HexCoordExt
{
    public static HexCoord ToHexCoord(this Vector2Int pair) => new(pair.X, pair.Y);

    public static HexCoord ToHexCoord(this Vec2Int pair) => new(pair.X, pair.Y);

    public static Vec2Int ToVec2Int(this HexCoord hex) => new(hex.Q, hex.R);

    public static Vector2Int ToVector2Int(this HexCoord hex) => new(hex.Q, hex.R);

    public static CubeCoord ToCubeCoord(this HexCoord hex) => new(hex.Q, hex.R, hex.Z);

    public static List<HexCoord> ToHexCoords(this IEnumerable<Vector2Int> pairs) => [.. pairs.Select(ToHexCoord)];

    public static int AxialDistanceTo(this HexCoord from, HexCoord to) => HexCoord.Distance(from, to);

    /// <summary>The hex below or above a point of the world, whatever its height.</summary>
    public static HexCoord GridPosFromWorld(Vector3 worldPoint) => HexCoord.AtPosition(new Vector2(worldPoint.X, worldPoint.Z));

    /// <summary>The mean of their middles, in the world; the origin if there are none.</summary>
    public static Vector3 MiddleOf(IReadOnlyCollection<HexCoord> hexes) =>
        hexes.Aggregate(Vector3.Zero, static (sum, hex) => sum + hex.WorldPosition()) / Math.Max(1, hexes.Count);

    /// <summary>The hexes on the straight line between two, with both ends.</summary>
    public static List<HexCoord> Line(HexCoord from, HexCoord to)
    {
        // A line along an edge of the grid must always choose the same side of it.
        var nudge = new Vector2(0.000001f);
        Vector2 start = (Vector2)from + nudge;
        Vector2 end = (Vector2)to + nudge;
        int steps = HexCoord.Distance(from, to);
        float part = 1f / Math.Max(steps, 1);

        var line = new List<HexCoord>(steps + 1);
        for (int i = 0; i <= steps; i++)
            line.Add(HexCoord.FromQRVector(start + (end - start) * Math.Min(part * i, 1f)));
        return line;
    }
}
