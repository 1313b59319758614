using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Geometry;
using R3;

namespace Oskavel.Game.Board.Model;

/// <summary>Tiles that stay hidden until the player's land comes near.</summary>
public sealed partial class GameHex
{
    private readonly ReactiveValue<bool> _isVisible = new(true);

    /// <summary>The subscriptions of a hidden tile, which end when it is shown.</summary>
    private readonly CompositeDisposable _whileHidden = new();

    public ReadOnlyReactiveValue<bool> IsVisible => _isVisible;

    /// <summary>How near something must come to show it; 0 when it was never hidden.</summary>
    public int VisibilityDistance { get; private set; }

    public void SetVisibilityDistance(int distance) => VisibilityDistance = distance;

    /// <summary>Shows the tile if something at this distance is near enough.</summary>
    public void UpdateVisibilityByDistance(int distance)
    {
        if (_isVisible.Value || distance > VisibilityDistance)
            return;

        _whileHidden.Clear();
        _isVisible.Value = true;
        Board.NotifyHexBecameVisible(this);
    }

    private void HideUntilNear()
    {
        _isVisible.Value = false;
        _whileHidden.AddTo(_disposables);
        Board.OnHexBecameVisible.Subscribe(BeSeenFrom).AddTo(_whileHidden);
        Board.OnHexStateChanged.Where(hex => hex != this && hex.IsVisible.Value).Subscribe(ComeNear).AddTo(_whileHidden);
        Board.OnGameHexPlacedAsObservable().Subscribe(ComeNear).AddTo(_whileHidden);
        Board.OnAfterGridCreatedAsObservable().Subscribe(_ => LookAround()).AddTo(_whileHidden);
    }

    private void ComeNear(GameHex other) => UpdateVisibilityByDistance(GridPos.AxialDistanceTo(other.GridPos));

    /// <summary>A tile that sleeps itself shows only those right beside it.</summary>
    private void BeSeenFrom(GameHex other)
    {
        if (other != this && (GridPos.AxialDistanceTo(other.GridPos) < 2 || other.HexState.Value == HexStates.Active))
            ComeNear(other);
    }

    private void LookAround()
    {
        foreach ((_, GameHex other) in Board.GameHexes)
        {
            if (_isVisible.Value)
                return;
            if (other.IsVisible.Value)
                BeSeenFrom(other);
        }
    }
}
