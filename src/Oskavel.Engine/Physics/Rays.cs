using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;

namespace Oskavel.Engine.Physics;

public static class Rays
{
    /// <summary>The nearest shape on these layers that a ray enters within its length. One that it starts in does not count.</summary>
    public static bool TryHit(in Ray ray, float length, ulong layers, out RayHit hit)
    {
        hit = default;
        float nearest = length;
        foreach (Collider collider in Runtime.Current.Static<ColliderList>())
        {
            if (collider.IsDestroyed || !layers.Has(collider.Object.Layer) || !collider.TryHit(ray, out float distance) || distance > nearest)
                continue;
            nearest = distance;
            hit = new RayHit(collider, ray.At(distance), distance);
        }

        return hit.Collider != null;
    }
}
