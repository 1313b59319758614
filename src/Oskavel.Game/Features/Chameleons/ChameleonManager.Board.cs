using Oskavel.Engine.Storage;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Flow;
using Oskavel.Game.Flow.Sounds;
using R3;

namespace Oskavel.Game.Features.Chameleons;

/// <summary>
/// When chameleons change. What a pending tile changes is shown as overrides: each event of the board first undoes the last
/// pass, and only a confirmation makes a pass permanent.
/// </summary>
public sealed partial class ChameleonManager
{
    /// <summary>The hexes with a chameleon side that faces a cover.</summary>
    private readonly OrderedSet<HexCoord> _affectedHexCoords = new();

    /// <summary>The hexes of the chameleon areas that the pass has found closed.</summary>
    private readonly OrderedSet<HexCoord> _affectedClosedAreaHexCoords = new();

    private readonly Dictionary<CoverTypes, int> _analyticsInfo = [];

    private IEnumerable<GameHex> AffectedHexes =>
        _affectedHexCoords.Union(_affectedClosedAreaHexCoords).Select(_gridBehaviour.GetGameHex).OfType<GameHex>();

    private bool IsPreviewing => AffectedHexes.Any(IsRewritten);

    /// <summary>
    /// Lets the chameleons at and around a placed tile adapt for good. A feature calls it after it has changed that tile's covers.
    /// </summary>
    public void AdaptTo(HexCoord hexCoord)
    {
        if (!IsEnabled())
            return;

        Preview(hexCoord);
        ApplyCoverDataForAllAffectedHexes();
        if (_gridBehaviour.CurrentGameHex.Value is { IsRegistered: true, MovingState.Value: not HexCellMovingStates.Placed } pending)
            Preview(pending.GridPos);
    }

    /// <summary>The override of a super tile's part belongs to that feature.</summary>
    private static bool IsRewritten(GameHex hex) =>
        hex.HexCoverData != hex.OriginalHexCoverData && hex.HexCoverData?.TileType != CoverRarityTypes.SuperPart;

    private void FollowBoard()
    {
        FollowAreas();
        _gridBehaviour.OnBeforeGridClearingAsObservable().Subscribe(_ => ForgetPass()).AddTo(_toggleCompositeDisposable);
        _gridBehaviour.OnGameHexRegisteredAsObservable().Subscribe(OnRegistered).AddTo(_toggleCompositeDisposable);
        _gridBehaviour.OnGameHexTransmutationAsObservable().Subscribe(Preview).AddTo(_toggleCompositeDisposable);
        _gridBehaviour.OnGameHexRemovedAsObservable().Subscribe(OnRemoved).AddTo(_toggleCompositeDisposable);
        _gridBehaviour.OnBeforeGameHexPlaced.Subscribe(OnBeforePlaced).AddTo(_toggleCompositeDisposable);
    }

    private void OnRegistered(GameHexRegisterData registered)
    {
        // No confirmation follows a tile that a feature puts on the board.
        if (registered.GameHex != _gridBehaviour.CurrentGameHex.Value)
        {
            AdaptTo(registered.HexCoord);
            return;
        }

        Preview(registered.HexCoord);
        if (IsPreviewing)
            SoundManager.Instance.PlaySound(SoundPlacements.CHAMELEON_ADAPTS);
    }

    private void OnRemoved(GameHexEraseData removed)
    {
        bool hadChameleon = removed.CoverTypes.Contains(CoverTypes.Chameleon);
        CleanupAffectedGameHexes();
        if (!hadChameleon)
            return;

        _gridBehaviour.UpdateTriInGridPos(removed.HexCoord);
        UpdateBorders(removed.HexCoord, withTween: false);
    }

    private void OnBeforePlaced(GameHex hex)
    {
        if (HasChameleon(hex.HexCoverData) || HasChameleon(hex.OriginalHexCoverData))
        {
            PlacedSessionChameleonCount++;
            TrackChameleonPlaced(hex.HexCoverData!);
        }

        ApplyCoverDataForAllAffectedHexes();
    }

    private void Preview(HexCoord hexCoord)
    {
        CleanupAffectedGameHexes();
        TryToProcessChameleons(hexCoord);
    }

    private void CleanupAffectedGameHexes()
    {
        foreach (GameHex hex in AffectedHexes)
        {
            if (IsRewritten(hex))
                hex.ResetOverride();
            _gridBehaviour.UpdateTriInGridPos(hex.GridPos);
            UpdateBorders(hex.GridPos, withTween: false);
        }

        ForgetPass();
    }

    private void ApplyCoverDataForAllAffectedHexes()
    {
        foreach (GameHex hex in AffectedHexes.Where(IsRewritten))
            hex.ApplyCoverDataOverride();
    }

    private void ForgetPass()
    {
        _affectedHexCoords.Clear();
        _affectedClosedAreaHexCoords.Clear();
    }

    private void UpdateBorders(HexCoord hexCoord, bool withTween)
    {
        if (!_bordersGridBehaviour.IsEnabled())
            return;

        _bordersGridBehaviour.UpdateHexBorders(hexCoord, withTween);
        _bordersGridBehaviour.UpdateHexIntersections(hexCoord, withTween);
    }

    private void TrackChameleonPlaced(HexCoverData tile)
    {
        _analyticsInfo.Clear();
        foreach (CoverElement element in tile.Elements.Where(static element => element.CoverType != CoverTypes.Chameleon))
            _analyticsInfo[element.CoverType] = _analyticsInfo.GetValueOrDefault(element.CoverType) + element.Size;
        AnalyticsManager.Instance.TrackChameleonPlaced(Json.Write(_analyticsInfo));
    }
}
