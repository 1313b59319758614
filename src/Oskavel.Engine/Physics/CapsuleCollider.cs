/*
 * Treats the shape as a vertical core segment thickened by the radius. A ray hits at its earliest
 * entry into the side or an end sphere; the nearest point comes from clamping to the core, then to
 * a sphere around that place.
 */
using System.Numerics;

namespace Oskavel.Engine.Physics;

/// <summary>An upright cylinder with round ends.</summary>
public sealed class CapsuleCollider : Collider
{
    public Vector3 Center { get; set; }
    public float Radius { get; set; } = 0.25f;

    /// <summary>From end to end, the round ends included.</summary>
    public float Height { get; set; } = 1f;

    /// <summary>
    /// 0.25 by default; 0 once the height is at most twice the radius, which leaves a sphere.
    /// </summary>
    private float HalfCore => Math.Max(0, Height / 2 - Radius);

    protected override bool TryHit(Vector3 origin, Vector3 direction, out float steps)
    {
        Vector3 from = origin - Center;
        var core = new Vector3(0, HalfCore, 0);
        steps = float.PositiveInfinity;
        // Nearest returns a point unchanged only if it is inside. Without this test, a ray
        // starting in the middle could still enter an end sphere and count as a hit.
        if (Nearest(origin) == origin)
            return false;

        // The side is a circle seen from above, as far as the core reaches.
        var flat = new Vector3(1, 0, 1);
        // A vertical ray has no flat direction, so the division gives NaN and the test fails: only
        // the ends can stop it.
        if (SphereCollider.TryEnter(from * flat, direction * flat, Radius, out float side)
            && MathF.Abs(from.Y + direction.Y * side) <= core.Y)
            steps = side;
        if (SphereCollider.TryEnter(from - core, direction, Radius, out float top))
            steps = Math.Min(steps, top);
        if (SphereCollider.TryEnter(from + core, direction, Radius, out float bottom))
            steps = Math.Min(steps, bottom);
        return float.IsFinite(steps);
    }

    protected override Vector3 Nearest(Vector3 point)
    {
        float height = Math.Clamp(point.Y - Center.Y, -HalfCore, HalfCore);
        return SphereCollider.Inside(Center + new Vector3(0, height, 0), Radius, point);
    }
}
