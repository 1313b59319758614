/*
 * Sets the defaults for the shop, its popup offers and the web payment. The web payment has one
 * main switch, separate switches for its badge and buttons, and a table of the places that may
 * offer it. The class's boolean properties read those switches.
 */
namespace Oskavel.Game.Core.RemoteSettings;

public partial class QuendleGameConfig
{
    public int shop_enabled = 1;
    public string shop_override = "";
    public float shop_processpopup_autoclose_delay = 30;
    public int shop_softbag_charges = 2;
    public int shop_softbag_reward_base = 200;
    public int shop_softbag_reward_perprogerss = 50;
    public int shop_softbag_reward_peruse = 50;
    public int shop_show_no_ads_offer_after_first_interstitial = 1;
    public int shop_popup_offers_enable = 1;
    public int shop_popup_offers_max_count = 999;
    public int shop_max_hard_to_show_popup_offer = 300;
    public string shop_kits = "";
    public string shop_products = "";
    public string shop_golden_coupon_config = "";
    /// <summary>
    /// Read through IsQuenPayEnabled, which tests for exactly 1, so 2 or -1 also counts as off. The
    /// badge and button switches below work the same way.
    /// </summary>
    public int is_quen_pay_enabled = 1;
    public int show_quen_pay_badge = 1;
    public int is_quen_pay_buttons_enabled_in_store_items = 1;
    public int is_quen_pay_buttons_enabled_in_store_packs = 1;
    public int is_quen_pay_buttons_enabled_in_offer_popups = 1;
    public float quen_pay_reward_multiplier = 1.2f;
    /// <summary>
    /// IsAvailableSource looks a place up here. A key that is missing or false gives false, and so
    /// does a text that can't be read. Case counts: "shop" is found, "Shop" is not. The lookup does
    /// not consult is_quen_pay_enabled.
    /// </summary>
    public string quen_pay_available_sources =
        """
        {
          "game_screen_offer_button": true,
          "shop": true,
          "gallery_unique_tile": true,
          "AfterFirstInterstitial": true,
          "AfterAnyInterstitial": true,
          "OnShopOpen": true,
          "OnGameStart": true,
          "OnBiomeUnlocked": true,
          "OnLevelCompleted": true,
          "AfterAnyTurn": true,
          "OnGameScreen": true
        }
        """;
}
