using Oskavel.Game.Board.Areas;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;

namespace Oskavel.Game.Board.Grid;

/// <summary>The levels of pieces, by which woods grow dense and villages become towns.</summary>
public sealed partial class GridBehaviour
{
    /// <summary>From now on the tile of a place has no levels.</summary>
    public void AddReservedHexCoord(HexCoord upgradeBlockHexCoord)
    {
        ReservedHexCoords.Add(upgradeBlockHexCoord);
        GetGameHex(upgradeBlockHexCoord)?.SetHexLevel(0);
    }

    public void RemoveReservedHexCoord(HexCoord upgradeBlockHexCoord)
    {
        ReservedHexCoords.Remove(upgradeBlockHexCoord);
        GetGameHex(upgradeBlockHexCoord)?.UpdateElementLevelsByNeighborsCount();
    }

    /// <summary>A tile and its neighbours take their levels from each other.</summary>
    public void UpgradeTiles(HexCoord hexCoord) => GetGameHex(hexCoord)?.UpdateLevelsAround();

    /// <summary>Raises or lowers the piece that a triangle belongs to. True while there is something higher for it.</summary>
    public bool ChangeLevel(TriCell triCell, int changeDelta)
    {
        if (GetGameHex(triCell.HexGridPos) is not { } hex)
            return false;

        CoverElement? element = hex.HexCoverData?.GetElement(triCell.HexSectorIndex);
        hex.ChangeSectorLevel(element, changeDelta);
        if (!_coversManager.IsElementHasNextLevel(element))
            return false;

        _onHexCoverLevelChange.Raise(hex);
        return true;
    }

    /// <summary>Raises or lowers all pieces of a cover on the common tiles around one.</summary>
    public void ChangeLevelInRadius(GameHex gameHex, CoverTypes coverType, int radius, int levelDelta)
    {
        foreach (HexCoord hexCoord in HexCoord.AreaRing(gameHex.GridPos, radius))
        {
            if (GetGameHex(hexCoord) is not { HexCoverData: { TileType: CoverRarityTypes.Common } tile } hex)
                continue;

            foreach (CoverElement element in tile.Elements)
            {
                if (element.CoverType == coverType)
                    hex.ChangeSectorLevel(element, levelDelta);
            }

            _onHexCoverLevelChange.Raise(hex);
        }
    }
}
