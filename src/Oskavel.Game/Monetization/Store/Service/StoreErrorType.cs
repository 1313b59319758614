/*
 * Names the reasons that a StoreError can give; the comments below tell when TestStore uses some
 * of them.
 */
namespace Oskavel.Game.Monetization.Store.Service;

/// <summary>Why a store refuses a request. Analytics events carry the names.</summary>
public enum StoreErrorType
{
    Unknown = 0,
    ServerValidation = 1,
    NoInternet = 2,
    UserCancelled = 3,
    EmptyProductIds = 4,
    MissingPaymentProvider = 5,
    PurchaseInProgress = 6,
    /// <summary>
    /// Given for a payment left pending, and for a new purchase while an earlier one of that
    /// product is unconfirmed.
    /// </summary>
    PurchaseIsPending = 7,
    ProductAlreadyBought = 8,
    ItemAlreadyOwned = 9,
    /// <summary>
    /// Given when the record to confirm is not pending, as on a second confirmation.
    /// </summary>
    NotOwned = 10,
    PaymentInterrupted = 11,
    BadDeepLinkParameters = 12,
    MissingWebPageURL = 13,
    OffstoreWebPageURLMissing = 14,
    WebPageEmptyResponse = 15,
    OffstoreWebPageEmptyResponse = 16,
    WebPageBadResponse = 17,
    OffstoreWebPageBadResponse = 18,
    Redirect = 19,
    ProductNotSupported = 20,
    GoogleServiceDisconnected = 21,
}
