/*
 * Answers the board's questions about single places from the homes and targets in the model.
 * Effect weights are read from two sets that CalculateIncreasedEffectsWeightHexes fills, so they
 * are only as fresh as its last run. The slot rules around targets apply only while
 * GenerateBoundsAroundTargets is off.
 */
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;

namespace Oskavel.Game.Features.NavMeshQuests;

/// <summary>What the travellers change about slots, erasing and the places of board effects.</summary>
public sealed partial class NavMeshQuestController
{
    private readonly HashSet<HexCoord> _weightedNeighbours = [];
    private readonly HashSet<HexCoord> _weightedLines = [];

    public bool IsGameHexAvailableForErase(GameHex gameHex) => !Model.IsAnyEntityInCoord(gameHex.GridPos);

    public bool GetHexWeightForEffect(HexCoord hex, EffectWithGridWeightType effectType, out float weight)
    {
        bool isNeighbour = _weightedNeighbours.Contains(hex), isOnLine = _weightedLines.Contains(hex);
        // Being a neighbour outranks being on a line. A place in neither set gets weight 1 and the
        // result false.
        weight = isNeighbour ? _config.BoardEffectWeightNeighbour : isOnLine ? _config.BoardEffectWeightLine : 1;
        return isNeighbour || isOnLine;
    }

    public bool ShouldSpawnBoundAtPoint(HexCoord gridPos)
    {
        if (_config.GenerateBoundsAroundTargets)
            return true;

        foreach (HexCoord neighbour in gridPos.Neighbors())
        {
            // The first target found beside the place decides; the others are not asked.
            if (IsTargetPosition(neighbour))
                return _grid.IsGridContainNeighborWithGameHex(neighbour) || TouchesOrdinaryTile(gridPos);
        }

        return true;
    }

    /// <summary>
    /// A target's own tile does not count, so a place whose only neighbouring tile is a target
    /// gives false.
    /// </summary>
    private bool TouchesOrdinaryTile(HexCoord place) =>
        HexCoord.SingleRing(place, 1).Exists(neighbour => _grid.IsGameHexExists(neighbour) && !IsTargetPosition(neighbour));

    /// <summary>The layout is asked too, because a saved board makes its slots before the model is filled.</summary>
    private bool IsTargetPosition(HexCoord place) =>
        Model.Targets.ContainsKey(place)
        || _gameManager.GetSessionLayout()?.NavMeshQuestsSaveData?.TargetHexes?.Exists(target => target?.HexCoord == place) == true;

    private void UpdateTargetsBound(HexCoord changed)
    {
        if (_config.GenerateBoundsAroundTargets)
            return;

        foreach (HexCoord neighbour in changed.Neighbors())
        {
            if (!IsTargetPosition(neighbour))
                continue;

            // The whole ring goes before the update, which therefore starts without these slots.
            foreach (HexCoord slot in neighbour.Neighbors())
                _grid.RemoveBoundHex(slot);
            _grid.UpdateAllBoundCells();
        }
    }

    private void CalculateIncreasedEffectsWeightHexes()
    {
        _weightedNeighbours.Clear();
        _weightedLines.Clear();
        foreach (HexCoord place in Model.Actors.Keys.Concat(Model.Targets.Keys))
            _weightedNeighbours.UnionWith(HexCoord.SingleRing(place, 1));
        foreach (HexCoord home in Model.Actors.Keys)
        {
            // Each home is paired with every open target, whatever their covers. The line includes
            // both ends, which are cut off: four places leave the two in the middle, and adjacent
            // ends leave none.
            foreach (NavMeshQuestTargetHex target in Model.Targets.Values.Where(static target => !target.Reached))
                _weightedLines.UnionWith(HexCoordExt.Line(home, target.HexCoord).Skip(1).SkipLast(1));
        }
    }
}
