using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;

namespace Oskavel.Engine.Ui;

public partial class UiNode
{
    /// <summary>The corners in the world: bottom left, top left, top right, bottom right.</summary>
    public void GetWorldCorners(Span<Vector3> corners)
    {
        Matrix4x4 toWorld = ToWorld;
        Rect rect = Rect;
        corners[0] = Vector3.Transform(new Vector3(rect.X, rect.Y, 0), toWorld);
        corners[1] = Vector3.Transform(new Vector3(rect.X, rect.YMax, 0), toWorld);
        corners[2] = Vector3.Transform(new Vector3(rect.XMax, rect.YMax, 0), toWorld);
        corners[3] = Vector3.Transform(new Vector3(rect.XMax, rect.Y, 0), toWorld);
    }

    /// <summary>Another node's rectangle in this one's space, whatever its parent.</summary>
    public Rect RectOf(UiNode other)
    {
        // Composing local matrices upwards also works while this node has scale 0, as a window that is about to open does.
        Matrix4x4 way = Matrix4x4.Identity;
        SceneObject? at = other;
        for (; at != null && at != this; at = at.Parent)
            way *= at.ToParent;
        if (at == null)
            way = Matrix4x4.Invert(ToWorld, out Matrix4x4 toLocal) ? way * toLocal : default;
        return other.Rect.Transform(way);
    }

    /// <summary>Where a ray meets the node's plane, in its own space; false when it runs along it or away from it.</summary>
    public bool TryHit(in Ray ray, out Vector2 point)
    {
        Matrix4x4 toWorld = ToWorld;
        var right = new Vector3(toWorld.M11, toWorld.M12, toWorld.M13);
        var up = new Vector3(toWorld.M21, toWorld.M22, toWorld.M23);
        Vector3 normal = Vector3.Cross(right, up);
        float distance = Vector3.Dot(toWorld.Translation - ray.Origin, normal) / Vector3.Dot(ray.Direction, normal);
        Vector3 hit = ray.At(distance) - toWorld.Translation;

        // The axes are askew below a parent that is turned and stretched, so both are solved for at once.
        float xx = right.LengthSquared(), xy = Vector3.Dot(right, up), yy = up.LengthSquared();
        float x = Vector3.Dot(hit, right), y = Vector3.Dot(hit, up), area = xx * yy - xy * xy;
        point = new Vector2(yy * x - xy * y, xx * y - xy * x) / area;
        // Transforming through world space adds rounding error; rounding removes it, so that hits on an edge are exact.
        point = new Vector2(MathF.Round(point.X, 3), MathF.Round(point.Y, 3));
        return distance >= 0 && float.IsFinite(point.X) && float.IsFinite(point.Y);
    }
}
