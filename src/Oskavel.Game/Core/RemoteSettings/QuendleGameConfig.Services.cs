/*
 * Sets the defaults for offers, migration compensation, the gallery, chests, collections, credits
 * and the promo. Several configurations start as null and not as text, which lets a reader tell
 * that nothing was sent.
 */
namespace Oskavel.Game.Core.RemoteSettings;

public partial class QuendleGameConfig
{
    public int feature_hud_offer_enable = 0;
    public string feature_hud_offers = "";
    public string feature_hud_offer_configuration = "";
    public int migration_compensation_level = 5;
    /// <summary>
    /// Kept as text because a version with three parts is not a number.
    /// </summary>
    public string migration_compensation_versions = "1.24.0";
    public string? migration_skip_tickets;
    public int advanced_gallery_enabled = 1;
    public string? feature_life_unlocks;
    public int gallery_roll_price = 0;
    public int unique_popup_updated = 0;
    public int advanced_gallery_roll_enabled = 0;
    public int advanced_gallery_map_button_bounce_max_level = 5;
    /// <summary>
    /// From here to feature_collections_configs, null leads RemoteRecords.Read to return null, and
    /// callers then go on with their authored data.
    /// </summary>
    public string? items_rarity_config;
    public string? chests_configs;
    public string? presets_configs;
    public string? chests_placement_config;
    public string? chests_compensation_config;
    public string? feature_collections_configs;
    public int credits_enabled = 1;
    public string credits_data = "";
    public int quenPromoEnabled = 0;
    public float quenPromoIdleTimeSecond = 2;
}
