/*
 * Numbers the priority conditions; a value without a converter case gives null.
 */
namespace Oskavel.Game.Monetization.HudOffers.Conditions;

public enum HudOfferPriorityTypes
{
    None = 0,
    SuperTilesOnFieldCount = 1,
    TilesInHandLeft = 2,
    ActiveGoalOfType = 3,
    NoActiveGoalOfType = 4,
}
