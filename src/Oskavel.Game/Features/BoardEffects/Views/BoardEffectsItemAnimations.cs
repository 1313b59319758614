/*
 * Plays a delayed hop and, on request, spawns sparks. The running sequence is kept so that
 * StopAnimations, which also runs on disabling, can end it.
 */
using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Game.Core.Pools;

namespace Oskavel.Game.Features.BoardEffects.Views;

/// <summary>The hop of one reward model, and its sparks when it is collected.</summary>
public sealed class BoardEffectsItemAnimations : Component
{
    private Tween? _sequence;

    public required AuthoredTween BounceAnimation { get; init; }

    public ITemplate<PoolableFx>? CollectFx { get; init; }

    public void StartAnimations(float delay) => _sequence = new Sequence().AppendPause(delay).Append(BounceAnimation.Play).TiedTo(this);

    public void StopAnimations()
    {
        // Killed before the rewind, so that the sequence can't move the model again afterwards.
        _sequence?.Kill();
        BounceAnimation.Rewind();
    }

    public void PlayCollectingFx()
    {
        // The sparks are placed under the pool's object, so they don't depend on this one.
        if (CollectFx != null)
            Pool.Instance.CreateObject(CollectFx, Pool.Instance.Object, Object.Position, Quaternion.Identity);
    }

    protected override void OnDisable() => StopAnimations();
}
