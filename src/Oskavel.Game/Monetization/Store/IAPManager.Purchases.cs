/*
 * Takes a purchase from request to result and restores what the player already owns. BuyProduct
 * checks that the game can grant the product, BuyProductID checks the store and pays, and
 * ConfirmPurchasedProduct asks about the grant again before it confirms. Both confirmed and
 * restored products end in OnPurchaseProduct, which marks the shared catalogue entry. Outcomes
 * reach the caller as IAPResult values through callbacks, and errors from the store also go to
 * analytics.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Storage;
using Oskavel.Game.Monetization.Store.Service;
using Oskavel.Game.PublisherSdk;

namespace Oskavel.Game.Monetization.Store;

/// <summary>Buying, confirming and restoring.</summary>
public sealed partial class IAPManager
{
    private const string FailurePrefix = "Purchase failed: ";

    /// <summary>Whether a product would be handed over right now. One that would not is neither sold nor confirmed.</summary>
    public Func<ShopProductNames, bool> CanGrant { get; set; } = static _ => false;

    /// <summary>Buys and confirms. The callback runs exactly once.</summary>
    public void BuyProduct(ShopProductNames productName, Action<IAPResult> onComplete, PurchaseStoreKind store = default, string? source = "")
    {
        LogStep($"{nameof(IAPManager)} Buy Process Started for {productName}");
        // CanGrant refuses everything until it is replaced, so it must be set before the first
        // purchase. It is asked only once the store is initialised; before that, BuyProductID
        // gives the more exact answer that the store is not ready.
        if (IsInitialized() && !CanGrant(productName))
            onComplete(IAPResult.Failure(PurchaseNotices.Unavailable, "Product not found"));
        else
            BuyProductID(EntryOf(productName)?.idGooglePlay ?? "", onComplete, store, source);
    }

    /// <summary>Leaves the purchase with the store, unconfirmed, unless the game can grant it now.</summary>
    public IAPResult ConfirmPurchasedProduct(PurchaseRecord record)
    {
        StoreProduct? entry = EntryOf(record.ProductId);
        // This must come before Confirm. An unconfirmed purchase stays in the store's list and can
        // be offered again by RequestNonConfirmedProducts, for example when a later build knows
        // the product. An id without a catalogue entry has no name and is refused in the same way.
        if (ConvertNameToShopProduct(entry?.productName) is not { } name || !CanGrant(name))
        {
            Log.Warning($"{nameof(IAPManager)}: {record.ProductId} can't be granted and stays unconfirmed.");
            return IAPResult.Failure(PurchaseNotices.NotConfirmed, "Product not found");
        }

        // Confirm returns null for success, so the pattern matches only an error. The entry is
        // marked as bought only after the store has accepted the confirmation.
        if (_service.Confirm(record) is not { } error)
            return OnPurchaseProduct(record.ProductId, record.Store);

        Quendle.trackEvent("c_iap_confirm_error", error.Message);
        Log.Info($"{nameof(IAPManager)}: {record.ProductId} was not confirmed: {error}");
        return IAPResult.Failure(PurchaseNotices.NotConfirmed, FailurePrefix + error.Message, entry);
    }

    /// <param name="onRestored">Runs for each owned product, or once for the store's error.</param>
    /// <param name="restoreDone">Runs last, on every path, with what to tell the player.</param>
    public void RestorePurchases(Action<IAPResult> onRestored, Action<PurchaseNotices>? restoreDone = null)
    {
        // On this path onRestored does not run, so a caller that waits for the end must rely on
        // restoreDone.
        if (!IsInitialized())
        {
            LogStep("Nothing is restored: the store is not initialized.");
            restoreDone?.Invoke(PurchaseNotices.NotRestored);
            return;
        }

        _service.ListOwnedProducts(owned =>
        {
            if (!owned.IsSuccess)
            {
                ReportListingError("c_iap_restore_error", owned.Error);
                onRestored(IAPResult.Failure(PurchaseNotices.NotRestored, $"Error while restoring purchases: {owned.Error}"));
                restoreDone?.Invoke(PurchaseNotices.NotRestored);
                return;
            }

            // The store lists owned products by id alone, so each one is recorded with AppStore as
            // its purchase store.
            foreach (string id in owned.Value)
                onRestored(OnPurchaseProduct(id, PurchaseStoreKind.AppStore));
            restoreDone?.Invoke(owned.Value.Count > 0 ? PurchaseNotices.Restored : PurchaseNotices.NothingToRestore);
        });
    }

    /// <summary>
    /// Groups the store's errors into what the player is told; types not listed become Failed.
    /// ReportPurchaseError uses the same grouping, so a change here also changes which analytics
    /// event is sent.
    /// </summary>
    private static PurchaseNotices NoticeOf(StoreErrorType error) => error switch
    {
        StoreErrorType.UserCancelled or StoreErrorType.PaymentInterrupted => PurchaseNotices.Cancelled,
        StoreErrorType.NoInternet => PurchaseNotices.NoNetwork,
        StoreErrorType.PurchaseIsPending => PurchaseNotices.Pending,
        StoreErrorType.ProductAlreadyBought or StoreErrorType.ItemAlreadyOwned => PurchaseNotices.AlreadyOwned,
        _ => PurchaseNotices.Failed,
    };

    private static void ReportPurchaseError(string productId, StoreError error, PurchaseStoreKind store, string? source)
    {
        Quendle.trackEvent("c_iap_purchase_error", error.Message, productId);
        string details = Json.Write(new Dictionary<string, string?>
        {
            ["source"] = source,
            ["payment_method"] = (store == PurchaseStoreKind.QuenPay ? PayOption.QuenPay : PayOption.Standard).ToStringOption(),
            ["fail_reason"] = error.Type.ToString(),
            ["fail_message"] = error.Message,
        });
        // An interrupted payment counts as cancelled, as NoticeOf maps it so. Every other error,
        // including a missing network or a pending purchase, is sent as failed.
        string eventName = NoticeOf(error.Type) == PurchaseNotices.Cancelled ? "iap_payment_cancelled" : "iap_payment_failed";
        Quendle.trackTagEvent(eventName, productId, 0, 0, details, null);
        Log.Info($"{nameof(IAPManager)}: {productId} was not bought: {error}");
    }

    private void BuyProductID(string productId, Action<IAPResult> onComplete, PurchaseStoreKind store, string? source)
    {
        LogStep($"Buy product with id: {productId}");
        if (!IsInitialized())
        {
            LogStep("Nothing is bought: the store is not initialized.");
            onComplete(IAPResult.Failure(PurchaseNotices.Unavailable, "Store not initialized."));
            return;
        }

        // A catalogue entry is not enough: the store must have listed the id during
        // initialisation. The failure still carries the entry, if there is one.
        if (AvailableOf(productId) == null)
        {
            string message = $"BuyProductID FAIL. Not found product: {productId}";
            Log.Info($"{nameof(IAPManager)}: {message}");
            onComplete(IAPResult.Failure(PurchaseNotices.Unavailable, message, EntryOf(productId)));
            return;
        }

        // A successful payment is not yet a successful purchase. Confirmation can still fail, for
        // instance when CanGrant has changed while the player was paying, and the caller then gets
        // that failure.
        _service.Purchase(productId, store, paid =>
        {
            if (paid.IsSuccess)
            {
                onComplete(ConfirmPurchasedProduct(paid.Value));
                return;
            }

            onComplete(IAPResult.Failure(NoticeOf(paid.Error.Type), FailurePrefix + paid.Error.Message, EntryOf(productId)));
            ReportPurchaseError(productId, paid.Error, store, source);
        });
    }

    /// <summary>
    /// Call this only for a purchase that is confirmed or that the store lists as owned, since it
    /// asks neither the store nor CanGrant.
    /// </summary>
    private IAPResult OnPurchaseProduct(string id, PurchaseStoreKind store)
    {
        LogStep($"{nameof(IAPManager)} Product bought {id}");
        if (EntryOf(id) is not { } entry)
            return IAPResult.Failure(PurchaseNotices.Unavailable, "Product not found");

        entry.purchaseStore = store;
        // Ownership is only ever switched on here. A consumable leaves the flag as it was, while
        // any other type sets it to true. The entry is the catalogue's own object, so later
        // GetProduct calls see the change.
        entry.active |= entry.productType != ProductType.Consumable;
        return new IAPResult(IAPOperationStatus.Success, "Purchase Successful", entry);
    }
}
