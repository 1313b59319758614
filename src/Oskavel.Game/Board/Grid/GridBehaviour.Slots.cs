using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;

namespace Oskavel.Game.Board.Grid;

/// <summary>
/// Free slots: one on every empty place beside a tile or under a grid user, and one to begin with on an empty board. The slot
/// below a tile that is being placed stays until the tile is.
/// </summary>
public sealed partial class GridBehaviour
{
    private readonly ReactiveMap<HexCoord, BoundHex> _boundHexes = new();

    public IReadOnlyReactiveMap<HexCoord, BoundHex> BoundHexes => _boundHexes;

    /// <summary>How many tiles <see cref="PlaceCell"/> has placed in this run. Slots age by it.</summary>
    internal int Placements { get; private set; }

    public BoundHex? GetBoundHex(HexCoord gridPos) => _boundHexes.TryGetValue(gridPos, out BoundHex? slot) ? slot : null;

    /// <summary>Whether a slot is there.</summary>
    public bool CheckBound(HexCoord gridPos) => _boundHexes.ContainsKey(gridPos);

    /// <summary>Whether a slot lies under a point.</summary>
    public bool CheckBound(Vector3 worldPos) => CheckBound(HexCoordExt.GridPosFromWorld(worldPos));

    public bool IsGridContainNeighborWithGameHex(HexCoord hexCoord) => GetGameNeighborsCount(hexCoord) > 0;

    public int GetGameNeighborsCount(HexCoord hexCoord)
    {
        int count = 0;
        foreach (HexCoord neighbour in hexCoord.Neighbors())
        {
            if (IsGameHexExists(neighbour))
                count++;
        }

        return count;
    }

    /// <summary>Makes a slot, unless there is one already or a layer forbids it.</summary>
    /// <param name="lifeTime">The tiles that were placed since it was made first.</param>
    public void CreateBoundHex(HexCoord hexCoord, int lifeTime, int charge)
    {
        if (CheckBound(hexCoord)
            || !IsGridPosUnlocked(hexCoord)
            || _mode.Value == GridModes.Editor
            || !CanSpawnBoundAtPoint(hexCoord))
            return;

        BoundHex slot = GetBoundHexPrefab().Create(setUp: slot => slot.Object.Position = hexCoord.WorldPosition());
        slot.Init(hexCoord, this, _tilesHand, lifeTime, charge);
        _boundHexes[hexCoord] = slot;
        CalculateBoundCoverTypes(hexCoord);
    }

    public void RemoveBoundHex(HexCoord hexCoord)
    {
        if (GetBoundHex(hexCoord) is not { } slot)
            return;

        DestroyHex(slot);
        _boundHexes.Remove(hexCoord);
        CalculateBoundCoverTypes(hexCoord);
    }

    /// <summary>Updates the slots around a place after something was added or removed there.</summary>
    public void UpdateBound(HexCoord gridPos)
    {
        if (GetGameHex(gridPos) is { } hex)
        {
            RemoveBoundHex(gridPos);
            if (hex.HexState.Value is not (HexStates.Disable or HexStates.Mystic))
                OfferPlacesAround(gridPos);
            return;
        }

        CreateOrRemoveBound(gridPos);
        foreach (HexCoord neighbour in gridPos.Neighbors())
            CreateOrRemoveBound(neighbour);
        foreach (HexCoord used in _gridUsers.Keys)
            CreateOrRemoveBound(used);
    }

    /// <summary>
    /// Gives a place that a layer has unlocked its slot, if it would have one. In contrast to <see cref="UpdateBound"/> it can be
    /// called while a tile is pending, and it changes no other slot.
    /// </summary>
    public void RestoreBoundHex(HexCoord gridPos)
    {
        bool isOffered = _gridUsers.ContainsKey(gridPos);
        foreach (HexCoord neighbour in gridPos.Neighbors())
        {
            isOffered |= GetGameHex(neighbour)
                is { MovingState.Value: HexCellMovingStates.Placed, HexState.Value: not (HexStates.Disable or HexStates.Mystic) };
        }

        if (IsOn && isOffered && !IsGameHexExists(gridPos))
            OfferPlace(gridPos);
    }

    public void UpdateAllBoundCells()
    {
        if (!IsOn)
            return;

        // Slots around a pending tile would stay behind when it is taken back.
        HexCoord? pending = Pending?.GridPos;
        foreach (HexCoord gridPos in _gameHexes.Keys.Concat(_gridUsers.Keys))
        {
            if (gridPos != pending)
                UpdateBound(gridPos);
        }
    }

    /// <summary>Gives an empty board the slot with which it begins.</summary>
    public void UpdateStartBoundHex(HexCoord gridPos)
    {
        if (_boundHexes.Count == 0 && !IsGameHexExists(gridPos))
            CreateBoundHex(gridPos, 0, 0);
    }

    public void ClearAllBoundCells()
    {
        foreach ((_, BoundHex slot) in _boundHexes)
            DestroyHex(slot);
        _boundHexes.Clear();
        _countedSides.Clear();
        _currentBoundTypes.Clear();
    }

    /// <summary>Hides all slots that there are now, or lets them show what they are.</summary>
    public void HideBoundHexes(bool isHided)
    {
        BoundHex.States state = isHided ? BoundHex.States.Disabled : BoundHex.States.None;
        foreach ((_, BoundHex slot) in _boundHexes)
            slot.SetBoundOverrideState(state);
    }

    /// <summary>The slot of the biome that is played, else the one of the board.</summary>
    private ITemplate<BoundHex> GetBoundHexPrefab() => CurrentLevelSettings?.BoundHexPrefab ?? Config.BoundHex;

    /// <summary>
    /// Runs when the current tile of the board or of the hand changes. Only the start slot and those under grid users can look
    /// different then; all others fade together through their shared materials.
    /// </summary>
    private void RefreshMarkedSlots()
    {
        GetBoundHex(StartGridPosition)?.HandleState();
        foreach ((HexCoord gridPos, _) in _gridUsers)
            GetBoundHex(gridPos)?.HandleState();
    }

    /// <summary>Must run before a tile comes to a place or leaves it: a slot's charge depends on its neighbours at each placement.</summary>
    private void AgeSlotsAround(HexCoord gridPos)
    {
        foreach (HexCoord neighbour in gridPos.Neighbors())
            GetBoundHex(neighbour)?.CatchUpWithPlacements();
    }

    private void OfferPlacesAround(HexCoord gridPos)
    {
        foreach (HexCoord neighbour in gridPos.Neighbors())
        {
            if (!IsGameHexExists(neighbour))
                OfferPlace(neighbour);
        }
    }

    private void CreateOrRemoveBound(HexCoord gridPos)
    {
        if (!IsGameHexExists(gridPos) && (IsGridContainNeighborWithGameHex(gridPos) || _gridUsers.ContainsKey(gridPos)))
            OfferPlace(gridPos);
        else
            RemoveBoundHex(gridPos);
    }

    /// <summary>Makes a slot where there is none. It is hidden while no tile can be placed: land may still wake after the last one.</summary>
    private void OfferPlace(HexCoord gridPos)
    {
        if (CheckBound(gridPos))
            return;

        CreateBoundHex(gridPos, 0, 0);
        if (_mode.Value != GridModes.Creating)
            GetBoundHex(gridPos)?.SetBoundOverrideState(BoundHex.States.Disabled);
    }
}
