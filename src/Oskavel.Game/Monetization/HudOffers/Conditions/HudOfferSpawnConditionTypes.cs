/*
 * Numbers the spawn conditions; a value also needs a case in the converter.
 */
namespace Oskavel.Game.Monetization.HudOffers.Conditions;

public enum HudOfferSpawnConditionTypes
{
    None = 0,
    SessionCompletePercentMax = 1,
    SuperTilesOnFieldMaxCount = 2,
    SessionOfferMaxCount = 3,
    SessionMaxUsageCount = 4,
    TilesInHandLess = 5,
}
