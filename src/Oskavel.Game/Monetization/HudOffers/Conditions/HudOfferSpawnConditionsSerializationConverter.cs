/*
 * Chooses the condition class for a stored spawn type, and each class passes the same type to its
 * base constructor.
 */
using Oskavel.Game.Core.Records;

namespace Oskavel.Game.Monetization.HudOffers.Conditions;

public sealed class HudOfferSpawnConditionsSerializationConverter : TypedRecordConverter<HudOfferSpawnConditionBase, HudOfferSpawnConditionTypes>
{
    /// <summary>
    /// None and unknown values give null. AddIfValid treats a null condition as one that holds, so
    /// it does not block the offer.
    /// </summary>
    protected override HudOfferSpawnConditionBase? Create(HudOfferSpawnConditionTypes type) => type switch
    {
        HudOfferSpawnConditionTypes.SessionCompletePercentMax => new HudSessionCompletePercentMaxSpawnCondition(),
        HudOfferSpawnConditionTypes.SuperTilesOnFieldMaxCount => new SuperTilesOnFieldMaxCountSpawnCondition(),
        HudOfferSpawnConditionTypes.SessionOfferMaxCount => new HudSessionOfferMaxCountSpawnCondition(),
        HudOfferSpawnConditionTypes.SessionMaxUsageCount => new HudOfferSessionMaxUsageCountSpawnCondition(),
        HudOfferSpawnConditionTypes.TilesInHandLess => new TilesInHandLessSpawnCondition(),
        _ => null,
    };
}
