/*
 * Decides whether SuppliesManager pays out tiles or coins.
 */
namespace Oskavel.Game.Features.Supplies;

public enum SuppliesType
{
    Unknown = 0,
    Tiles = 10,
    Coins = 20,
}
