/*
 * Chooses the condition class for a stored priority type, so a type and its class have to be kept
 * in step here.
 */
using Oskavel.Game.Core.Records;

namespace Oskavel.Game.Monetization.HudOffers.Conditions;

public sealed class HudOfferPriorityConditionSerializationConverter : TypedRecordConverter<HudOfferPriorityConditionBase, HudOfferPriorityTypes>
{
    /// <summary>
    /// None and unknown values give null, which the choice of an offer counts as a weight of 0.
    /// </summary>
    protected override HudOfferPriorityConditionBase? Create(HudOfferPriorityTypes type) => type switch
    {
        HudOfferPriorityTypes.SuperTilesOnFieldCount => new SuperTilesOnFieldCountHudOfferPriorityCondition(),
        HudOfferPriorityTypes.TilesInHandLeft => new TilesInHandLeftHudOfferPriorityCondition(),
        HudOfferPriorityTypes.ActiveGoalOfType => new ActiveGoalHudOfferPriorityCondition(),
        HudOfferPriorityTypes.NoActiveGoalOfType => new NoActiveGoalOfTypeHudOfferPriorityCondition(),
        _ => null,
    };
}
