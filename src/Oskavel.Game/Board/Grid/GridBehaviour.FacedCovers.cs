using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;

namespace Oskavel.Game.Board.Grid;

/// <summary>
/// Which covers the free slots face, on how many sides. They are counted on the first query after the slots have changed, so
/// that placing a tile doesn't iterate over all of them. Among equals the one that was met first counts.
/// </summary>
public sealed partial class GridBehaviour
{
    private readonly OrderedMap<CoverTypes, int> _currentBoundTypes = new();
    private readonly OrderedMap<CoverTypes, int> _currentAvailableBoundTypes = new();
    private bool _boundTypesAreCounted;

    public IReadOnlyDictionary<CoverTypes, int> CurrentBoundTypes
    {
        get
        {
            CalculateBoundCoverTypes();
            return _currentBoundTypes;
        }
    }

    /// <param name="includeLocked">Also the slots that a layer has locked.</param>
    public int GetBoundCoverTypeCount(CoverTypes covType, bool includeLocked)
    {
        CalculateBoundCoverTypes();
        return (includeLocked ? _currentBoundTypes : _currentAvailableBoundTypes).GetValueOrDefault(covType);
    }

    /// <summary>The cover that is faced most, of those that a tile can simply have.</summary>
    public CoverTypes GetMostPopularBoundCoverType() =>
        CurrentBoundTypes
            .Where(type => type.Key is not (CoverTypes.None or CoverTypes.Mystic or CoverTypes.Chameleon or CoverTypes.Empty or CoverTypes.Any))
            .DefaultIfEmpty(new(CoverTypes.Town, 0))
            .MaxBy(type => type.Value).Key;

    /// <summary>The cover that is faced least, but is faced.</summary>
    public CoverTypes GetMostRareBoundCoverType() => CurrentBoundTypes.DefaultIfEmpty().MinBy(type => type.Value).Key;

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
    public bool CanMatch(HexCoverData hexCoverData)
    {
        IReadOnlyDictionary<CoverTypes, int> faced = CurrentBoundTypes;
        return hexCoverData.Elements.Any(element => faced.ContainsKey(element.CoverType));
    }

    public bool IsCanMatch(HexCoverData hexCoverData) => CanMatch(hexCoverData);

    private void CalculateBoundCoverTypes()
    {
        if (_boundTypesAreCounted)
            return;

        _boundTypesAreCounted = true;
        _currentBoundTypes.Clear();
        _currentAvailableBoundTypes.Clear();
        foreach ((HexCoord gridPos, BoundHex slot) in _boundHexes)
        {
            bool isUnlocked = IsGridPosUnlocked(gridPos);
            for (int side = 0; side < 6; side++)
            {
                if (!slot.GetCover(side, out CoverTypes cover))
                    continue;
                _currentBoundTypes[cover] = _currentBoundTypes.GetValueOrDefault(cover) + 1;
                if (isUnlocked)
                    _currentAvailableBoundTypes[cover] = _currentAvailableBoundTypes.GetValueOrDefault(cover) + 1;
            }
        }
    }
}
