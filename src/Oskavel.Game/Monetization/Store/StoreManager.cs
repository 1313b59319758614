using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.Core.Records;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Monetization.Shop;
using Oskavel.Game.Monetization.Store.Popups;
using Oskavel.Game.Monetization.Store.Service;
using Oskavel.Game.PublisherSdk;
using Oskavel.Game.Ui.Framework.Popups;
using R3;

namespace Oskavel.Game.Monetization.Store;

/// <summary>
/// Runs purchases for money. It grants nothing itself: <see cref="ShopManager"/> watches its lists, and grants a product inside
/// the call that adds it.
/// </summary>
public sealed partial class StoreManager : ManagerBase<StoreManagerConfig>
{
    private readonly ReactiveList<StoreProduct> _storeProducts = [];
    private readonly ReactiveList<StoreProduct> _storeInitialProducts = [];
    private readonly ReactiveList<StoreProduct> _toRestoreProducts = [];
    private readonly List<StoreProduct> _boughtProducts = [];
    private readonly List<PurchaseRecord> _pendingProducts = [];
    private readonly EventStream<PurchaseRecord> _pendingProductAdded = new();
    private readonly ReactiveValue<bool> _isInitialized = new();
    [Peer] private PopupManager _popupManager = null!;
    [Peer] private SaveManager _saveManager = null!;

    /// <summary>The store has answered, and prices can be asked for.</summary>
    public ReadOnlyReactiveValue<bool> IsInitialized => _isInitialized;

    /// <summary>Bought in this run and not yet granted. The code that grants one calls <see cref="RemoveProductFromList"/>.</summary>
    public IReadOnlyReactiveList<StoreProduct> StoreProducts => _storeProducts;

    /// <summary>The non-consumables that the player owned when the store was initialised.</summary>
    public IReadOnlyReactiveList<StoreProduct> StoreInitialProducts => _storeInitialProducts;

    /// <summary>What <see cref="RestorePurchases"/> has found.</summary>
    public IReadOnlyReactiveList<StoreProduct> ToRestoreProducts => _toRestoreProducts;

    /// <summary>Owned at initialisation or bought since, each once.</summary>
    public IReadOnlyList<StoreProduct> BoughtProducts => _boughtProducts;

    /// <summary>Raised when the store reports an unconfirmed purchase for the first time in this run.</summary>
    public Observable<PurchaseRecord> PendingProducts => _pendingProductAdded;

    /// <summary>A snapshot of the purchases that are paid for and wait to be claimed.</summary>
    public IReadOnlyList<PurchaseRecord> PendingProductsList => [.. _pendingProducts];

    private IAPManager Iap => field ??= IAPManager.Instance;

    public void Initialize() => Iap.InitializeIAPManager(InitializeResult);

    public bool IsRestoreButtonAvailable() =>
        (OperatingSystem.IsIOS() || OperatingSystem.IsMacOS() || OperatingSystem.IsAndroid()) && QuendleExt.IsStoreAvailable();

    public void RestorePurchases() => Iap.RestorePurchases(ProductRestored, Tell);

    public void RemoveProductFromList(StoreProduct product) => _storeProducts.Remove(product);

    public string GetLocalizedPrice(ShopProductNames productName) => Iap.GetLocalizedPriceString(productName);

    /// <summary>The product's id in the store.</summary>
    public string GetProductId(ShopProductNames productName) => Iap.GetProductId(productName);

    public bool IsProductAvailableOnPlatform(ShopProductNames productName) => Iap.IsProductAvailableOnPlatform(productName);

    public bool IsAvailableInWebStore(ShopProductNames productName) => Iap.IsAvailableInWebStore(productName);

    /// <summary>The ISO code of the price's currency.</summary>
    public string GetProductCuttencyCode(ShopProductNames productName) => Iap.GetIsoCurrencyCode(productName);

    /// <summary>Without its fraction.</summary>
    public decimal GetProductPrice(ShopProductNames productName) => Iap.GetPrice(productName);

    /// <summary>The price as analytics events carry it.</summary>
    public string GetProductAnalyticsData(ShopProductNames productName) =>
        JsonExt.SerializeObject(new AnalyticsProductDataInfo(GetProductPrice(productName), GetProductCuttencyCode(productName))) ?? "";

    protected override void OnWake()
    {
        base.OnWake();
        ShopManager shop = Runtime.Current.World.Require<ShopManager>();
        Iap.CanGrant = shop.CanGrant;
        QuendleApp.OnNonConfirmedPurchaseReceived += Iap.RequestNonConfirmedProducts;
        Iap.OnPendingProductsFetched += HandlePendingProductsFetched;
    }

    protected override void OnDestroy()
    {
        CancelDevPayment();
        base.OnDestroy();
        QuendleApp.OnNonConfirmedPurchaseReceived -= Iap.RequestNonConfirmedProducts;
        Iap.OnPendingProductsFetched -= HandlePendingProductsFetched;
    }

    private void InitializeResult(IAPOperationStatus status, string message, IReadOnlyList<StoreProduct>? products)
    {
        foreach (StoreProduct product in products?.Where(static product => product.active) ?? [])
        {
            _boughtProducts.Add(product);
            if (product.productType == ProductType.NonConsumable)
                _storeInitialProducts.Add(product);
        }

        Iap.LogStep($"Init status: {status} message {message}");
        _isInitialized.Value = status == IAPOperationStatus.Success;
    }

    private void ProductRestored(IAPResult result)
    {
        if (result is { IsSuccess: true, Product: { } product })
        {
            Iap.LogStep($"Restore product completed: {product.localizedTitle} receive value: {product.value}");
            _toRestoreProducts.Add(product);
        }
        else
        {
            Iap.LogStep($"Restrore product failed: {result.Message}");
        }
    }

    private void HandlePendingProductsFetched(IAPOperationStatus status, string message, IReadOnlyList<PurchaseRecord>? records)
    {
        foreach (PurchaseRecord record in records?.Except(_pendingProducts).ToList() ?? [])
        {
            _pendingProducts.Add(record);
            _pendingProductAdded.Announce(record);
        }
    }

    // Not through the queue, in which the popup that asked how to pay may still be waiting for its answer.
    private void Tell(PurchaseNotices notice) => _popupManager.Open<PurchaseNoticePopup, PurchaseNotices>(notice)?.AsOverlay();
}
