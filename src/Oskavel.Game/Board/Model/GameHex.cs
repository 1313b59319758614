using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Features.MysticHexes;
using Oskavel.Game.Flow;
using Oskavel.Game.Flow.Sounds;
using R3;

namespace Oskavel.Game.Board.Model;

/// <summary>
/// A tile on the board, from the moment that the player tries it there until it is gone. What is saved of it is decided here,
/// not in its visual.
/// </summary>
public sealed partial class GameHex : GridHexBase
{
    private readonly ReactiveValue<HexCellMovingStates> _movingState = new();
    private readonly ReactiveValue<HexStates> _hexState = new();
    private readonly ReactiveValue<int> _sextantRotation = new();
    private readonly ReactiveValue<byte> _sectorsHighlight = new();
    private readonly EventStream<float> _onCellRotationUpdated = new();
    private readonly EventStream<Unit> _onRotationTry = new();
    private readonly EventStream<bool> _onAfterPlacedManually = new();
    private readonly EventStream<Unit> _onBeforeDestroy = new();

    public SoundPlacements InactiveToProductionSound { get; init; } = SoundPlacements.INACTIVE_TO_PRODUCTION;
    public SoundPlacements MysticToProductionSound { get; init; } = SoundPlacements.MYSTIC_TO_PRODUCTION;

    public ReadOnlyReactiveValue<HexCellMovingStates> MovingState => _movingState;
    public ReadOnlyReactiveValue<HexStates> HexState => _hexState;

    /// <summary>How far it is turned, anticlockwise and not brought into 0 to 5.</summary>
    public ReadOnlyReactiveValue<int> SextantRotation => _sextantRotation;

    /// <summary>The same in degrees, as it is shown; anticlockwise is negative.</summary>
    public float CellRotation { get; private set; }

    /// <summary>Whether it is registered with the board.</summary>
    public bool IsRegistered { get; set; }

    public Observable<float> OnCellRotationUpdatedAsObservable() => _onCellRotationUpdated;

    /// <summary>Raised on every attempt to turn it, whether it can be turned or not.</summary>
    public Observable<Unit> OnRotationTryAsObservable() => _onRotationTry;

    /// <summary>It has been placed: true when the player did it.</summary>
    public Observable<bool> OnAfterPlacedManuallyAsObservable() => _onAfterPlacedManually;

    /// <summary>Raised before it is destroyed, while all that it owns still works.</summary>
    public Observable<Unit> BeforeDestroyAsObservable() => _onBeforeDestroy;

    public override GridHexTypes GetGriHexType() => GridHexTypes.Game;

    /// <summary>Puts it on the board, ready to be turned.</summary>
    /// <param name="visibilityDistance">Above 0 it stays hidden until something comes that near.</param>
    public void Init(HexCoord hexCoord, GridBehaviour gridBeh, HexStates hexState, int visibilityDistance)
    {
        Init(hexCoord, gridBeh);
        _hexState.Value = hexState;
        SetVisibilityDistance(visibilityDistance);
        if (visibilityDistance > 0)
            HideUntilNear();

        SetHexPlace(HexPlaces.Placing);
        _movingState.Subscribe(moving => SetHexPlace(moving == HexCellMovingStates.Placed ? HexPlaces.Field : HexPlaces.Placing))
            .AddTo(_disposables);
        _hexState.Pairwise().Subscribe(change => SoundActivation(change.Previous, change.Current)).AddTo(_disposables);
        PopIn();
    }

    /// <summary>Turns it to a sextant; by the player's wish only when it isn't frozen.</summary>
    public void SetSextantRotation(int sextantRotation, bool withNotify)
    {
        if (!MayTurn(withNotify))
            return;

        CellRotation = HexExt.SextantRotationToEuler(sextantRotation);
        OriginalHexCoverData?.SextantRotation = sextantRotation;
        HexCoverData?.SextantRotation = sextantRotation;
        _sextantRotation.Value = sextantRotation;
        _onCellRotationUpdated.Raise(CellRotation);
    }

