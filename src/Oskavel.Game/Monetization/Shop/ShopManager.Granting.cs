/*
 * Turns purchases into what the player receives. FollowStore passes the store's entries to
 * ProcessStoreProduct, which finds the shop product and hands it to ProcessShopProduct; the buying
 * code calls ProcessShopProduct directly once gems, coins or an advertisement have paid. There the
 * product's offer is withdrawn, its items are granted or the product is restored, and the purchase
 * is registered. FollowStore runs after the coupon controller is set, because amounts depend on
 * it, and its subscriptions end with _openCompositeDisposable.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Streams;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.Features.Skills;
using Oskavel.Game.Flow.Sounds;
using Oskavel.Game.Monetization.Shop.Items;
using Oskavel.Game.Monetization.Shop.Products;
using Oskavel.Game.Monetization.Store;
using Oskavel.Game.Rewards.Chests;
using Oskavel.Game.Ui.Framework.ViewManager;
using R3;

namespace Oskavel.Game.Monetization.Shop;

// Gives the player what was paid for, in the frame of the payment.
public sealed partial class ShopManager
{
    private const string HandPlacement = "offer";
    private static readonly Vector2 ScreenCenter = new(0.5f);

    private readonly EventStream<ShopProduct> _onProductBought = new();

    /// <summary>The purchase for money that was started in the shop's popup, and that opening of the popup.</summary>
    private (ShopProductNames Name, Context Opening)? _shopPopupPurchase;

    /// <summary>A new purchase has been granted. It is counted afterwards.</summary>
    public Observable<ShopProduct> OnProductBought => _onProductBought;

    /// <summary>
    /// IsWorthPaying and ProcessItem share this test and the next, so the resources that count as
    /// worth paying for are those that get granted.
    /// </summary>
    private static bool IsCurrency(GameResourceTypes type) =>
        type is GameResourceTypes.Soft or GameResourceTypes.HardCurrency or GameResourceTypes.SkipTicket;

    private static bool IsSkillCharge(GameResourceTypes type) => type
        is GameResourceTypes.ChameleonBooster or GameResourceTypes.EraserBooster or GameResourceTypes.HintBooster or GameResourceTypes.StashBooster;

    private void FollowStore()
    {
        foreach (StoreProduct owned in _storeManager.StoreInitialProducts.ToList())
            ProcessStoreProduct(owned, isRestored: true);
        Follow(_storeManager.StoreInitialProducts, isRestored: true);

        // Loops over a copy, because ProcessStoreProduct takes each granted purchase off this
        // list.
        foreach (StoreProduct waiting in _storeManager.StoreProducts.ToList())
            ProcessStoreProduct(waiting, isRestored: false);
        // The loop handles what is already listed, the subscription what is added later.
        Follow(_storeManager.StoreProducts, isRestored: false);
        Follow(_storeManager.ToRestoreProducts, isRestored: true);

        void Follow(IReadOnlyReactiveList<StoreProduct> products, bool isRestored) =>
            products.Added.Subscribe(added => ProcessStoreProduct(added.Value, isRestored)).AddTo(_openCompositeDisposable);
    }

    /// <summary>Null, with a logged error, when the shop doesn't sell it.</summary>
    private ShopProduct? FindShopProduct(StoreProduct product)
    {
        if (Enum.TryParse(product.productName, out ShopProductNames name))
            return Config.GetShopProductByShopProductName(name);

        Log.Error($"No ShopProduct found for product name {product.productName}");
        return null;
    }

    /// <summary>A purchase that can't be granted stays in the store's list.</summary>
    private void ProcessStoreProduct(StoreProduct product, bool isRestored)
    {
        if (FindShopProduct(product) is not { } shopProduct)
            return;

        // Set before granting, because GetGrantedAmount reads it to recognise a web payment.
        shopProduct.PurchaseStore = product.purchaseStore;
        ProcessShopProduct(shopProduct, isRestored);
        if (isRestored)
            return;

        // Comes after granting, so if granting throws, the purchase is still listed when the shop
        // next opens.
        _storeManager.RemoveProductFromList(product);
        CloseShopPopupOf((IStoreProduct)shopProduct);
        RefreshSpecialOffersSoon();
        SoundManager.Instance.PlaySound(Config.ProductBought);
    }

    /// <summary>Closes the shop popup in which the purchase began, unless it was closed and opened again since.</summary>
    private void CloseShopPopupOf(IStoreProduct product)
    {
        // Also returns when no purchase was started from the popup, since a null tuple doesn't
        // match the pattern.
        if (_shopPopupPurchase is not var (name, opening) || name != product.GetProductName())
            return;

        _shopPopupPurchase = null;
        if (opening.View.Context == opening)
            _popupManager.CloseView(opening.View.GetViewType());
    }

    private void ProcessShopProduct(ShopProduct shopProduct, bool isRestored)
    {
        // Most products may have no offer, and RemoveSpecialOffer logs an error for null, hence
        // the check.
        if (FindOffer(shopProduct) is { } offer)
            RemoveSpecialOffer(offer);

        if (isRestored)
        {
            shopProduct.RestoreBought();
        }
        else
        {
            // A restored product skips this loop, so consumable items are not handed out again
            // here.
            foreach (ShopItem item in (shopProduct as IShopItemContainer)?.GetItems() ?? [])
                ProcessItem(item, shopProduct);
            _onProductBought.Announce(shopProduct);
        }

        shopProduct.RegisterBought();
        // The kit is told last, when the purchase is already registered.
        GetKitWithProduct(shopProduct)?.ProductBought(shopProduct);
    }

    /// <summary>
    /// An item that matches no case is skipped silently. Only currencies go through
    /// GetGrantedAmount; skill charges are added in their plain amount.
    /// </summary>
    private void ProcessItem(ShopItem item, ShopProduct shopProduct)
    {
        switch (item)
        {
            case ChestShopItem chest:
                // Not awaited, so the remaining items are granted while the chest is still
                // opening.
                TaskUtils.AvoidUnobserved(OpenChest(chest.ChestPlacement, shopProduct));
                break;
            case GameResourceShopItem currency when IsCurrency(currency.ResourceType):
                _monetizationManager.AddResourceWithMovingPoints(currency.ResourceType, GetGrantedAmount(currency, shopProduct), ScreenCenter, "store");
                break;
            case GameResourceShopItem charges when IsSkillCharge(charges.ResourceType):
                _skillsManager.AddCharges(charges.ResourceType, charges.Amount, SkillsManager.ShopSource);
                break;
            case FeatureShopItem feature:
                Unlock(feature);
                break;
        }
    }

    /// <summary>
    /// An active coupon that covers the product decides the amount alone and is told about the web
    /// payment. Otherwise a web payment multiplies and drops the fraction: 25 at a multiplier of
    /// 1.5 gives 37.
    /// </summary>
    private int GetGrantedAmount(GameResourceShopItem currency, ShopProduct shopProduct)
    {
        bool isWebPayment = shopProduct.PurchaseStore == PurchaseStoreKind.QuenPay;
        if (_goldenCouponController.Value is { HasActiveCoupon.Value: true } coupon && coupon.CanModifyProduct(shopProduct.ID))
            return coupon.GetModifiedResourceAmount(currency.Amount, currency.ResourceType, isWebPayment);

        return isWebPayment ? (int)(QuendleExt.GetQuendleGameConfig().quen_pay_reward_multiplier * currency.Amount) : currency.Amount;
    }

    private async Task OpenChest(ChestPlacement placement, ShopProduct shopProduct)
    {
        // Until the opening ends, InteractWithShopProduct ignores requests for this product; the
        // finally block lifts that even after a failure.
        _chestsUnderWay.Add(shopProduct);
        try
        {
            await _chestManager.OpenChest(placement);
        }
        finally
        {
            _chestsUnderWay.Remove(shopProduct);
        }
    }

    private void Unlock(FeatureShopItem item)
    {
        // All keys are unlocked before any tile is handed out. Other kinds of feature get the
        // unlock only.
        foreach (string key in item.GetFilledKeys())
            GameModel.SetUnlock(key, UnlockState.Unlocked, nameof(ShopManager));

        foreach (string key in item.GetFilledKeys())
        {
            if (item is UniqueFeatureShopItem)
                TryGiveUniqueTile(key);
            else if (item is SuperFeatureShopItem)
                TryGiveSuperTile(key);
        }
    }

    private void TryGiveUniqueTile(string uniqId)
    {
        // Without a running session, or when the level lacks the tile's cover type, the player
        // keeps the unlock but gets no tile in hand.
        if (_gameManager.Session.Value?.GenerationRule.GetCoversList() is { } covers
            && _uniqueTilesManager.GetUniqueTile(uniqId) is { } tile
            && covers.Contains(tile.CoverType))
        {
            _uniqueTilesManager.AddUniqueTileToHand(uniqId, HandPlacement);
        }
    }

    private void TryGiveSuperTile(string superId)
    {
        if (_gameManager.Session.Value?.GenerationRule.GetCoversList() is { } covers
            && _superTilesManager.GetSuperTileConfig(superId) is { } config
            && config.HexScheme.All(hex => covers.Contains(hex.CoverType)))
        {
            _superTilesManager.AddSuperTileToHand(config, HandPlacement);
        }
    }
}
