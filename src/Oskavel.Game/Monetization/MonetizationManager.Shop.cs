/*
 * Opens the shop at the kit that matches what the player asked for. Both public requests end in
 * OpenShop, which switches to the shop tab in the main menu and opens a popup everywhere else. Its
 * result tells RequestGameResource whether there is an opening to track.
 */
using Oskavel.Game.Core;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Levels;
using Oskavel.Game.Monetization.Shop.Kits;
using Oskavel.Game.Monetization.Shop.Ui;

namespace Oskavel.Game.Monetization;

/// <summary>Leads a player who wants more of something to the part of the shop that sells it.</summary>
public sealed partial class MonetizationManager
{
    /// <summary>
    /// A resource without a case of its own gives None, which OpenShop hands on like any other kit.
    /// </summary>
    public static ShopKitProductsTypes ResourceToShopKitType(GameResourceTypes resourceType) => resourceType switch
    {
        GameResourceTypes.Soft => ShopKitProductsTypes.Soft,
        GameResourceTypes.HardCurrency => ShopKitProductsTypes.Hard,
        GameResourceTypes.SkipTicket => ShopKitProductsTypes.SkipTicket,
        _ => ShopKitProductsTypes.None,
    };

    /// <summary>The player wants more of a currency.</summary>
    public void RequestGameResource(GameResourceTypes resourceType)
    {
        GameDebug.Log($"RequestGameResource: {resourceType} by user");
        if (OpenShop(ResourceToShopKitType(resourceType), asOverlay: true))
            AnalyticsManager.Instance.TrackShopOpen(AnalyticsManager.ShopOpenedByRequest, $"{resourceType}_bar_button");
    }

    public void RequestShopProduct(ShopKitProductsTypes productType)
    {
        // Nothing is tracked here and the result is dropped, so a caller that wants the opening in
        // analytics reports it itself, as NotEnoughSoftPopup does.
        GameDebug.Log($"RequestProduct: {productType} by user");
        OpenShop(productType, asOverlay: false);
    }

    /// <summary>Returns false when the shop is not initialized, or its popup is already open.</summary>
    private bool OpenShop(ShopKitProductsTypes kit, bool asOverlay)
    {
        if (!_shopManager.IsInitialized.Value)
            return false;

        if (_gameManager.GameState.Value == GameStates.MainMenu)
        {
            if (_mainMenuManager.State.Value == MainMenuStates.Shop)
                GameDebug.LogWarning("Shop tab already opened!!!");
            else
                _mainMenuManager.SetState(MainMenuStates.Shop);
            // Runs even when the tab was already open, so a repeated request still moves to the
            // wanted kit and counts as opened. An open popup, by contrast, keeps its kit and gives
            // false.
            _shopManager.ShowKit(kit);
            return true;
        }

        if (_popupManager.GetTopContext()?.GetView() is ShopPopup)
        {
            GameDebug.LogWarning("Shop popup already opened!!!");
            return false;
        }

        var opening = _popupManager.Open<ShopPopup, ShopKitProductsTypes>(kit);
        if (asOverlay)
            opening?.AsOverlay();
        return true;
    }
}
