using System.Diagnostics.CodeAnalysis;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Board.Geometry;

namespace Oskavel.Game.Core.Numbers;

/// <summary>A <see cref="Vec2Int"/> as a range, and as a position on the board.</summary>
public static class Vec2IntExt
{
    /// <summary>Both ends belong to the range.</summary>
    public static bool IsInRange(this Vec2Int range, int val) => range.ToVector2Int().IsInRange(val);

    /// <inheritdoc cref="Vector2IntExt.RandomInRange"/>
    public static int RandomValueInRange(this Vec2Int vec, bool inclusiveRange) =>
        vec.ToVector2Int().RandomInRange(inclusiveRange);

    public static Vector2Int ToVector2Int(this Vec2Int vec) => new(vec.X, vec.Y);

    [return: NotNullIfNotNull(nameof(list))]
    public static List<Vector2Int>? Vector2Ints(this IEnumerable<Vec2Int>? list) => list?.Select(ToVector2Int).ToList();

    [return: NotNullIfNotNull(nameof(list))]
    public static List<HexCoord>? ToHexCoords(this IEnumerable<Vec2Int>? list) =>
        list?.Select(position => new HexCoord(position.X, position.Y)).ToList();
}
