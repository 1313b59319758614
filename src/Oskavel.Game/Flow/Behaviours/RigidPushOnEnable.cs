using Oskavel.Engine.Numerics;
using Oskavel.Engine.Physics;
using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Flow.Behaviours;

/// <summary>Pushes and spins the body of its object in random directions each time it is enabled.</summary>
public sealed class RigidPushOnEnable : Component
{
    private Body? _body;

    public float PushForce { get; set; } = 1;

    public float TorqForce { get; set; } = 1;

    protected override void OnWake() => _body = Get<Body>();

    protected override void OnEnable() => _body?.Push(GlobalRandom.Direction() * PushForce, GlobalRandom.Direction() * TorqForce);
}
