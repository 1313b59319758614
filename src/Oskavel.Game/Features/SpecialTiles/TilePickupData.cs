/*
 * Adds the number of tiles to what PickupData holds.
 */
namespace Oskavel.Game.Features.SpecialTiles;

public sealed class TilePickupData : PickupData
{
    public int Amount { get; set; }
}
