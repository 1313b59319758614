/*
 * Stands in for a feature's grid layer: the questions the grid asks are answered by predicates and
 * values that a test passes in when it creates the layer, and nothing is loaded or exported.
 */
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;

namespace Oskavel.Game.Tests.Board.Grid;

/// <summary>A layer whose results a test sets; by default it allows everything.</summary>
internal sealed class FakeGridLayer : IGridLayer
{
    public Predicate<HexCoord> IsUnlocked { get; init; } = _ => true;
    public Predicate<HexCoord> MayHaveSlot { get; init; } = _ => true;
    public Predicate<HexCoord> UsesTap { get; init; } = _ => false;
    public Predicate<GameHex> MayBeErased { get; init; } = _ => true;
    public float? Weight { get; init; }
    /// <summary>
    /// Serves both as the reserved positions and as the places that count as holding a hex; Clear
    /// empties it.
    /// </summary>
    public List<HexCoord> Reserved { get; init; } = [];
    public int Taps { get; private set; }

    public void FillGrid(GridData? gridData)
    {
    }

    public void ExportGrid(GridData gridData)
    {
    }

    public void Clear() => Reserved.Clear();

    public bool TryToInteractGridLayers(HexCoord gridPos)
    {
        // Counts a tap even when UsesTap then turns it down.
        Taps++;
        return UsesTap(gridPos);
    }

    public bool IsGridPosUnlocked(HexCoord gridPos) => IsUnlocked(gridPos);

    public IReadOnlyCollection<HexCoord> GetReservedPositions() => Reserved;

    public bool IsHexPlaced(HexCoord gridPos) => Reserved.Contains(gridPos);

    public bool ShouldSpawnBoundAtPoint(HexCoord gridPos) => MayHaveSlot(gridPos);

    public bool GetHexWeightForEffect(HexCoord hex, EffectWithGridWeightType effectType, out float weight)
    {
        // Without a Weight the answer is false and the out value is 1.
        weight = Weight ?? 1;
        return Weight != null;
    }

    public bool IsGameHexAvailableForErase(GameHex gameHex) => MayBeErased(gameHex);
}
