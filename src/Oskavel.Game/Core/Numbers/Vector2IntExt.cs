using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Core.Numbers;

/// <summary>A pair of whole numbers as a range from X to Y.</summary>
public static class Vector2IntExt
{
    public static bool IsInRange(this Vector2Int range, int val) => range.X <= val && val <= range.Y;

    /// <inheritdoc cref="Vector2Ext.RangePercent"/>
    public static float RangePercent(this Vector2Int range, int val) =>
        (float)(Math.Max(range.X, Math.Min(val, range.Y)) - range.X) / (range.Y - range.X);

    /// <summary>A random number from X up to Y, which itself is drawn only when asked for.</summary>
    public static int RandomInRange(this Vector2Int range, bool isMaxValInclusive) =>
        GlobalRandom.Range(range.X, isMaxValInclusive ? range.Y + 1 : range.Y);

    public static Vec2Int ToVec2Int(this Vector2Int vector) => new(vector.X, vector.Y);
}
