using Oskavel.Engine.App;
using Oskavel.Engine.Timing;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.DevTools.Menu.Popups;
using Oskavel.Game.Monetization.Store.Popups;
using Oskavel.Game.Monetization.Store.Service;
using Oskavel.Game.Ui.Framework.ViewManager;

namespace Oskavel.Game.Monetization.Store;

/// <summary>The course of a purchase, from the tap to its result.</summary>
public sealed partial class StoreManager
{
    private readonly Dictionary<ShopProductNames, Task<bool>> _runningPurchases = [];
    private CancellationTokenSource? _devPaymentDelayCancellationTokenSource;

    /// <summary>Raised once for each purchase and each claim, after the grant: whether it succeeded, and the store id or null.</summary>
    public event Action<bool, string?>? OnPurchaseProduct;

    /// <summary>The same as <see cref="BuyProductAsync"/>, for a caller that does not wait.</summary>
    public void BuyProduct(ShopProductNames productName, int openFrom = 0, string source = "", PurchaseStoreKind store = default) =>
        TaskUtils.AvoidUnobserved(BuyProductAsync(productName, openFrom, source, store));

    /// <summary>
    /// Returns true when the product was bought and granted; otherwise the player is told why not. A call for a product whose
    /// purchase is running joins that purchase.
    /// </summary>
    public Task<bool> BuyProductAsync(ShopProductNames productName, int openFrom = 0, string source = "", PurchaseStoreKind store = default)
    {
        if (_runningPurchases.GetValueOrDefault(productName) is { IsCompleted: false } running)
            return running;
        return _runningPurchases[productName] = RunPurchase(new ProcessShopProductInfo(productName, openFrom, source), store);
    }

    /// <summary>Claims a pending purchase. One that is no longer pending is ignored; one that fails stays pending.</summary>
    public void ConfirmPurchasedProduct(PurchaseRecord record)
    {
        if (!_pendingProducts.Remove(record))
            return;

        IAPResult result = Iap.ConfirmPurchasedProduct(record);
        if (!result.IsSuccess)
            _pendingProducts.Add(record);
        ShopProductNames? name = IAPManager.ConvertNameToShopProduct(result.Product?.productName);
        ProductBought(result, new ProcessShopProductInfo(name ?? default));
    }

    /// <summary>Asks the developer whether to pay. Without a way to ask, the answer is false.</summary>
    public void ShowDevPaymentPopup(string paymentName, string priceString, Action<bool> onCloseAction) =>
        TaskUtils.AvoidUnobserved(ShowDevPaymentAsync(new DevPaymentPopupArgs(paymentName, priceString), onCloseAction));

    /// <summary>Ends the wait before the developer is asked.</summary>
    public void CancelDevPayment() => _devPaymentDelayCancellationTokenSource?.Cancel();

    private static int GetAnalyticIAPResult(IAPResult result) => result.Status switch
    {
        IAPOperationStatus.Success => result.Message.Contains("restore") ? 4 : 1,
        IAPOperationStatus.Fail when result.Message.Contains("cancelled") => 0,
        IAPOperationStatus.Fail => result.Message.Contains("network") ? 2 : 3,
        _ => -1,
    };

    private async Task<bool> RunPurchase(ProcessShopProductInfo info, PurchaseStoreKind store)
    {
        _popupManager.CloseView<PurchaseProcessingPopup>();
        float delay = QuendleExt.GetQuendleGameConfig().shop_processpopup_autoclose_delay;
        IContext? processing = _popupManager.Open<PurchaseProcessingPopup, float>(delay)?.AsOverlay();
        if (processing == null)
            return ProductBought(IAPResult.Failure(PurchaseNotices.Failed, "There is no processing popup."), info);

        Task opened = processing.WaitForOpenComplete(); // Taken now: the wait does not notice an opening that is already complete.
        var mode = (AdsModes)GameModel.GetIntParam(GameKeys.Monetization.AdsMode, (int)AdsModes.Full).Value;
        bool isDeclined = mode == AdsModes.Dev && !await AskDeveloper(info.ProductName);
        await opened;
        if (IsDestroyed)
            return false;
        if (isDeclined)
            return ProductBought(IAPResult.Failure(PurchaseNotices.Cancelled, "The developer cancelled the payment."), info, processing);
        if (mode == AdsModes.Off)
            return ProductBought(IAPResult.Failure(PurchaseNotices.Unavailable, "Purchases are switched off."), info, processing);

        var answer = new TaskCompletionSource<bool>();
        Iap.BuyProduct(info.ProductName, result => answer.SetResult(ProductBought(result, info, processing)), store, source: null);
        _saveManager.StoreHeldValues(); // A payment must not wait for the level's next save.
        return await answer.Task;
    }

    private Task<bool> AskDeveloper(ShopProductNames productName)
    {
        var answer = new TaskCompletionSource<bool>();
        ShowDevPaymentPopup(productName.ToString(), GetLocalizedPrice(productName), answer.SetResult);
        return answer.Task;
    }

    private async Task ShowDevPaymentAsync(DevPaymentPopupArgs args, Action<bool> onCloseAction)
    {
        CancelDevPayment();
        _devPaymentDelayCancellationTokenSource = new CancellationTokenSource();
        try
        {
            await Wait.RealSeconds(Config.DevPaymentDelay, _devPaymentDelayCancellationTokenSource.Token);
        }
        catch (OperationCanceledException cancellation)
        {
            Log.Warning($"ShowDevPaymentPopup _devPaymentDelayCancellation {cancellation.Message}");
        }

        onCloseAction(!IsDestroyed
            && Runtime.Current.World.Find<DevPopupManager>() is { } popups
            && await popups.ShowPopup(Config.DevPaymentPopup, args));
    }

    /// <summary>Ends a purchase or a claim, and returns whether it succeeded.</summary>
    /// <param name="processing">The opening of the processing popup that belongs to this purchase, if any.</param>
    private bool ProductBought(IAPResult result, ProcessShopProductInfo info, IContext? processing = null)
    {
        if (result is { IsSuccess: true, Product: { } product })
        {
            Iap.LogStep($"Buy product completed: {product.localizedTitle} receive value: {product.value}");
            GameModel.SetIntParam(GameKeys.Shop.BoughtTotalCount, GameModel.GetIntParam(GameKeys.Shop.BoughtTotalCount, 0).Value + 1);
            StoredTime.SetBinary(GameKeys.Shop.LastPurchaseTimestamp, Runtime.Current.Clock.UtcNow);
            if (!_boughtProducts.Contains(product))
                _boughtProducts.Add(product);
            _storeProducts.Add(product);
        }
        else
        {
            Iap.LogStep($"Buy product failed: {result.Message}");
            Log.Info($"{nameof(StoreManager)}: Buy product {result.Product?.idGooglePlay} failed: {result.Message}");
        }

        // After a late answer the popup may be open for another purchase.
        if (processing != null && processing.GetView().Context == processing)
            _popupManager.CloseView<PurchaseProcessingPopup>();
        if (result.Notice is { } notice)
            Tell(notice);
        Log.Info($"IAP Result message: {result.Message}");
        AnalyticsManager.Instance.TrackIapResult(
            info.OpenFrom, info.ProductName.ToString(), info.Source, GetAnalyticIAPResult(result), GetProductAnalyticsData(info.ProductName));
        OnPurchaseProduct?.Invoke(result.IsSuccess, result.Product?.idGooglePlay);
        return result.IsSuccess;
    }
}
