using Oskavel.Engine.Scenes;
using Oskavel.Game.Art.Creatures;

namespace Oskavel.Game.Features.Creatures.Behaviours;

/// <summary>Tells the animator of a wandering creature when it stands.</summary>
internal sealed class NavMeshLifeMovingStateToAnimator(NavMeshLife life, CreatureAnimator animator) : Component
{
    private IDisposable? _subscription;

    protected override void OnEnable() => _subscription = life.MovingState.Subscribe(state => animator.MovingState = state);

    protected override void OnDisable() => _subscription?.Dispose();
}
