using System.Runtime.Serialization;
using Newtonsoft.Json;
using Oskavel.Engine.App;
using Oskavel.Game.Core;
using Oskavel.Game.Core.RemoteSettings;
using Oskavel.Game.Flow;
using Oskavel.Game.Monetization.Coupon;
using Oskavel.Game.Monetization.Shop.Kits;
using Oskavel.Game.Monetization.Shop.Products;
using Oskavel.Game.Monetization.Shop.Ui;
using Oskavel.Game.Monetization.SpecialOffers;
using Oskavel.Game.Monetization.Store;

namespace Oskavel.Game.Monetization.Shop;

/// <summary>
/// What the shop sells. A remote list replaces the authored one as a whole; whichever is in force at the first use stays in force
/// for the run.
/// </summary>
public sealed class ShopConfig : ToggleManagerConfigBase
{
    private List<ShopProduct>? _cachedShopProducts;
    private List<ShopKit>? _cachedShopKits;

    /// <summary>The most special offers that one placement shows.</summary>
    public static int OffersMaxCount => Settings.shop_popup_offers_max_count;

    /// <summary>Popups sell something only to a player who has fewer gems than this.</summary>
    public static int MaxHardToShowPopupOffer => Settings.shop_max_hard_to_show_popup_offer;

    public static bool IsPopupOffersEnabled => Settings.shop_popup_offers_enable > 0;

    public static bool ChestTutorialMapStep => Settings.chest_tutorial_map_step > 0;

    public static bool ShowNoAdsOfferAfterFirstInterstitial => Settings.shop_show_no_ads_offer_after_first_interstitial > 0;

    /// <summary>The authored products; <see cref="GetShopProducts"/> returns those in force.</summary>
    [JsonProperty]
    public List<ShopProduct> ShopProducts { get; private set; } = [];

    /// <summary>The authored kits; <see cref="GetShopKits"/> returns those in force.</summary>
    [JsonProperty]
    public List<ShopKit> ShopKits { get; private set; } = [];

    /// <summary>The seconds from a purchase for money to the refresh of the special offers.</summary>
    public float SpecialOffersRefreshDelay { get; set; } = 5;

    public SoundPlacements ProductBought { get; set; } = SoundPlacements.PRODUCT_BOUGHT;

    /// <summary>How products look.</summary>
    [JsonIgnore]
    public ShopResourceConfig ShopResourceConfig => ConfigAssets.Get<ShopResourceConfig>();

    public GoldenCouponConfig GoldenCouponConfig => ConfigAssets.Get<GoldenCouponConfig>();

    private static QuendleGameConfig Settings => QuendleExt.GetQuendleGameConfig();

    public IReadOnlyList<ShopProduct> GetShopProducts() =>
        _cachedShopProducts ??= RemoteRecords.Read<List<ShopProduct>>(Settings.shop_products) ?? ShopProducts;

    public IReadOnlyList<ShopKit> GetShopKits() =>
        _cachedShopKits ??= RemoteRecords.Read<List<ShopKit>>(Settings.shop_kits) ?? ShopKits;

    /// <summary>Null for an unknown id.</summary>
    public ShopProduct? GetShopProduct(string productId) => GetShopProducts().FirstOrDefault(product => product.ID == productId);

    /// <summary>The product that a purchase in the store pays for; null, with a logged error, when there is no such product.</summary>
    public ShopProduct? GetShopProductByShopProductName(ShopProductNames productName)
    {
        ShopProduct? found = GetShopProducts().FirstOrDefault(product => (product as IStoreProduct)?.GetProductName() == productName);
        if (found == null)
            Log.Error($"No ShopProduct found for product name {productName}");
        return found;
    }

    public void SetProductsFromInspector(List<ShopProduct> products) => ShopProducts = products;

    public void SetOffersFromInspector(List<ShopKit> kits) => ShopKits = kits;

    [OnDeserialized]
    private void AddSpecialOffers(StreamingContext context)
    {
        var offers = ConfigAssets.Get<SpecialOffersConfig>();
        ShopProducts.AddRange(offers.Products);
        ShopKits.InsertRange(0, offers.CreateKits());
    }
}
