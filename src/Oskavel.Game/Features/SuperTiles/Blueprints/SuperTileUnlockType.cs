namespace Oskavel.Game.Features.SuperTiles.Blueprints;

/// <summary>What gives the player a blueprint. Remote settings hold the numbers.</summary>
public enum SuperTileUnlockType
{
    Level = 0,
    Collection = 1,
    Chest = 2,
    Other = 32,
}
