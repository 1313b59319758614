/*
 * Compares floats with a tolerance of a millionth of the larger magnitude, with a tiny fixed
 * minimum around zero.
 */
namespace Oskavel.Engine.Numerics;

public static class Floats
{
    /// <summary>Equal within floating-point rounding error.</summary>
    public static bool Approximately(float a, float b) =>
        MathF.Abs(a - b) < MathF.Max(0.000001f * MathF.Max(MathF.Abs(a), MathF.Abs(b)), 8 * float.Epsilon);
}
