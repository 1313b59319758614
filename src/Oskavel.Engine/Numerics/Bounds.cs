/*
 * Grows axis-aligned boxes by component-wise minimum and maximum, starting from Empty, whose
 * inverted infinities give way to the first point. Mesh folds its vertex positions this way.
 */
using System.Numerics;

namespace Oskavel.Engine.Numerics;

/// <summary>An axis-aligned bounding box.</summary>
public readonly record struct Bounds(Vector3 Min, Vector3 Max)
{
    /// <summary>Holds nothing; the first point that is added makes it a box.</summary>
    public static readonly Bounds Empty = new(new Vector3(float.PositiveInfinity), new Vector3(float.NegativeInfinity));

    public bool IsEmpty => Min.X > Max.X;
    public Vector3 Center => (Min + Max) / 2;
    public Vector3 Size => IsEmpty ? Vector3.Zero : Max - Min;

    public Bounds Include(Vector3 point) => new(Vector3.Min(Min, point), Vector3.Max(Max, point));
    public Bounds Include(Bounds other) => new(Vector3.Min(Min, other.Min), Vector3.Max(Max, other.Max));

    public bool Contains(Vector3 point) =>
        point.X >= Min.X && point.Y >= Min.Y && point.Z >= Min.Z &&
        point.X <= Max.X && point.Y <= Max.Y && point.Z <= Max.Z;

    /// <summary>The axis-aligned box around this box after the transformation.</summary>
    public Bounds Transform(in Matrix4x4 matrix)
    {
        // Opposite infinities would make the centre NaN.
        if (IsEmpty)
            return this;

        Vector3 center = Vector3.Transform(Center, matrix);
        Vector3 half = Size / 2;
        // Each matrix row is the image of one axis, and absolute values add up the farthest
        // corner. Half sizes (1, 1, 0) turned 45 degrees about Z reach 0.707 + 0.707 = 1.414 in X
        // and Y.
        Vector3 reach = Vector3.Abs(new Vector3(matrix.M11, matrix.M12, matrix.M13)) * half.X
                        + Vector3.Abs(new Vector3(matrix.M21, matrix.M22, matrix.M23)) * half.Y
                        + Vector3.Abs(new Vector3(matrix.M31, matrix.M32, matrix.M33)) * half.Z;
        return new Bounds(center - reach, center + reach);
    }
}
