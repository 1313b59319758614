using Oskavel.Engine.Physics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;

namespace Oskavel.Game.Features.NavMeshQuests;

/// <summary>The part of a target's tile that notices an actor, through the <see cref="SphereVolume"/> on its object.</summary>
public sealed class NavMeshQuestTarget : Component
{
    private readonly ReactiveValue<bool> _completed = new();

    /// <summary>Turns true when an actor first comes near.</summary>
    public ReadOnlyReactiveValue<bool> Completed => _completed;

    protected override void OnWake() =>
        Require<SphereVolume>().Entered += collider => _completed.Value |= collider.Get<NavMeshQuestActor>() != null;
}
