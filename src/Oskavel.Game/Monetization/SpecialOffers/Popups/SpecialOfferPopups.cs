/*
 * Maps an offer to one of four popup types and queues it with the PopupManager, whose task carries
 * the player's answer back. The product's name is tested first, then the offer's items.
 */
using Oskavel.Engine.App;
using Oskavel.Game.Monetization.Shop.Items;
using Oskavel.Game.Monetization.Store;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Monetization.SpecialOffers.Popups;

/// <summary>Chooses the popup for an offer.</summary>
public static class SpecialOfferPopups
{
    /// <summary>Completes when the popup closes, with whether the purchase goes on and by which option.</summary>
    public static Task<(bool, PayOption)> Enqueue(string storeProductName, SpecialOfferPopupData data)
    {
        // The match is by prefix and case-sensitive: StarterPack2 fits, starterpack does not. It
        // comes before the look at the items, so a starter pack that holds a building still gets a
        // starter popup.
        if (storeProductName.StartsWith("StarterPack", StringComparison.Ordinal))
        {
            return Runtime.Current.World.Require<UIManager>().Config.GetUISetType() == UISetTypes.Classic
                ? Enqueue<StarterPackSpecialOfferPopup>(data)
                : Enqueue<StarterPackSpecialOfferPopupContemporary>(data);
        }

        return data.SpecialOffer.SpecialOfferShopProduct.GetItems().Any(item => item is SuperFeatureShopItem)
            ? Enqueue<BiomeOfferPopup>(data)
            : Enqueue<SpecialOfferCommonPopup>(data);
    }

    private static Task<(bool, PayOption)> Enqueue<TPopup>(SpecialOfferPopupData data)
        where TPopup : SpecialOffersPopupBase =>
        Runtime.Current.World.Require<PopupManager>().EnqueueOpenWithDataAndResult<TPopup, SpecialOfferPopupData, (bool, PayOption)>(data);
}
