using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using R3;

namespace Oskavel.Game.Features.Creatures.Behaviours;

/// <summary>A creature that keeps a target of a tile busy while it lives. It is removed when the tile exchanges that cover.</summary>
public abstract class TargetLifeBase : LifeBase
{
    private LifeManager _lifeManager = null!;
    private LifeManagerTarget? _target;
    private IDisposable? _coverSubscription;

    public HexCoord? GridPosition => _target?.GridPosition;

    public virtual void Init(LifeManager manager, LifeManagerTarget target)
    {
        (_lifeManager, _target) = (manager, target);
        _coverSubscription = target.Get<Cover>()?.OnReturnToPoolAsObservable().Subscribe(_ => manager.Kill(this));
    }

    public void StopMove() => Leave(() => _lifeManager.Kill(this));

    protected override void OnReturnToPool()
    {
        _coverSubscription?.Dispose();
        _target?.IsBusy = false;
        _target = null;
        base.OnReturnToPool();
    }
}
