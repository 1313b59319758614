/*
 * Keeps the set of moving colliders within a sphere around its object and raises events as that
 * set changes. Each step first drops those that left, then looks for newcomers in the shared
 * collider list. Switching the volume off empties the set without raising Left.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;

namespace Oskavel.Engine.Physics;

/// <summary>
/// A trigger sphere that reports colliders entering and leaving. It detects only those of walking agents and bodies.
/// </summary>
public sealed class SphereVolume : Component
{
    private readonly List<Collider> _inside = [];

    public float Radius { get; set; } = 0.5f;

    /// <summary>The layers that it notices.</summary>
    public ulong Layers { get; set; } = Scenes.Layers.All;

    public event Action<Collider>? Entered, Left;

    protected override void OnEnable() => Runtime.Current.Volumes.Add(this);

    protected override void OnDisable()
    {
        Runtime.Current.Volumes.Remove(this);
        _inside.Clear();
    }

    internal void Step()
    {
        // Backwards, so that a removal does not shift the entries still to be visited.
        for (int i = _inside.Count - 1; i >= 0; i--)
        {
            Collider collider = _inside[i];
            // A collider that was switched off or destroyed also counts as leaving, so handlers of
            // Left may receive a destroyed one.
            if (collider.IsOn && Reaches(collider))
                continue;
            _inside.RemoveAt(i);
            Left?.Invoke(collider);
            // The handler may have switched this volume off, which clears the list under the loop.
            if (!IsOn)
                return;
        }

        List<Collider> all = Runtime.Current.Static<ColliderList>();
        // By index, because a handler may switch colliders on or off, and changing the list would
        // make a foreach throw.
        for (int i = 0; i < all.Count; i++)
        {
            Collider collider = all[i];
            if (collider.Mover is not { } mover || mover == Object || !Reaches(collider) || _inside.Contains(collider))
                continue;
            _inside.Add(collider);
            Entered?.Invoke(collider);
            if (!IsOn)
                return;
        }
    }

    /// <summary>
    /// Only the vertical world scale stretches the radius, so the volume stays a sphere under
    /// uneven scaling.
    /// </summary>
    private bool Reaches(Collider collider) =>
        !collider.IsDestroyed
        && Layers.Has(collider.Object.Layer)
        && collider.DistanceTo(Object.Position) <= Radius * Object.WorldScale.Y;
}
