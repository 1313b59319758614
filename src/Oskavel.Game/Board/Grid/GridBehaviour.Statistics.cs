using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Areas;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;

namespace Oskavel.Game.Board.Grid;

/// <summary>What has been placed since the board was cleared. Erasing takes nothing back.</summary>
public sealed partial class GridBehaviour
{
    private readonly OrderedMap<CoverTypes, int> _coverTypesTotalStats = new();
    private readonly Dictionary<string, int> _coverNamesStats = [];
    private readonly ReactiveMap<CoverTypes, int> _coverTypesMaxAresStats = new();

    /// <summary>The sides that were placed of each cover.</summary>
    public IReadOnlyDictionary<CoverTypes, int> CoverTypesTotalStats => _coverTypesTotalStats;

    /// <summary>The largest area that there ever was of each cover, in triangles.</summary>
    public ReactiveMap<CoverTypes, int> CoverTypesMaxAresStat => _coverTypesMaxAresStats;

    public int GetCoverTypeTotalStats(CoverTypes coverType) => _coverTypesTotalStats.GetValueOrDefault(coverType);

    public int GetCoverTypeMaxAreaStats(CoverTypes coverType) => _coverTypesMaxAresStats.GetValueOrDefault(coverType);

    /// <summary>How many pieces of a group of templates were placed.</summary>
    public int GetCoverPlacedCount(string? coverName) =>
        string.IsNullOrEmpty(coverName) ? 0 : _coverNamesStats.GetValueOrDefault(coverName);

    /// <summary>The cover with the most sides, the first of equals; CoverTypes.None on an empty board.</summary>
    public CoverTypes GetMostPopularCoverType() =>
        _coverTypesTotalStats.DefaultIfEmpty().MaxBy(stat => stat.Value).Key;

    public void CollectMaxArea(CoverTypes coverType, int area)
    {
        _coverTypesMaxAresStats.TryAdd(coverType, 0);
        if (_coverTypesMaxAresStats[coverType] >= area)
            return;

        _coverTypesMaxAresStats[coverType] = area;
        _onCoverTypeMaxAreaChanged.Raise(coverType);
    }

    public void CleanMaxAreaStats() => _coverTypesMaxAresStats.Clear();

    public void CleanPlacedCellStats()
    {
        _coverTypesTotalStats.Clear();
        _coverNamesStats.Clear();
    }

    /// <summary>Counts the pieces of a tile, unless it is asleep or mystic.</summary>
    public void CollectPlacedCellStats(GameHex gameHex)
    {
        if (gameHex.HexState.Value is HexStates.Disable or HexStates.Mystic || gameHex.HexCoverData is not { } tile)
            return;

        foreach (CoverElement element in tile.Elements)
        {
            _coverTypesTotalStats[element.CoverType] = GetCoverTypeTotalStats(element.CoverType) + element.Size;
            if (string.IsNullOrEmpty(element.CoverName))
                GameDebug.LogError("CollectPlacedCellStats cover name is NULL!!");
            else
                _coverNamesStats[element.CoverName] = GetCoverPlacedCount(element.CoverName) + 1;
        }
    }

    private void CalculateMaxAreaOnCell(GameHex gameHex)
    {
        foreach (CoverElement element in gameHex.HexCoverData?.Elements ?? [])
        {
            TryGetTriCell(StartOf(element, gameHex), out TriCell start);
            CollectMaxArea(element.CoverType, start.AreaSize);
        }
    }
}
