using System.Numerics;
using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Core.Numbers;

public static partial class MathExt
{
    /// <summary>The angle from one vector to another in degrees, positive when it turns anticlockwise.</summary>
    public static float AngleBetweenVector2(Vector2 vec1, Vector2 vec2)
    {
        float angle = Angle(Vector2.Dot(vec1, vec2), vec1.LengthSquared() * vec2.LengthSquared());
        return vec1.X * vec2.Y - vec1.Y * vec2.X < 0 ? -angle : angle;
    }

    /// <summary>The angle between two vectors in degrees, negative when they turn the other way about n.</summary>
    public static float SignedAngleBetween(Vector3 a, Vector3 b, Vector3 n)
    {
        float angle = Angle(Vector3.Dot(a, b), a.LengthSquared() * b.LengthSquared());
        return Vector3.Dot(n, Vector3.Cross(a, b)) < 0 ? -angle : angle;
    }

    /// <summary>The signed angle plus half a turn, in [0, 360).</summary>
    public static float FullAngleBetween(Vector3 a, Vector3 b, Vector3 n) => (SignedAngleBetween(a, b, n) + 180f) % 360f;

    /// <summary>Whether a vector lies clockwise of another, seen from above.</summary>
    public static bool IsVectorOnTheRight(Vector3 origin, Vector3 vector) => origin.Z * vector.X - origin.X * vector.Z > 0;

    /// <summary>The point turned about an origin by Euler angles in degrees.</summary>
    public static Vector3 RotatePointAroundOrigin(Vector3 point, Vector3 angles, Vector3 origin) =>
        origin + Vector3.Transform(point - origin, Rotations.Euler(angles));

    private static float Angle(float dot, float squaredLengths)
    {
        float lengths = MathF.Sqrt(squaredLengths);
        return lengths < 1e-15f ? 0 : MathF.Acos(Math.Clamp(dot / lengths, -1f, 1f)) * Rotations.RadiansToDegrees;
    }
}
