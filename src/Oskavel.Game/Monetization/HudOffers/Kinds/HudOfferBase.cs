using Newtonsoft.Json;
using Oskavel.Game.Core.Collections;
using Oskavel.Game.Features.SpecialTiles;

namespace Oskavel.Game.Monetization.HudOffers.Kinds;

/// <summary>Something that the player can have for an advertisement during a level, with the levels in which it is offered.</summary>
[JsonConverter(typeof(HudOfferSerializationConverter))]
public abstract class HudOfferBase(HudOfferTypes type) : IWeighedIntElement
{
    private int _additionalWeight;

    [JsonProperty("Type")]
    public HudOfferTypes HudOfferType => type;

    public int WeightBase { get; init; }

    /// <summary>The rarity that a <see cref="UniqueHudOffer"/> prefers.</summary>
    public RarityType Rarity { get; set; }

    public IReadOnlyList<HudOfferSpawnSettings> SpawnSettings { get; init; } = [];

    /// <summary>Null for a type that has no class.</summary>
    public static HudOfferBase? Create(HudOfferTypes type) => type switch
    {
        HudOfferTypes.TilesOfType => new TilesOfTypeHudOffer(),
        HudOfferTypes.Tiles => new TilesHudOffer(),
        HudOfferTypes.SuperTile => new SuperTileHudOffer(),
        HudOfferTypes.Unique => new UniqueHudOffer(),
        HudOfferTypes.ProductionSimple => new ProductionHudOffer(),
        HudOfferTypes.Chameleon => new ChameleonHudOffer(),
        _ => null,
    };

    public int GetWeight() => WeightBase + _additionalWeight;

    public void ChangeAdditionalWeight(int amount) => _additionalWeight += amount;

    /// <summary>Clears what was set when the offer became valid.</summary>
    public virtual void ResetOfferToDefault() => _additionalWeight = 0;

    public abstract string GetAdsPlacement();

    public HudOfferBase Copy() => (HudOfferBase)MemberwiseClone();
}
