/*
 * Tests a ray against each triangle in turn and keeps the nearest hit, so the cost grows with the
 * triangle count. Distances use only the mesh's bounds, so a volume may notice the object where a
 * ray finds no surface.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;

namespace Oskavel.Engine.Physics;

/// <summary>A mesh, hit from either side. Volumes take it for the box around it.</summary>
public sealed class MeshCollider : Collider
{
    /// <summary>Null for what the object's renderer shows.</summary>
    public Mesh? Mesh { get; set; }

    private Mesh? Shape => Mesh ?? Get<MeshRenderer>()?.Mesh;

    protected override bool TryHit(Vector3 origin, Vector3 direction, out float steps)
    {
        steps = float.PositiveInfinity;
        if (Shape is not { } mesh)
            return false;

        for (int i = 0; i + 2 < mesh.Indices.Length; i += 3)
        {
            if (TryHitFace(
                    origin, direction,
                    mesh.Positions[mesh.Indices[i]], mesh.Positions[mesh.Indices[i + 1]], mesh.Positions[mesh.Indices[i + 2]],
                    out float found))
                steps = Math.Min(steps, found);
        }

        return float.IsFinite(steps);
    }

    /// <summary>
    /// Infinity keeps a missing or empty mesh out of a volume's reach: the distance becomes
    /// infinite or NaN, and neither is within a finite radius.
    /// </summary>
    protected override Vector3 Nearest(Vector3 point) =>
        Shape is { Positions.Length: > 0 } mesh
            ? Vector3.Clamp(point, mesh.Bounds.Min, mesh.Bounds.Max)
            : new Vector3(float.PositiveInfinity);

    /// <summary>
    /// The Möller-Trumbore test: u and v are the weights of the edges to b and c, and the hit lies
    /// in the face when neither is negative and their sum is at most 1.
    /// </summary>
    private static bool TryHitFace(Vector3 origin, Vector3 direction, Vector3 a, Vector3 b, Vector3 c, out float steps)
    {
        steps = 0;
        Vector3 toB = b - a, toC = c - a;
        Vector3 across = Vector3.Cross(direction, toC);
        float volume = Vector3.Dot(toB, across);
        // Zero when the ray is parallel to the face or the face has no area. The sign is not
        // tested, which lets either side be hit.
        if (volume == 0)
            return false;

        Vector3 from = origin - a;
        float u = Vector3.Dot(from, across) / volume;
        Vector3 along = Vector3.Cross(from, toB);
        float v = Vector3.Dot(direction, along) / volume;
        steps = Vector3.Dot(toC, along) / volume;
        return u >= 0 && v >= 0 && u + v <= 1 && steps >= 0;
    }
}
