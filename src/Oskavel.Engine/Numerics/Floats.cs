namespace Oskavel.Engine.Numerics;

public static class Floats
{
    /// <summary>Equal but for the last digits, which arithmetic blurs.</summary>
    public static bool Approximately(float a, float b) =>
        MathF.Abs(a - b) < MathF.Max(0.000001f * MathF.Max(MathF.Abs(a), MathF.Abs(b)), 8 * float.Epsilon);
}
