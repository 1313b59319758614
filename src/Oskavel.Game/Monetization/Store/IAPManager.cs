/*
 * Starts the store connection and holds the state that buying and queries rely on.
 * InitializeIAPManager loads the catalogue, lists the available products, then the owned ones, and
 * Finish merges both answers into the catalogue entries. After reporting success it asks for
 * unconfirmed purchases, which arrive through OnPendingProductsFetched. A store error at either
 * listing step goes to Fail, which allows another attempt.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.Monetization.Store.Service;
using Oskavel.Game.PublisherSdk;

namespace Oskavel.Game.Monetization.Store;

/// <summary>
/// The game's only caller of the purchase service. It keeps the catalogue, marks what the player owns and reports the store's
/// failures to analytics. Each request has its own callback.
/// </summary>
public sealed partial class IAPManager : Component
{
    /// <summary>
    /// Unset until InitializeIAPManager has found a catalogue, so code that calls the service must
    /// run after initialisation.
    /// </summary>
    private TestStore _service = null!;
    private List<StoreProduct> _shopProducts = [];
    /// <summary>
    /// What the store offers, matched to the catalogue by id. Prices asked by name are read from
    /// here.
    /// </summary>
    private List<AvailableProduct> _qnProducts = [];
    private bool _debug;
    /// <summary>
    /// True from the first store request until Finish or Fail, which keeps a second call from
    /// starting a parallel run.
    /// </summary>
    private bool _isInitializing;
    private bool _isInitialized;

    /// <summary>The store has listed the purchases that are not confirmed. The list is null on failure.</summary>
    public event Action<IAPOperationStatus, string, IReadOnlyList<PurchaseRecord>?>? OnPendingProductsFetched;

    public static IAPManager Instance => Runtime.Current.World.Require<IAPManager>();

    /// <summary>
    /// Both the publisher SDK and this manager must be ready; the local flag alone is not enough to
    /// buy.
    /// </summary>
    public bool IsInitialized() => QuendleExt.IsInitialized && _isInitialized;

    /// <summary>Ignored while an earlier call is under way or has succeeded. The callback gets the catalogue, or null on failure.</summary>
    public void InitializeIAPManager(Action<IAPOperationStatus, string, IReadOnlyList<StoreProduct>?> initComplete)
    {
        // The callback of an ignored call does not run. After a store error both flags are false,
        // so a new call starts over.
        if (_isInitializing || _isInitialized)
            return;
        // This returns before the flags are touched, so a later call reads the catalogue again.
        if (IAPSettings.Load() is not { } settings)
        {
            Log.Error($"No products are defined in content/{IAPSettings.File}.");
            return;
        }

        (_shopProducts, _debug, _isInitializing) = (settings.shopProducts, settings.debug, true);
        _service = Runtime.Current.World.Require<TestStore>();
        LogStep($"{nameof(IAPManager)} Initialization Started");
        // Entries without a store id can't be looked up, so they are left out of the request but
        // stay in the catalogue.
        _service.ListAvailableProducts(_shopProducts.FindAll(static entry => !string.IsNullOrEmpty(entry.idGooglePlay)), available =>
        {
            if (!available.IsSuccess)
            {
                Fail(available.Error);
                return;
            }

            // Must be set before the owned products are handled, because FillCatalogue looks up
            // each entry in this list.
            _qnProducts = available.Value;
            LogStep("OnInitialized");
            _service.ListOwnedProducts(Finish);
        });

        void Finish(StoreAnswer<List<string>> owned)
        {
            if (!owned.IsSuccess)
            {
                Fail(owned.Error);
                return;
            }

            // The order matters. The catalogue is filled first, so the callback sees prices and
            // ownership. The flags come next, because RequestNonConfirmedProducts does nothing
            // until they are set. It runs last, so a handler that the callback attaches to
            // OnPendingProductsFetched still gets the list.
            FillCatalogue(owned.Value);
            (_isInitializing, _isInitialized) = (false, true);
            initComplete(IAPOperationStatus.Success, "Success", _shopProducts);
            RequestNonConfirmedProducts();
        }

        void Fail(StoreError error)
        {
            _isInitializing = false;
            ReportListingError("c_iap_error", error);
            initComplete(IAPOperationStatus.Fail, error.Message, null);
        }
    }

    /// <summary>Does nothing before the manager is initialised, which asks for them anyway.</summary>
    public void RequestNonConfirmedProducts()
    {
        // Before this point the service may be unset. Finish makes the same request once the flag
        // is true.
        if (!_isInitialized)
            return;

        _service.ListNonConfirmedPurchases(records =>
        {
            if (records.IsSuccess)
            {
                OnPendingProductsFetched?.Invoke(IAPOperationStatus.Success, "Success", records.Value);
                return;
            }

            OnPendingProductsFetched?.Invoke(IAPOperationStatus.Fail, $"Pending purchases can't be listed: {records.Error.Message}", null);
            ReportListingError("c_iap_error", records.Error);
        });
    }

    /// <summary>Logs only when the catalogue asks for it.</summary>
    public void LogStep(string line)
    {
        if (_debug)
            Log.Info(line);
    }

    private static void ReportListingError(string eventName, StoreError error)
    {
        Quendle.trackEvent(eventName, 0, 0, 0, error.Message);
        Log.Info($"{nameof(IAPManager)}: {error}");
    }

    /// <summary>
    /// Joins the store's two lists into the catalogue by id. An entry that the store does not offer
    /// is logged and keeps its values, even if it is owned.
    /// </summary>
    private void FillCatalogue(List<string> ownedIds)
    {
        foreach (string id in ownedIds.Where(id => EntryOf(id) == null))
            Log.Warning($"The owned product {id} was not found in the catalogue.");

        foreach (StoreProduct entry in _shopProducts)
        {
            if (AvailableOf(entry.idGooglePlay) is not { } product)
            {
                Log.Warning($"The product {entry.idGooglePlay} was not found in the available products.");
            }
            else if (!ownedIds.Contains(entry.idGooglePlay))
            {
                // Store texts and prices are copied only for products that are not owned. An owned
                // non-consumable is marked active instead, and an owned consumable is left
                // unchanged.
                entry.localizedPriceString = product.LocalizedPrice;
                // The cast drops the fraction, so 4.99 becomes 4. The text for display is
                // localizedPriceString.
                entry.price = (int)product.Price;
                entry.isoCurrencyCode = product.CurrencyCode;
                entry.localizedTitle = product.Name;
                entry.localizedDescription = product.Description;
                entry.availableInWebStore = product.IsInWebStore;
            }
            else if (entry.productType != ProductType.Consumable)
            {
                (entry.active, entry.availableInWebStore) = (true, product.IsInWebStore);
            }
        }
    }
}
