namespace Oskavel.Game.Features.SpecialTiles.PointsOfInterest;

/// <summary>What a point of interest on the board gives.</summary>
public enum PoiTypes
{
    Cover = 0,
    Tile = 1,
    ScoreMult = 2,
}
