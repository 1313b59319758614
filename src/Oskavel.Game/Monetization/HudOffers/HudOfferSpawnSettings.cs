using Newtonsoft.Json;
using Oskavel.Game.Levels;

namespace Oskavel.Game.Monetization.HudOffers;

/// <summary>Where an offer may appear among the levels of one type.</summary>
public sealed class HudOfferSpawnSettings
{
    public LevelTypes LevelType { get; init; }

    [JsonProperty("Configuration")]
    public IReadOnlyList<HudOfferConfiguration> Configurations { get; init; } = [];
}
