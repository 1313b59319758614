/*
 * Answers for a tapped hex whether a super tile lies there, derives the tooltip type from the
 * state of that one hex, and fills the text of that type with the sprite of the cover required
 * there.
 */
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Ui.Framework.Tooltips;

namespace Oskavel.Game.Features.SuperTiles;

/// <summary>Explains a tapped super tile, and which cover an empty hex of it requires.</summary>
public sealed class SuperTileTooltips(SuperTilesManager manager, GridBehaviour board) : ITooltipSource
{
    public bool CanShowTooltipOnGridInteraction(HexCoord gridPos) => manager.GetSuperTileInWorldCoord(gridPos) != null;

    public TooltipType GetTooltipType(HexCoord gridPos)
    {
        // The order of the checks matters: a locked hex counts as locked whatever else holds, and
        // only an unlocked hex with a tile gets as far as the completion check.
        if (!board.IsGridPosUnlocked(gridPos))
            return TooltipType.SuperTileLocked;
        if (!board.IsGameHexExists(gridPos))
            return TooltipType.SuperTileEmpty;
        return manager.GetSuperTileInWorldCoord(gridPos)?.Model.IsCompleted.Value == true ? TooltipType.SuperTileFinished : TooltipType.SuperTileNotFinished;
    }

    public string GetTooltipText(TooltipManagerConfig config, HexCoord gridPos) => manager.GetSuperTileInWorldCoord(gridPos) is { } superTile
        ? Localization.LocalizeCode(
            config.GetTextKey(GetTooltipType(gridPos)), CoversManager.GetCoverTextSprite(superTile.BiomeType, superTile.GetCoverTypeInWorldPos(gridPos)))
        : "";
}
