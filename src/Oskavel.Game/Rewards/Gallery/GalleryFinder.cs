using Oskavel.Engine.App;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Monetization;
using Oskavel.Game.Monetization.Shop;
using Oskavel.Game.Monetization.Shop.Kits;
using Oskavel.Game.Rewards.Chests;
using Oskavel.Game.Rewards.Chests.Items;

namespace Oskavel.Game.Rewards.Gallery;

/// <summary>Leads from a locked thing in the gallery to where it is sold: an offer that holds it, else the shop's chests.</summary>
internal static class GalleryFinder
{
    /// <summary>The shop opens before its chests do.</summary>
    public static bool AreChestsSold =>
        Shop.IsInitialized.Value && Shop.Kits.Any(static kit => kit.ShopKitProductsType == ShopKitProductsTypes.Chest && kit.IsAvailable());

    private static ShopManager Shop => Runtime.Current.World.Require<ShopManager>();

    /// <summary>No chest holds a landmark that a level pays.</summary>
    public static bool CanFindUniqueTile(string unlockKey) =>
        Shop.FindOfferForUniqueTile(unlockKey) != null
        || (AreChestsSold && Runtime.Current.World.Require<ChestManager>().DropGenerator.Catalog.IsFoundInChests(GameContentTypes.Unique, unlockKey));

    public static bool CanFindSuperTile(string id) => AreChestsSold || Shop.FindOfferForSuperTile(id) != null;

    public static void FindUniqueTile(string unlockKey)
    {
        if (!Shop.TryShowOfferForUniqueTile(unlockKey))
            ShowChestsFrom("Gallery_unique_tile_popup");
    }

    public static void FindSuperTile(string id)
    {
        if (!Shop.TryShowOfferForSuperTile(id))
            ShowChestsFrom("Gallery_super_tile_popup");
    }

    public static void ShowChests() => Runtime.Current.World.Require<MonetizationManager>().RequestShopProduct(ShopKitProductsTypes.Chest);

    private static void ShowChestsFrom(string place)
    {
        ShowChests();
        AnalyticsManager.Instance.TrackShopOpen(AnalyticsManager.ShopOpenedByRequest, place);
        GameDebug.Log("Shop opened");
    }
}
