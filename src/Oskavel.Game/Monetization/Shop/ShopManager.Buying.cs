using Oskavel.Engine.App;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.Monetization.Shop.Items;
using Oskavel.Game.Monetization.Shop.Products;
using Oskavel.Game.Monetization.Shop.Ui;
using Oskavel.Game.Monetization.Store;
using Oskavel.Game.Monetization.Store.Popups;

namespace Oskavel.Game.Monetization.Shop;

// Takes the price of a product. Nothing is taken for what can't be granted.
public sealed partial class ShopManager
{
    private const string ChestAdPlace = "ad_rewarded_rare_chest";

    /// <summary>The chests for which an advertisement runs, or whose popup is open. Their openings are not counted yet.</summary>
    private readonly HashSet<ShopProduct> _chestsUnderWay = [];

    /// <summary>The latest question for each product how it shall be paid.</summary>
    private readonly Dictionary<ShopProductNames, Task> _methodChoices = [];

    /// <summary>A purchase or the popup of a special offer is under way; features that open popups by themselves wait for it.</summary>
    public bool IsSpecialOfferTriggered { get; set; }

    /// <summary>
    /// The player asks for a product, and pays as the product demands. Does nothing while the shop is not initialized.
    /// </summary>
    public void InteractWithShopProduct(ShopProduct shopProduct, int offerFrom, PayOption selectedOption, string source)
    {
        if (_isInitialized.Value && !_chestsUnderWay.Contains(shopProduct))
            TaskUtils.AvoidUnobserved(InteractAsync(shopProduct, offerFrom, selectedOption, source));
    }

    /// <summary>
    /// Starts a purchase for money. Only the choice of a method and a web payment are waited for. A request for a product whose
    /// choice is queued or open joins that choice.
    /// </summary>
    public Task HandleSpecialOfferPurchase(ShopProductNames productName, int offerFrom, string source, PayOption selectedOption)
    {
        if (_methodChoices.GetValueOrDefault(productName) is { IsCompleted: false } choice)
            return choice;

        switch (selectedOption)
        {
            case PayOption.QuenPay:
                return _storeManager.BuyProductAsync(productName, offerFrom, source, PurchaseStoreKind.QuenPay);
            case PayOption.MethodsPopUp:
                float multiplier = QuendleExt.GetQuendleGameConfig().quen_pay_reward_multiplier;
                return _methodChoices[productName] = _popupManager.EnqueueOpenWithDataAndResult<PurchaseMethodPopup, PurchaseMethodPopup.Data, bool>(
                    new PurchaseMethodPopup.Data(multiplier, _storeManager, productName, _storeManager.GetProductId(productName), offerFrom, source));
            default:
                _storeManager.BuyProduct(productName, offerFrom, source, PurchaseStoreKind.AppStore);
                return Task.CompletedTask;
        }
    }

    /// <summary>Whether a purchase of this store product would be granted now. The store asks before it confirms one.</summary>
    public bool CanGrant(ShopProductNames productName) =>
        _isInitialized.Value && Config.GetShopProductByShopProductName(productName) is { } product && CanGrant(product);

    private static bool IsWorthPaying(ShopItem item) => item is not GameResourceShopItem resource
        || (resource.Amount > 0 && (IsCurrency(resource.ResourceType) || IsSkillCharge(resource.ResourceType)));

    private static void TrackChestOpen(ShopProduct product)
    {
        if (product is ChestShopProduct chest)
            AnalyticsManager.Instance.TrackChestOpen(chest.GetPlacement(), chest.GetPurchaseSource());
    }

    private async Task InteractAsync(ShopProduct product, int offerFrom, PayOption selectedOption, string source)
    {
        IsSpecialOfferTriggered = true;
        try
        {
            if (!CanGrant(product))
            {
                GameDebug.LogError($"The shop product {product.ID} is not sold: it has nothing to grant.");
            }
            else if (product is IStoreProduct sold)
            {
                await BuyForMoney(sold.GetProductName(), offerFrom, selectedOption, source);
            }
            else if (product is ChestShopProduct chest && chest.IsRewardAvailable() && !chest.IsFree())
            {
                await BuyForAd(chest);
            }
            else if ((product is ChestShopProduct gift && gift.IsFree()) || TryToPayFor(product))
            {
                TrackChestOpen(product);
                ProcessShopProduct(product, isRestored: false);
            }
        }
        finally
        {
            IsSpecialOfferTriggered = false;
        }
    }

    private bool CanGrant(ShopProduct product) =>
        product is IShopItemContainer container
        && container.GetItems().Any(IsWorthPaying)
        && container.GetItems().OfType<ChestShopItem>().All(chest => _chestManager.IsChestExist(chest.ChestPlacement));

    private Task BuyForMoney(ShopProductNames name, int offerFrom, PayOption selectedOption, string source)
    {
        AnalyticsManager.Instance.TrackIapAttempt(
            offerFrom, name.ToString(), source, GetProductAnalyticsData(name), selectedOption is PayOption.Standard or PayOption.QuenPay);
        _shopPopupPurchase = Runtime.Current.World.Find<ShopPopup>()?.Context is { } opening ? (name, opening) : null;
        return HandleSpecialOfferPurchase(name, offerFrom, source, selectedOption);
    }

    private async Task BuyForAd(ChestShopProduct chest)
    {
        _chestsUnderWay.Add(chest);
        try
        {
            if (!await _monetizationManager.GetRewardedAsync(ChestAdPlace) || IsDestroyed)
                return;
        }
        finally
        {
            _chestsUnderWay.Remove(chest);
        }

        TrackChestOpen(chest);
        chest.MarkRewardClaimed();
        ProcessShopProduct(chest, isRestored: false);
    }

    /// <summary>Pays both prices or neither.</summary>
    private bool TryToPayFor(ShopProduct product)
    {
        if (product is ChestShopProduct chest && !_chestManager.IsWorthItsPrice(chest.GetPlacement()))
            return false;

        int hard = (product as IHardProduct)?.GetHardPrice() ?? 0;
        int soft = (product as ISoftProduct)?.GetSoftPrice() ?? 0;
        if (hard < 1 && soft < 1)
        {
            // What is given only for advertisements has to wait for its cooldown.
            return product is IHardProduct or ISoftProduct && !(product is ITimeProduct timed && timed.GetTime() >= 1);
        }

        // Coins that are short are tried first, so that their payment fails before any gem is taken.
        bool onlyCoinsAreShort = GameModel.AmountOf(GameResourceTypes.HardCurrency) >= hard && GameModel.AmountOf(GameResourceTypes.Soft) < soft;
        return (onlyCoinsAreShort || Pay(GameResourceTypes.HardCurrency, hard)) && Pay(GameResourceTypes.Soft, soft);

        bool Pay(GameResourceTypes currency, int price) => price < 1 || _monetizationManager.TryToPay(currency, price, product.ID);
    }
}
