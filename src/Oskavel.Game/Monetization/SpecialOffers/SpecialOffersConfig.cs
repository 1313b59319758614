using Newtonsoft.Json;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Features.SpecialTiles;
using Oskavel.Game.Features.SuperTiles.Blueprints;
using Oskavel.Game.Features.UniqueTiles.Landmarks;
using Oskavel.Game.Monetization.Shop.Items;
using Oskavel.Game.Monetization.Shop.Kits;
using Oskavel.Game.Monetization.Shop.Products;
using Oskavel.Game.Monetization.Shop.Ui;
using Oskavel.Game.Monetization.SpecialOffers.Buttons;
using Oskavel.Game.Monetization.Store;

namespace Oskavel.Game.Monetization.SpecialOffers;

/// <summary>
/// The authored special offers, which <see cref="Shop.ShopConfig"/> adds to its lists. A biome gets its offers from its own tables, so a new
/// one needs no entry here if the store has names for it.
/// </summary>
public sealed class SpecialOffersConfig
{
    /// <summary>The unlock key that opens the kits of offers.</summary>
    public string UnlockKey { get; set; } = "";

    /// <summary>The offers of the starter kit, which shows them one after the other.</summary>
    public List<ShopProduct> StarterPacks { get; set; } = [];

    /// <summary>The colour behind a starter pack's picture in the Contemporary skin, by product id.</summary>
    public Dictionary<string, Color> StarterPackBackgrounds { get; set; } = [];

    /// <summary>For each of a biome's offers, what it holds besides its building and its landmark.</summary>
    public List<List<ShopItem>> BiomeOfferExtras { get; set; } = [];

    /// <summary>Replaces the biome's name in the store names "(biome)Offer1" and "(biome)Offer2".</summary>
    public Dictionary<BiomeTypes, string> BiomeStoreNames { get; set; } = [];

    [JsonIgnore]
    public IEnumerable<ShopProduct> Products => StarterPacks.Concat(BiomeOffers.SelectMany(offers => offers));

    private ILookup<BiomeTypes, SpecialOfferShopProduct> BiomeOffers => field ??= Enum.GetValues<BiomeTypes>()
        .Where(BiomeFiles.Exists)
        .SelectMany(CreateOffers, (biome, offer) => (biome, offer))
        .ToLookup(entry => entry.biome, entry => entry.offer);

    public List<ShopKit> CreateKits() =>
    [
        new QueuedShopKit
        {
            Id = UnlockKey,
            ShopKitProductsType = ShopKitProductsTypes.StarterPack,
            NameKey = "shop_kit_special_offers",
            ItemIds = StarterPacks.ConvertAll(product => product.ID),
        },
        new BiomeOffersShopKit(BiomeOffers)
        {
            Id = UnlockKey,
            ShopKitProductsType = ShopKitProductsTypes.StarterPack,
            NameKey = "shop_kit_biome_offers",
            DescriptionKey = "shop_kit_biome_offers_desc",
            ItemIds = [.. BiomeOffers.SelectMany(offers => offers).Select(product => product.ID)],
        },
    ];

    /// <summary>How the shop lists the biomes' offers.</summary>
    public IEnumerable<ShopItemInfo> CreateBiomeOfferLooks() => BiomeOffers.SelectMany(offers => offers)
        .Select(offer => new ShopItemInfo { ItemtId = offer.ID, View = ShopItemViews.StarterPack, Tint = Color.Parse("BFE3F2") });

    /// <summary>The template of an offer's button on the map and in the HUD. Null for an id that no authored offer has.</summary>
    public ITemplate<SpecialOffersGameScreenButton>? GetOffersGameScreenButton(string productId) =>
        Products.Any(product => product.ID == productId) ? SpecialOffersGameScreenButton.Template : null;

    /// <summary>
    /// Each offer holds one of the biome's buildings from chests, and one of its landmarks from chests. An offer ends when the player
    /// owns either, so Special landmarks come first: the chests of levels give those least often.
    /// </summary>
    private IEnumerable<SpecialOfferShopProduct> CreateOffers(BiomeTypes biome)
    {
        IEnumerable<SuperTileConfig> buildings =
            SuperTilesConfig.Read(biome).SuperTileConfigs.Where(building => building.Unlock?.UnlockType == SuperTileUnlockType.Chest);
        IEnumerable<LandmarkRow> landmarks = LandmarkTable.Of(biome)
            .Where(landmark => landmark.Unlock == UniqueTileUnlockType.Chest)
            .OrderBy(landmark => (landmark.Rarity != RarityType.Special, landmark.CollectionNumber));
        foreach ((int index, (SuperTileConfig building, LandmarkRow landmark, List<ShopItem> extras)) in buildings.Zip(landmarks, BiomeOfferExtras).Index())
        {
            string id = $"{BiomeStoreNames.GetValueOrDefault(biome, $"{biome}")}Offer{index + 1}";
            if (!Enum.TryParse(id, out ShopProductNames storeName))
                continue;

            yield return new SpecialOfferShopProduct
            {
                ID = id,
                StoreProductName = storeName,
                NonConsumable = true,
                NameKeyCode = building.GetNameKey(),
                DescriptionKeyCode = "biome_offer_description",
                Priority = index + 1,
                ShopItems =
                    [new SuperFeatureShopItem { UnlockKeys = [building.UniqId] }, new UniqueFeatureShopItem { UnlockKeys = [landmark.Key] }, .. extras],
            };
        }
    }
}
