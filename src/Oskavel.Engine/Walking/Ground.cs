using System.Numerics;

namespace Oskavel.Engine.Walking;

/// <summary>Arithmetic on the ground plane: x to the right, z away. Faces run clockwise, seen from above.</summary>
internal static class Ground
{
    public static Vector2 Flat(this Vector3 point) => new(point.X, point.Z);

    /// <summary>Above 0 where the point lies to the right of the way from a to b.</summary>
    public static float RightOf(Vector2 a, Vector2 b, Vector2 point) =>
        (b.Y - a.Y) * (point.X - a.X) - (b.X - a.X) * (point.Y - a.Y);

    /// <summary>The part of the way from a to b that comes nearest to a point, from 0 to 1.</summary>
    public static float NearestPart(Vector2 a, Vector2 b, Vector2 point)
    {
        Vector2 way = b - a;
        float length = way.LengthSquared();
        return length <= 0 ? 0 : Math.Clamp(Vector2.Dot(point - a, way) / length, 0, 1);
    }

    /// <summary>The point of a face that is nearest on the plane, with the height that the face has there.</summary>
    public static Vector3 NearestOnFace(Vector3 a, Vector3 b, Vector3 c, Vector2 point)
    {
        Vector2 p = a.Flat(), q = b.Flat(), r = c.Flat();
        float beyondC = RightOf(p, q, point), beyondA = RightOf(q, r, point), beyondB = RightOf(r, p, point);
        if (beyondA >= 0 && beyondB >= 0 && beyondC >= 0)
        {
            float area = beyondA + beyondB + beyondC;
            float height = area <= 0 ? a.Y : (a.Y * beyondA + b.Y * beyondB + c.Y * beyondC) / area;
            return new Vector3(point.X, height, point.Y);
        }

        Vector3 best = Vector3.Lerp(a, b, NearestPart(p, q, point));
        Choose(Vector3.Lerp(b, c, NearestPart(q, r, point)));
        Choose(Vector3.Lerp(c, a, NearestPart(r, p, point)));
        return best;

        void Choose(Vector3 other)
        {
            if (Vector2.DistanceSquared(other.Flat(), point) < Vector2.DistanceSquared(best.Flat(), point))
                best = other;
        }
    }
}
