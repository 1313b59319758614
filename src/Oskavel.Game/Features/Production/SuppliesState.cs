/*
 * Names three stages of collecting supplies, numbered in steps of ten.
 */
namespace Oskavel.Game.Features.Production;

public enum SuppliesState
{
    NotCollected = 0,
    InProcess = 10,
    Collected = 20,
}
