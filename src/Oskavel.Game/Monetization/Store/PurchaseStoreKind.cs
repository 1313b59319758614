namespace Oskavel.Game.Monetization.Store;

/// <summary>The store through which a product is bought.</summary>
public enum PurchaseStoreKind
{
    /// <summary>The platform's store.</summary>
    AppStore = 0,

    /// <summary>The publisher's web payment, which gives more currency.</summary>
    QuenPay = 1,
    WebShop = 2,
}
