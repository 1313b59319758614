/*
 * Follows the state of one cell from Init until destruction: each state it receives sets the
 * height of the models and starts or stops their hops, and gathering also plays their collecting
 * effect. The models are looked up among the children on every call, so no list has to be kept in
 * step when items come and go.
 */
using System.Numerics;
using Oskavel.Engine.Scenes;
using R3;

namespace Oskavel.Game.Features.BoardEffects.Views;

/// <summary>Lifts a cell's reward models above the pending tile, where they hop one after another.</summary>
public sealed class BoardEffectsRewardsUi3d : Component
{
    private const float Lift = 0.85f;

    private ItemsConfig _config = null!;
    private IDisposable? _following;
    private bool _animationsPlaying;
    private float _restingHeight;

    private List<BoardEffectsItemAnimations> Items => Object.GetAllInChildren<BoardEffectsItemAnimations>();

    public void Init(Hex hex, ItemsConfig config)
    {
        (_config, _restingHeight) = (config, Object.LocalPosition.Y);
        // Comes after the resting height is stored, because the handler reads it.
        _following = hex.State.Subscribe(OnHexStateChanged);
    }

    public void StartAnimations()
    {
        if (_animationsPlaying)
            return;

        _animationsPlaying = true;
        // With the default delay of 0.3, the third model has index 2 and starts after 0.6 seconds.
        foreach ((int index, BoardEffectsItemAnimations item) in Items.Index())
            item.StartAnimations(index * _config.Ui3dAnimationsDelay);
    }

    public void StopAnimations()
    {
        if (!_animationsPlaying)
            return;

        _animationsPlaying = false;
        Items.ForEach(static item => item.StopAnimations());
    }

    public void PlayGatherEffectFx() => Items.ForEach(static item => item.PlayCollectingFx());

    protected override void OnDestroy() => _following?.Dispose();

    private void OnHexStateChanged(Hex.States state)
    {
        Object.LocalPosition = new Vector3(0, state == Hex.States.Normal ? _restingHeight : Lift, 0);
        if (state == Hex.States.Collecting)
            StartAnimations();
        else
            StopAnimations();
        if (state == Hex.States.GatheringEffects)
            PlayGatherEffectFx();
    }
}
