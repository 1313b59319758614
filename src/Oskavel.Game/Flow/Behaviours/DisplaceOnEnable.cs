using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Flow.Behaviours;

/// <summary>
/// Puts its object at a random offset from its origin each time it is enabled. The origin is the world position at start, and
/// zero before that.
/// </summary>
public sealed class DisplaceOnEnable : Component
{
    private Vector3 _origin;

    public Vector3 Min { get; set; }

    public Vector3 Max { get; set; }

    protected override void OnStart() => _origin = Object.Position;

    protected override void OnEnable() => Object.LocalPosition = _origin + GlobalRandom.Range(Min, Max);
}
