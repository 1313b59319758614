using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Oskavel.Engine.Storage;

namespace Oskavel.Game.Monetization.Shop.Conditions;

/// <summary>Reads each condition as the kind that its "Type" names.</summary>
public sealed class OfferConditionSerializationConverter : KindConverter<OfferConditionBase>
{
    protected override OfferConditionBase Create(JObject members)
    {
        _ = TryGetKind(members, "Type", out OfferConditionsTypes type);
        return type switch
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
            _ => throw new JsonSerializationException($"Offer type: '{type}' is not supported."),
        };
    }
}
