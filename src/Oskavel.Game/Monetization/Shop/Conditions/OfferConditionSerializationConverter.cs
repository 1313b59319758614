/*
 * Picks the class for each condition kind. OfferConditionBase names this converter in its
 * attribute, so Json.NET uses it wherever a condition is read, such as in the Conditions of an
 * OfferPlacement.
 */
using Oskavel.Game.Core.Records;

namespace Oskavel.Game.Monetization.Shop.Conditions;

/// <summary>Reads each condition as the kind that its "Type" names.</summary>
public sealed class OfferConditionSerializationConverter() : TypedRecordConverter<OfferConditionBase, OfferConditionsTypes>("Offer type:")
{
    /// <summary>
    /// Each class passes its own kind to the base constructor, and ConditionType has no setter, so
    /// the arm and the constructor must agree. For example, 7 is MinProductsBoughtCount and gives a
    /// ProductsBoughtCountOfferCondition. None, or a number without an arm, gives null.
    /// </summary>
    protected override OfferConditionBase? Create(OfferConditionsTypes type) => type switch
    {
        OfferConditionsTypes.InterstitialCount => new InterstitialCountCondition(),
        OfferConditionsTypes.ProgressToShow => new ProgressToShowOfferCondition(),
        OfferConditionsTypes.MinLaunchCountToShow => new MinLaunchCountOfferCondition(),
        OfferConditionsTypes.MinHardCountToShow => new MinHardCountOfferCondition(),
        OfferConditionsTypes.BoughtOfferCondition => new BoughtOfferOfCondition(),
        OfferConditionsTypes.BoosterOfType => new BoosterOfTypeOfferCondition(),
        OfferConditionsTypes.MinProductsBoughtCount => new ProductsBoughtCountOfferCondition(),
        OfferConditionsTypes.ShowInSessionMaxCount => new ShowInSessionMaxCountOfferCondition(),
        OfferConditionsTypes.BiomeOfType => new BiomeOfTypeOfferCondition(),
        OfferConditionsTypes.TurnDelay => new EveryTurnOfferCondition(),
        OfferConditionsTypes.EveryProgressDelay => new EveryNProgressOfferCondition(),
        OfferConditionsTypes.MaxProductsBoughtCount => new MaxBoughtCountOfferCondition(),
        OfferConditionsTypes.TimeSinceLastPurchase => new TimeSinceLastPurchaseCondition(),
        _ => null,
    };
}
