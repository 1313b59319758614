using System.Numerics;

namespace Oskavel.Game.Core.Numbers;

/// <summary>A <see cref="Vec2"/> as a range from X to Y, and as a point.</summary>
public static class Vec2Ext
{
    public static bool IsInRange(this Vec2 vec, float val) => vec.ConvertToVector2().IsInRange(val);

    /// <inheritdoc cref="Vector2Ext.RangePercent"/>
    public static float RangePercent(this Vec2 vec, float val) => vec.ConvertToVector2().RangePercent(val);

    public static float Lerp(this Vec2 vec, float percent) => vec.ConvertToVector2().Lerp(percent);

    public static float RandomValueInRange(this Vec2 vec) => vec.ConvertToVector2().RandomValueInRange();

    public static Vector2 ConvertToVector2(this Vec2 vec) => new(vec.X, vec.Y);

    public static Vector3 ConvertToVector3(this Vec2 vec) => vec.ConvertToVector2().ConvertToVector3();
}
