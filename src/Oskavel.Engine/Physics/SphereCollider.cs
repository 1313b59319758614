/*
 * Intersects rays with a sphere and finds its nearest point; the static helpers also serve the
 * capsule's ends and side.
 */
using System.Numerics;

namespace Oskavel.Engine.Physics;

public sealed class SphereCollider : Collider
{
    public Vector3 Center { get; set; }
    public float Radius { get; set; } = 0.5f;

    protected override bool TryHit(Vector3 origin, Vector3 direction, out float steps) =>
        TryEnter(origin - Center, direction, Radius, out steps);

    protected override Vector3 Nearest(Vector3 point) => Inside(Center, Radius, point);

    /// <summary>
    /// A point inside comes back unchanged, which the capsule relies on to recognise one.
    /// </summary>
    internal static Vector3 Inside(Vector3 center, float radius, Vector3 point)
    {
        Vector3 away = point - center;
        float distance = away.Length();
        return distance <= radius ? point : center + away * (radius / distance);
    }

    /// <summary>Where a ray enters a sphere about 0.</summary>
    internal static bool TryEnter(Vector3 origin, Vector3 direction, float radius, out float steps)
    {
        // The direction may have any length but 0: from z = -2 along (0, 0, 2) with radius 0.5, a
        // = 4, half = -4, c = 3.75 and root = 1, so steps = 0.75. A start inside gives a negative
        // result and no hit.
        float a = direction.LengthSquared();
        float half = Vector3.Dot(origin, direction);
        float c = origin.LengthSquared() - radius * radius;
        float root = half * half - a * c;
        steps = root < 0 ? -1 : (-half - MathF.Sqrt(root)) / a;
        return steps >= 0;
    }
}
