namespace Oskavel.Game.Features.SpecialTiles.Pickups;

/// <summary>What lies on the board to be picked up.</summary>
public enum PickUpTypes
{
    Score = 0,
    Tile = 1,
    Upgrade = 2,
}
