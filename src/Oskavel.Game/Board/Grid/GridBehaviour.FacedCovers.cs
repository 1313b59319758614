using Oskavel.Game.Board.Areas;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core.Collections;

namespace Oskavel.Game.Board.Grid;

/// <summary>
/// Which covers the free slots face, on how many sides. The counts follow the triangle cells and the slots, and a change
/// recounts only the edges of its own hex. Among equal counts the cover that the oldest slot faces wins.
/// </summary>
public sealed partial class GridBehaviour
{
    private readonly Dictionary<CoverTypes, int> _currentBoundTypes = [];

    /// <summary>The cover with which each side of a slot is counted in <see cref="_currentBoundTypes"/>.</summary>
    private readonly Dictionary<(HexCoord Slot, int Side), CoverTypes> _countedSides = [];

    /// <summary>Has no entry for a cover that no slot faces.</summary>
    public IReadOnlyDictionary<CoverTypes, int> CurrentBoundTypes => _currentBoundTypes;

    /// <summary>Whether a tile can simply have this cover.</summary>
    public static bool IsOrdinaryCover(CoverTypes cover) =>
        cover is not (CoverTypes.None or CoverTypes.Mystic or CoverTypes.Chameleon or CoverTypes.Empty or CoverTypes.Any);

    /// <param name="includeLocked">Also the slots that a layer has locked.</param>
    public int GetBoundCoverTypeCount(CoverTypes covType, bool includeLocked) => includeLocked
        ? _currentBoundTypes.GetValueOrDefault(covType)
        : _countedSides.Count(side => side.Value == covType && IsGridPosUnlocked(side.Key.Slot));

    /// <summary>The cover that is faced most, of those that a tile can simply have.</summary>
    public CoverTypes GetMostPopularBoundCoverType() =>
        FacedCovers()
            .Where(IsOrdinaryCover)
            .DefaultIfEmpty(CoverTypes.Town)
            .MaxBy(_currentBoundTypes.GetValueOrDefault);

    /// <summary>The cover that is faced least, but is faced.</summary>
    public CoverTypes GetMostRareBoundCoverType() => FacedCovers().DefaultIfEmpty().MinBy(_currentBoundTypes.GetValueOrDefault);

    /// <summary>The one of these covers that is faced least or not at all.</summary>
    public CoverTypes GetNotPlacedCoverTypeOrMostRare(List<CoverTypes> allPossibleTypes) =>
        allPossibleTypes.Count == 0 ? CoverTypes.None : allPossibleTypes.MinBy(type => GetBoundCoverTypeCount(type, includeLocked: true));

    /// <summary>
    /// The covers that a random slot faces; without slots, one cover of each tile; never an empty list.
    /// </summary>
    public List<CoverTypes> GetOneOfBoundTypes()
    {
        List<CoverTypes> types = [];
        if (_boundHexes.Values.ToList().RandomElement() is { } slot)
        {
            for (int side = 0; side < 6; side++)
            {
                if (slot.GetCover(side, out CoverTypes cover))
                    types.Add(cover);
            }
        }
        else
        {
            foreach ((_, GameHex hex) in _gameHexes)
            {
                if (hex.HexCoverData?.Elements.RandomElement() is { } element)
                    types.Add(element.CoverType);
            }
        }

        return types.Count > 0 ? types : [CoverTypes.None];
    }

    /// <summary>Whether some slot faces a cover that the tile has.</summary>
    public bool CanMatch(HexCoverData hexCoverData) =>
        hexCoverData.Elements.Any(element => _currentBoundTypes.ContainsKey(element.CoverType));

    public bool IsCanMatch(HexCoverData hexCoverData) => CanMatch(hexCoverData);

    /// <summary>Each faced cover once, in the order of the slots and their sides.</summary>
    private IEnumerable<CoverTypes> FacedCovers() =>
        _boundHexes.Keys
            .SelectMany(slot => Enumerable.Range(0, 6).Select(side => (slot, side)))
            .Where(_countedSides.ContainsKey)
            .Select(side => _countedSides[side])
            .Distinct()
            .Take(_currentBoundTypes.Count);

    /// <summary>Recounts both sides of the six edges of a hex, after its slot or its triangle cells have changed, and tells the slots.</summary>
    private void CalculateBoundCoverTypes(HexCoord gridPos)
    {
        for (int side = 0; side < 6; side++)
        {
            CountSide(gridPos, side);
            CountSide(gridPos.Neighbor(side), HexCoord.OppositeNeighborIndex(side));
        }
    }

    private void CountSide(HexCoord place, int side)
    {
        if (_countedSides.Remove((place, side), out CoverTypes counted) && --_currentBoundTypes[counted] == 0)
            _currentBoundTypes.Remove(counted);
        if (GetBoundHex(place) is not { } slot)
            return;

        // A tile that waits for its confirmation has triangle cells too, but may still be turned or taken back.
        bool isFacing = TryGetTriCell(place.GetOuterNeighborTriGridPos(side), out TriCell cell)
                        && GetGameHex(cell.HexGridPos) is not { MovingState.Value: HexCellMovingStates.Moving };
        slot.SetCoverMask(side, isFacing);
        if (!isFacing)
            return;

        slot.SetCover(side, cell.CoverType);
        _countedSides[(place, side)] = cell.CoverType;
        _currentBoundTypes[cell.CoverType] = _currentBoundTypes.GetValueOrDefault(cell.CoverType) + 1;
    }
}
