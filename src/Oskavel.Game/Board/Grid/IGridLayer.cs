using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;

namespace Oskavel.Game.Board.Grid;

/// <summary>Something that a feature lays over the board. The board asks its layers in the order in which they came.</summary>
public interface IGridLayer
{
    /// <summary>Restores the layer from a saved board, or starts empty if the data is null.</summary>
    void FillGrid(GridData? gridData);

    /// <summary>Writes itself into a board that is being saved, with copies of all that may still change.</summary>
    void ExportGrid(GridData gridData);

    /// <summary>Forgets all that lies on the board.</summary>
    void Clear();

    /// <summary>True when the layer has used a tap on a place.</summary>
    bool TryToInteractGridLayers(HexCoord gridPos) => false;

    /// <summary>False where the layer locks a place.</summary>
    bool IsGridPosUnlocked(HexCoord gridPos) => true;

    /// <summary>The places that must be seen besides the tiles.</summary>
    IReadOnlyCollection<HexCoord> GetReservedPositions() => [];

    /// <summary>True where something of the layer stands.</summary>
    bool IsHexPlaced(HexCoord gridPos) => false;

    /// <summary>False where the layer allows no free slot.</summary>
    bool ShouldSpawnBoundAtPoint(HexCoord gridPos) => true;

    /// <summary>Returns true if the layer supplies a weight for the place.</summary>
    bool GetHexWeightForEffect(HexCoord hex, EffectWithGridWeightType effectType, out float weight)
    {
        weight = 1;
        return false;
    }

    /// <summary>False when the layer needs a placed tile to stay.</summary>
    bool IsGameHexAvailableForErase(GameHex gameHex) => true;
}