    /// <summary>Turns it to an angle in degrees. The tile itself keeps the turn that it has.</summary>
    public void UpdateCellRotation(float degrees, bool withNotify)
    {
        if (!MayTurn(withNotify))
            return;

        CellRotation = degrees;
        // What lies between two sextants counts as the lesser turn.
        _sextantRotation.Value = (int)MathF.Round(degrees) / -60;
        _onCellRotationUpdated.Raise(degrees);
    }

    /// <summary>Ends the placing.</summary>
    public void Place(bool byUser)
    {
        _movingState.Value = HexCellMovingStates.Placed;
        if (_hexState.Value == HexStates.RotationDisable)
            ChangeState(HexStates.Active);
        _onAfterPlacedManually.Raise(byUser);
        if (_hexState.Value == HexStates.Active)
            WakeNeighbors();
    }

    /// <summary>An active tile wakes those beside it that sleep, and they wake theirs.</summary>
    public void SetHexState(HexStates hexState)
    {
        bool wakes = _hexState.Value == HexStates.Disable && hexState == HexStates.Active;
        ChangeState(hexState);
        if (wakes && _movingState.Value == HexCellMovingStates.Placed) // Otherwise it is counted when it is placed.
            Board.CollectPlacedCellStats(this);
        if (wakes)
            UpdateLevelsAround();
        TellUpdated();
        Board.NotifyHexStateChanged(this);
        if (hexState != HexStates.Active)
            return;

        Board.UpdateBound(GridPos);
        WakeNeighbors();
    }

    /// <summary>The sides of the tile, as bits, whose covers are lit up.</summary>
    public ReadOnlyReactiveValue<byte> GetSectorsHighlight() => _sectorsHighlight;

    public void SetSectorHighlight(int sector, bool isHighlighted) =>
        _sectorsHighlight.Value = (byte)MathExt.SetBit(_sectorsHighlight.Value, sector, isHighlighted);

    /// <summary>Lights up these sides and no others.</summary>
    public void HighlightSectors(byte sectors) => _sectorsHighlight.Value = sectors;

    public void ClearSectorHighLight() => _sectorsHighlight.Value = 0;

    protected override void OnDestroy()
    {
        _onBeforeDestroy.Raise(Unit.Default);
        EndMotions();
        _onCellRotationUpdated.Dispose();
        _movingState.Dispose();
        base.OnDestroy();
        _onBeforeDestroy.Dispose();
        _onAfterPlacedManually.Dispose();
        _onRotationTry.Dispose();
        _hexState.Dispose();
        _sextantRotation.Dispose();
        _sectorsHighlight.Dispose();
        _isVisible.Dispose();
        _neighbors.Dispose();
    }

    private bool MayTurn(bool withNotify)
    {
        if (!withNotify)
            return true;

        _onRotationTry.Raise(Unit.Default);
        return _hexState.Value != HexStates.RotationDisable;
    }

    /// <summary>The tile's data is updated first, because it is saved and drawn from there.</summary>
    private void ChangeState(HexStates hexState)
    {
        OriginalHexCoverData?.HexState = hexState;
        HexCoverData?.HexState = hexState;
        _hexState.Value = hexState;
    }

    private void WakeNeighbors()
    {
        foreach ((_, GameHex neighbour) in _neighbors)
        {
            if (neighbour._hexState.Value == HexStates.Disable)
                neighbour.SetHexState(HexStates.Active);
        }
    }

    private void SoundActivation(HexStates previous, HexStates current)
    {
        if (current != HexStates.Active)
            return;

        if (previous == HexStates.Mystic && HexCoverData?.MysticHexData?.ActivationResultType == MysticActivationResultType.Production)
            SoundManager.Instance.PlaySound(MysticToProductionSound);
        else if (previous == HexStates.Disable && HexCoverData?.TileType == CoverRarityTypes.Production)
            SoundManager.Instance.PlaySound(InactiveToProductionSound);
    }
}
