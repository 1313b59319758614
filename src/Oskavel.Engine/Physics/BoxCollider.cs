/*
 * Intersects a ray with a box in the object's own space by narrowing the span of steps that lies
 * between each pair of opposite faces.
 */
using System.Numerics;

namespace Oskavel.Engine.Physics;

public sealed class BoxCollider : Collider
{
    public Vector3 Center { get; set; }
    public Vector3 Size { get; set; } = Vector3.One;

    protected override bool TryHit(Vector3 origin, Vector3 direction, out float steps)
    {
        steps = float.NegativeInfinity;
        float exit = float.PositiveInfinity;
        for (int axis = 0; axis < 3; axis++)
        {
            float place = origin[axis] - Center[axis], half = Size[axis] / 2;
            if (direction[axis] == 0)
            {
                // The ray runs parallel to these faces, and dividing by 0 could give NaN: it
                // either misses or this axis sets no limit.
                if (MathF.Abs(place) > half)
                    return false;
                continue;
            }

            float one = (-half - place) / direction[axis], other = (half - place) / direction[axis];
            steps = Math.Max(steps, Math.Min(one, other));
            exit = Math.Min(exit, Math.Max(one, other));
        }

        // From z = -2 along +z, a unit box gives entry 1.5 and exit 2.5. A start inside gives a
        // negative entry, so no hit.
        return steps >= 0 && steps <= exit;
    }

    protected override Vector3 Nearest(Vector3 point) => Vector3.Clamp(point, Center - Size / 2, Center + Size / 2);
}
