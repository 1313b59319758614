using System.Numerics;

namespace Oskavel.Engine.Numerics;

/// <summary>
/// Rotations in degrees. x points right, y up, z away from the viewer, so a turn anticlockwise seen from above is
/// negative about y. Euler angles turn about z, then x, then y.
/// </summary>
public static class Rotations
{
    public const float DegreesToRadians = MathF.PI / 180f;
    public const float RadiansToDegrees = 180f / MathF.PI;

    public static Quaternion Euler(float x, float y, float z) =>
        Quaternion.CreateFromYawPitchRoll(y * DegreesToRadians, x * DegreesToRadians, z * DegreesToRadians);

    public static Quaternion Euler(Vector3 degrees) => Euler(degrees.X, degrees.Y, degrees.Z);

    public static Quaternion AboutY(float degrees) => Euler(0, degrees, 0);

    /// <summary>The Euler angles of a rotation, each in [0, 360).</summary>
    public static Vector3 ToEuler(this Quaternion q)
    {
        float sinPitch = Math.Clamp(2 * (q.W * q.X - q.Y * q.Z), -1f, 1f);
        float x = MathF.Asin(sinPitch);
        float y, z;
        if (MathF.Abs(sinPitch) > 0.99999f)
        {
            // Looking straight up or down, yaw and roll turn about one axis: give it all to the yaw.
            y = MathF.Atan2(-2 * (q.X * q.Z - q.W * q.Y), 1 - 2 * (q.Y * q.Y + q.Z * q.Z));
            z = 0;
        }
        else
        {
            y = MathF.Atan2(2 * (q.X * q.Z + q.W * q.Y), 1 - 2 * (q.X * q.X + q.Y * q.Y));
            z = MathF.Atan2(2 * (q.X * q.Y + q.W * q.Z), 1 - 2 * (q.X * q.X + q.Z * q.Z));
        }

        return new Vector3(Positive(x), Positive(y), Positive(z));

        static float Positive(float radians)
        {
            float degrees = radians * RadiansToDegrees;
            return degrees < 0 ? degrees + 360f : degrees;
        }
    }

    /// <summary>The rotation that looks along a direction; the identity for a zero direction.</summary>
    public static Quaternion LookAlong(Vector3 direction, Vector3? up = null)
    {
        if (direction.LengthSquared() < 1e-12f)
            return Quaternion.Identity;

        Vector3 forward = Vector3.Normalize(direction);
        Vector3 right = Vector3.Cross(up ?? Vector3.UnitY, forward);
        if (right.LengthSquared() < 1e-10f)
            right = Vector3.Cross(MathF.Abs(forward.Y) > 0.9f ? -Vector3.UnitZ * MathF.Sign(forward.Y) : Vector3.UnitY, forward);
        right = Vector3.Normalize(right);
        Vector3 above = Vector3.Cross(forward, right);
        return Quaternion.CreateFromRotationMatrix(new Matrix4x4(
            right.X, right.Y, right.Z, 0,
            above.X, above.Y, above.Z, 0,
            forward.X, forward.Y, forward.Z, 0,
            0, 0, 0, 1));
    }

    /// <summary>The shortest way from one angle to another, in [-180, 180].</summary>
    public static float DeltaAngle(float from, float to)
    {
        float delta = (to - from) % 360f;
        return delta > 180f ? delta - 360f : delta < -180f ? delta + 360f : delta;
    }

    /// <summary>The unit vector towards a point; zero when the point is too near to tell.</summary>
    public static Vector3 DirectionTo(this Vector3 from, Vector3 to) => Vector3.Distance(from, to) < 1e-5f ? Vector3.Zero : Vector3.Normalize(to - from);

    /// <summary>Turns a unit vector a part of the way to another, at an even rate. Opposite ones turn about the vertical.</summary>
    public static Vector3 Slerp(Vector3 from, Vector3 to, float part)
    {
        Vector3 axis = Vector3.Cross(from, to);
        float angle = MathF.Atan2(axis.Length(), Vector3.Dot(from, to));
        axis = axis.LengthSquared() < 1e-10f ? Vector3.Transform(Vector3.UnitY, LookAlong(from)) : Vector3.Normalize(axis);
        return Vector3.Transform(from, Quaternion.CreateFromAxisAngle(axis, angle * part));
    }
}
