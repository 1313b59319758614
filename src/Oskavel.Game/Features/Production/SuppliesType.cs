/*
 * Names the kinds of supplies; SuppliesIndicator writes a count only for Tiles.
 */
namespace Oskavel.Game.Features.Production;

public enum SuppliesType
{
    Unknown = 0,
    Tiles = 10,
    Coins = 20,
}
