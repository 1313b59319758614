using Oskavel.Engine.Numerics;
using Oskavel.Game.Core;
using Oskavel.Game.Core.RemoteSettings;
using Oskavel.Game.Monetization.HudOffers.Kinds;

namespace Oskavel.Game.Monetization.HudOffers;

public sealed class HudOfferManagerConfig : ToggleManagerConfigBase
{
    private IReadOnlyList<HudOfferBase>? _cachedOffers;
    private HudOfferManagerConfiguration? _cachedConfiguration;

    /// <summary>The authored timing.</summary>
    public HudOfferManagerConfiguration HudOfferManagerConfiguration { get; set; } = new();

    /// <summary>The authored offers.</summary>
    public IReadOnlyList<HudOfferBase> Bonuses { get; set; } = [];

    /// <summary>The remote offers where they can be read, else the authored ones. The choice holds for the run.</summary>
    public IReadOnlyList<HudOfferBase> GetOffers() => _cachedOffers ??=
        RemoteRecords.Read<List<HudOfferBase>>(Remote?.feature_hud_offers) ?? Bonuses;

    /// <summary>The remote timing where it can be read, else the authored one. The choice holds for the run.</summary>
    public HudOfferManagerConfiguration GetConfiguration() => _cachedConfiguration ??=
        RemoteRecords.Read<HudOfferManagerConfiguration>(Remote?.feature_hud_offer_configuration)
        ?? HudOfferManagerConfiguration;

    /// <summary>Draws the first turn of a level in which an offer may come.</summary>
    public int GetStartCooldownTurn()
    {
        (int first, int last) = GetConfiguration().StartCooldownRange;
        return last > first ? GlobalRandom.Range(first, last + 1) : first;
    }
}
