namespace Oskavel.Game.Features.SpecialTiles.BonusTiles;

/// <summary>The booster that a bonus tile stands for.</summary>
public enum BonusTileType
{
    StarRewardCover = 0,
    UniqueTileStars = 2,
    SuperTileTiles = 3,
    ProdTileTilesCover = 4,

    /// <summary>No booster belongs to it, so such a tile is never offered.</summary>
    ProdTileTilesGlobal = 5,
}
