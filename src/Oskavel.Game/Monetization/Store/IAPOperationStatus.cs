/*
 * Tells success from failure in store callbacks, with explicit numeric values.
 */
namespace Oskavel.Game.Monetization.Store;

public enum IAPOperationStatus
{
    Success = 0,
    Fail = 1,
}
