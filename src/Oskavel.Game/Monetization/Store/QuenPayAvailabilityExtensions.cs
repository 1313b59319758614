using Oskavel.Game.Core;
using Oskavel.Game.Monetization.Shop;

namespace Oskavel.Game.Monetization.Store;

public static class QuenPayAvailabilityExtensions
{
    /// <summary>Whether web payment is offered for a product at the place that <paramref name="source"/> names.</summary>
    public static bool IsQuenPayAvailable(this ShopManager shopManager, ShopProductNames productName, string source) =>
        QuendleExt.GetQuendleGameConfig().IsQuenPayEnabled
        && shopManager.IsAvailableInWebStore(productName)
        && QuendleExt.GetQuendleGameConfig().IsAvailableSource(source);

    /// <summary>Whether web payment gets a button of its own there.</summary>
    public static bool IsOptionButtonsAvailable(this QuenPayOptionButtons.ItemPlacement placement) => placement switch
    {
        QuenPayOptionButtons.ItemPlacement.StoreItem => QuendleExt.GetQuendleGameConfig().IsQuenPayButtonsEnabledInStoreItems,
        QuenPayOptionButtons.ItemPlacement.StorePacks => QuendleExt.GetQuendleGameConfig().IsQuenPayButtonsEnabledInStorePacks,
        QuenPayOptionButtons.ItemPlacement.OfferPopup => QuendleExt.GetQuendleGameConfig().IsQuenPayButtonsEnabledInOffersPopups,
        _ => false,
    };
}
