namespace Oskavel.Game.Core.Numbers;

public static class MathGeometry
{
    /// <summary>The radius of the circle around an equilateral triangle of side a.</summary>
    public static float GetCircleOuterRadius(float a) => a / 1.7320508f;
}
