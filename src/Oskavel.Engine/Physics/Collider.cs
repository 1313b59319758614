using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Walking;

namespace Oskavel.Engine.Physics;

/// <summary>A simple shape that rays hit and volumes notice while it is switched on. It moves, turns and grows with its object.</summary>
public abstract class Collider : Component
{
    private SceneObject? _mover;
    private bool _knowsMover;

    /// <summary>The moving object that it belongs to; null for a static collider.</summary>
    internal SceneObject? Mover
    {
        get
        {
            // Looked up lazily, because the whole object must have been built first.
            if (!_knowsMover)
                _mover = Object.GetInParents<Body>()?.Object ?? Object.GetInParents<WalkingAgent>()?.Object;
            _knowsMover = true;
            return _mover;
        }
    }

    /// <summary>Where a ray first enters the shape, in steps of its direction; both are in the object's own space.</summary>
    protected abstract bool TryHit(Vector3 origin, Vector3 direction, out float steps);

    /// <summary>The point of the shape that is nearest to another, in the object's own space.</summary>
    protected abstract Vector3 Nearest(Vector3 point);

    internal bool TryHit(in Ray ray, out float distance)
    {
        distance = 0;
        return Matrix4x4.Invert(Object.ToWorld, out Matrix4x4 toLocal)
               && TryHit(Vector3.Transform(ray.Origin, toLocal), Vector3.TransformNormal(ray.Direction, toLocal), out distance);
    }

    /// <summary>The distance from a point of the world, 0 inside.</summary>
    internal float DistanceTo(Vector3 point) => Vector3.Distance(Object.ToWorldPoint(Nearest(Object.ToLocalPoint(point))), point);

    protected override void OnEnable()
    {
        _knowsMover = false;
        Runtime.Current.Static<ColliderList>().Add(this);
    }

    protected override void OnDisable() => Runtime.Current.Static<ColliderList>().Remove(this);
}
