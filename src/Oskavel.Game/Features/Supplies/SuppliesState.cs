/*
 * Follows supplies from lying untouched, through booked, to paid out.
 */
namespace Oskavel.Game.Features.Supplies;

public enum SuppliesState
{
    NotCollected = 0,
    InProcess = 10,
    Collected = 20,
}
