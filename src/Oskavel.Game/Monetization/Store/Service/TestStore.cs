using System.Globalization;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Game.PublisherSdk;
using R3;

namespace Oskavel.Game.Monetization.Store.Service;

/// <summary>
/// The purchase service: a local store that charges no money. Every request is answered once, on the main thread; all but a
/// confirmation in a later frame.
/// </summary>
public sealed class TestStore : Component
{
    /// <summary>Long enough to read that no money is charged.</summary>
    public const float PaymentSeconds = 1.6f;

    /// <summary>After this time the store reminds the game of a payment that is still not confirmed.</summary>
    public const float ReminderSeconds = 8;

    private static readonly StoreError NoNetwork = new(StoreErrorType.NoInternet, "There is no network.");

    private readonly CompositeDisposable _timers = new();
    private readonly Dictionary<string, AvailableProduct> _shelf = [];

    /// <summary>Payments whose purchase has not been answered yet. They are not listed as unconfirmed.</summary>
    private readonly HashSet<PurchaseRecord> _unanswered = [];

    public TestStoreModes Mode { get; set; }

    public TestStoreLedger Ledger => field ??= TestStoreLedger.Load();

    /// <summary>Puts the requested products on sale, at their list prices. One without a valid price is left out.</summary>
    public void ListAvailableProducts(IReadOnlyList<StoreProduct> requests, Action<StoreAnswer<List<AvailableProduct>>> answer) => Answer(answer, () =>
    {
        if (requests.Count == 0)
            return new StoreError(StoreErrorType.EmptyProductIds, "No product was requested.");

        foreach (StoreProduct request in requests.Where(static request => request.listPrice is > 0 and < int.MaxValue))
        {
            string price = request.listPrice.ToString("$0.00", CultureInfo.InvariantCulture);
            _shelf.TryAdd(request.idGooglePlay, new AvailableProduct(
                request.idGooglePlay, request.productName, request.productType, "Sold by the test store", request.listPrice, "USD", price, IsInWebStore: true));
        }

        return _shelf.Values.ToList();
    });

    /// <summary>Answers with the ids of the owned non-consumables and subscriptions. Restoring asks the same.</summary>
    public void ListOwnedProducts(Action<StoreAnswer<List<string>>> answer) => Answer(answer, () => Ledger.Owned.ToList());

    public void ListNonConfirmedPurchases(Action<StoreAnswer<List<PurchaseRecord>>> answer) =>
        Answer(answer, () => Ledger.Pending.Except(_unanswered).ToList());

    /// <summary>
    /// The payment is booked at once, so a process that is killed before the answer finds it unconfirmed at its next start. It is in
    /// the copy of the preferences too: should their file be damaged later, nothing that was paid is lost.
    /// </summary>
    public void Purchase(string productId, PurchaseStoreKind store, Action<StoreAnswer<PurchaseRecord>> answer)
    {
        if (RefusalOf(productId) is { } refusal)
        {
            After(PaymentSeconds, () => answer(refusal));
            return;
        }

        var record = new PurchaseRecord(++Ledger.Payments, productId, store);
        Ledger.Pending.Add(record);
        Ledger.Save();
        Runtime.Current.Preferences.KeepCopy();
        _unanswered.Add(record);
        StoreAnswer<PurchaseRecord> result = record;
        if (Mode == TestStoreModes.LeavePending)
            result = new StoreError(StoreErrorType.PurchaseIsPending, "The payment is pending.");
        After(PaymentSeconds, () =>
        {
            _unanswered.Remove(record);
            After(ReminderSeconds, () => Remind(record));
            answer(result);
        });
    }

    /// <summary>Returns null when the purchase is now confirmed. The caller must grant it within this frame.</summary>
    public StoreError? Confirm(PurchaseRecord record)
    {
        if (Mode == TestStoreModes.NoNetwork)
            return NoNetwork;
        if (Mode == TestStoreModes.FailConfirmation)
            return new StoreError(StoreErrorType.ServerValidation, "The purchase could not be validated.");
        if (!Ledger.Pending.Remove(record))
            return new StoreError(StoreErrorType.NotOwned, "No such purchase waits for its confirmation.");

        if (_shelf.GetValueOrDefault(record.ProductId) is { Type: not ProductType.Consumable })
            Ledger.Owned.Add(record.ProductId);
        Ledger.Save();
        return null;
    }

    protected override void OnDestroy() => _timers.Dispose();

    private StoreError? RefusalOf(string productId) => Mode switch
    {
        TestStoreModes.NoNetwork => NoNetwork,
        TestStoreModes.Cancel => new StoreError(StoreErrorType.UserCancelled, "The purchase was cancelled."),
        TestStoreModes.Fail => new StoreError(StoreErrorType.Unknown, "The payment was refused."),
        _ when !_shelf.ContainsKey(productId) => new StoreError(StoreErrorType.ProductNotSupported, "The product is not on sale."),
        _ when Ledger.Owned.Contains(productId) => new StoreError(StoreErrorType.ItemAlreadyOwned, "The product is owned already."),
        _ when Ledger.Pending.Exists(record => record.ProductId == productId) =>
            new StoreError(StoreErrorType.PurchaseIsPending, "An earlier purchase of the product is pending."),
        _ => null,
    };

    private void Remind(PurchaseRecord record)
    {
        if (Ledger.Pending.Contains(record))
            Quendle.config.nonConfirmedPurchaseReceived?.Invoke();
    }

    private void Answer<T>(Action<StoreAnswer<T>> answer, Func<StoreAnswer<T>> lookUp)
        where T : class =>
        After(0, () => answer(Mode == TestStoreModes.NoNetwork ? NoNetwork : lookUp()));

    private void After(float seconds, Action action) => Runtime.Current.Timers.After(seconds, action, realTime: true).AddTo(_timers);
}
