using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Monetization.HudOffers.Conditions;

namespace Oskavel.Game.Monetization.HudOffers;

/// <summary>The terms of an offer in a range of levels.</summary>
public sealed class HudOfferConfiguration
{
    /// <summary>Level ids, with both ends.</summary>
    public Vec2Int LevelRange { get; init; }

    /// <summary>The number of tiles, for the kinds that give several.</summary>
    public int RewardCount { get; init; }

    /// <summary>All must hold.</summary>
    public IReadOnlyList<HudOfferSpawnConditionBase?> SpawnConditions { get; init; } = [];

    /// <summary>Each may add to the offer's weight.</summary>
    public IReadOnlyList<HudOfferPriorityConditionBase?> PriorityConditions { get; init; } = [];
}
