/*
 * Adds a dropdown of offers and a button to the developer menu, for opening an offer without its
 * button on the screen. The list is rebuilt when the shop's initialized state changes or a kit is
 * added, and ShowOffer reads the choice from it by index.
 */
using Oskavel.Engine.Ui;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.DevTools.Menu;
using Oskavel.Game.Monetization.Shop;
using Oskavel.Game.Monetization.Shop.Products;
using R3;

namespace Oskavel.Game.Monetization.SpecialOffers;

/// <summary>Lists the special offers of the shop's kits, and shows the chosen one.</summary>
public sealed class PurchasesDevMenuContent : DevMenuContent
{
    private const string TabName = "Purchases";

    private ShopManager _shopManager = null!;
    private Dropdown _offersDropDown = null!;
    /// <summary>
    /// In the same order as the dropdown's options, so the chosen index fits both; replace them
    /// together.
    /// </summary>
    private List<SpecialOffer> _specialOffers = [];

    public override void AddContent()
    {
        _shopManager = Require<ShopManager>();
        _offersDropDown = _devMenu.CreateDropDown("Offers", [], static _ => { }, TabName).Dropdown;
        _devMenu.CreateButton("Show Offer", ShowOffer, TabName);
        _shopManager.IsInitialized.Subscribe(_ => UpdateOffersList()).AddTo(_compositeDisposable);
        _shopManager.Kits.Added.Subscribe(_ => UpdateOffersList()).AddTo(_compositeDisposable);
    }

    private void UpdateOffersList()
    {
        _specialOffers = [.. _shopManager.Kits.SelectMany(kit => kit.Products).OfType<SpecialOfferShopProduct>().Select(product => new SpecialOffer(product))];
        _offersDropDown.Options = [.. _specialOffers.Select(offer => $"{offer.ShopProductName}")];
    }

    private void ShowOffer()
    {
        // An empty list, or an index beyond its end, gives null and leads to the message instead
        // of an exception.
        if (_specialOffers.ElementAtOrDefault(_offersDropDown.Value) is not { } offer)
        {
            _devMenu.ShowMessage("The shop has no special offer at this progress.");
            return;
        }

        // The menu's content is hidden first, so that it does not stay over the popup.
        _devMenu.SetContentIsVisible(false);
        TaskUtils.AvoidUnobserved(_shopManager.ShowSpecialOffer(offer, OfferOrigins.Player, ""));
    }
}
