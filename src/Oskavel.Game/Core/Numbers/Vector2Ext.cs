using System.Numerics;
using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Core.Numbers;

/// <summary>A vector as a range from X to Y, both ends included, and as a point on the ground.</summary>
public static class Vector2Ext
{
    public static bool IsInRange(this Vector2 range, float val) => range.X <= val && val <= range.Y;

    /// <summary>How far a value has come from X to Y, from 0 to 1. The ends must differ.</summary>
    public static float RangePercent(this Vector2 range, float val) =>
        (MathF.Max(range.X, MathF.Min(val, range.Y)) - range.X) / (range.Y - range.X);

    public static float Lerp(this Vector2 range, float percent) =>
        range.X + (range.Y - range.X) * Math.Clamp(percent, 0f, 1f);

    public static float RandomValueInRange(this Vector2 range) => GlobalRandom.Range(range.X, range.Y);

    /// <summary>The world point of a point on the board's plane.</summary>
    public static Vector3 ConvertToVector3(this Vector2 point) => new(point.X, 0, point.Y);
}
