using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core.Pools;

namespace Oskavel.Game.Features.Production;

/// <summary>Shows a production building at work, or at rest while its tile sleeps.</summary>
public sealed class ProductionVisual : Component
{
    private IDisposable? _subscription;
    private CoverStates _lastCoverState;

    /// <summary>Null means the one above this object.</summary>
    public Cover? Cover { get; set; }

    public required SceneObject ActiveState { get; init; }
    public required SceneObject InactiveState { get; init; }

    /// <summary>Played under <see cref="FxRoot"/> when the building begins to work.</summary>
    public ITemplate<PoolableFx>? OnActivateFx { get; init; }

    public SceneObject? FxRoot { get; init; }

    protected override void OnWake()
    {
        Cover ??= Object.GetInParents<Cover>(includeInactive: true);
        _subscription = Cover?.CoverState.Subscribe(Show);
    }

    protected override void OnDestroy() => _subscription?.Dispose();

    private void Show(CoverStates state)
    {
        if (state is not (CoverStates.Default or CoverStates.Disabled))
            return;

        ActiveState.SetActive(state == CoverStates.Default);
        InactiveState.SetActive(state == CoverStates.Disabled);
        if (_lastCoverState == CoverStates.Disabled && state == CoverStates.Default && OnActivateFx != null && FxRoot != null)
            Pool.Instance.CreateObject(OnActivateFx, FxRoot)?.Object.LocalScale = Vector3.One;
        _lastCoverState = state;
    }
}
