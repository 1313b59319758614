using Oskavel.Game.Core;
using Oskavel.Game.Core.RemoteSettings;

namespace Oskavel.Game.Features.Talents;

public sealed class PerkManagerConfig : ToggleManagerConfigBase
{
    /// <summary>One for each type, in the order in which they are shown.</summary>
    public List<PerkConfigBase> Perks { get; } = [];

    public PerksConfiguration PerksConfiguration { get; set; } = new();

    /// <summary>Seconds from the start of a level until its extra tiles are announced.</summary>
    public float StartTilesDelay { get; set; } = 2;

    /// <summary>The remote prices where they can be read, else the authored ones.</summary>
    public PerksConfiguration GetPerksConfiguration() =>
        RemoteRecords.Read<PerksConfiguration>(QuendleExt.GetQuendleGameConfig().game_perks_manager_configuration) ?? PerksConfiguration;

    /// <summary>False for a price list that is empty or has a negative entry. Nothing is sold then.</summary>
    public bool HasPrices() => GetPerksConfiguration().UpgradePrices is { Count: > 0 } prices && prices.Min() >= 0;

    /// <summary>The price of the level after this one; 0 for an empty price list.</summary>
    public int GetUpgradePrice(int level) =>
        GetPerksConfiguration().UpgradePrices is { Count: > 0 } prices ? prices[Math.Clamp(level, 0, prices.Count - 1)] : 0;
}
