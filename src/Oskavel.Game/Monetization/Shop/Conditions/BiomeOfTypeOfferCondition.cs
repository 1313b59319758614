using Newtonsoft.Json;
using Oskavel.Game.Board.Biomes;

namespace Oskavel.Game.Monetization.Shop.Conditions;

/// <summary>Limits the offer to one biome. Remote lists give the biome under the key "BoosterType".</summary>
public sealed class BiomeOfTypeOfferCondition() : OfferConditionBase(OfferConditionsTypes.BiomeOfType)
{
    [JsonProperty("BoosterType")]
    public BiomeTypes BiomeType { get; init; }
}
