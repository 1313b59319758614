/*
 * Pure settings: a skill and a count, with the comparison left to whoever reads them.
 */
using Newtonsoft.Json;
using Oskavel.Game.Features.Skills;

namespace Oskavel.Game.Monetization.Shop.Conditions;

/// <summary>Depends on a skill's charges.</summary>
public sealed class BoosterOfTypeOfferCondition() : OfferConditionBase(OfferConditionsTypes.BoosterOfType)
{
    [JsonProperty]
    public SkillTypes BoosterType { get; init; }

    /// <summary>
    /// Stored as "Count", unlike BoosterType, whose JSON key follows the property's name.
    /// </summary>
    [JsonProperty("Count")]
    public int BoosterCount { get; init; }
}
