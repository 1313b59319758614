/*
 * Adds the number of tiles to what every pickup saves.
 */
namespace Oskavel.Game.Features.SpecialTiles.Pickups;

public sealed class TilePickupData : PickupData
{
    public int Amount { get; set; }
}
