using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Ui;

namespace Oskavel.Game.Core.Numbers;

public static partial class MathExt
{
    /// <summary>The world point at a share of a node's width and height, kept inside the node.</summary>
    public static Vector3 GetWorldPosFromViewportPos(UiNode rect, Vector2 vpPos) =>
        GetWorldPosFromViewportPosUnclamped(rect, Vector2.Clamp(vpPos, Vector2.Zero, Vector2.One));

    public static Vector3 GetWorldPosFromViewportPosUnclamped(UiNode rect, Vector2 vpPos)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.GetWorldCorners(corners);
        Vector3 bottomLeft = corners[0], topLeft = corners[1], topRight = corners[2];
        return new Vector3(
            topLeft.X + vpPos.X * (topRight.X - topLeft.X),
            bottomLeft.Y + vpPos.Y * (topLeft.Y - bottomLeft.Y),
            rect.Position.Z);
    }

    /// <summary>The middle of the triangle edge that lies nearest to a point; false when there is no edge at all.</summary>
    public static bool GetClosestMeshEdgeCenterPos(out Vector3 resultPos, Vector3 pojPos, params ReadOnlySpan<MeshRenderer> holders)
    {
        resultPos = Vector3.Zero;
        float closest = float.MaxValue;
        foreach (MeshRenderer holder in holders)
        {
            if (holder.Mesh is not { Indices.Length: > 0 } mesh)
                continue;

            Matrix4x4 toWorld = holder.Object.ToWorld;
            Vector3 start = mesh.Positions[mesh.Indices[^1]];
            foreach (int index in mesh.Indices)
            {
                Vector3 end = mesh.Positions[index];
                Vector3 center = Vector3.Transform((start + end) / 2, toWorld);
                float distance = Vector3.Distance(center, pojPos);
                if (distance < closest)
                    (closest, resultPos) = (distance, center);
                start = end;
            }
        }

        return closest < float.MaxValue;
    }
}
