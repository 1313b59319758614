namespace Oskavel.Game.Monetization.Store;

/// <summary>An entry of the catalogue. The first five fields are authored; the others are filled from the store's answers.</summary>
public sealed class StoreProduct
{
    /// <summary>The name of a <see cref="ShopProductNames"/> value.</summary>
    public string productName = "";

    public ProductType productType;

    /// <summary>Its id in the store. An entry without one is not offered.</summary>
    public string idGooglePlay = "";

    /// <summary>The amount that it gives, for the log. The shop's product defines what is granted.</summary>
    public int value;

    /// <summary>The price that the test store asks for it.</summary>
    public float listPrice;

    public string localizedPriceString = "";

    /// <summary>The price without its fraction.</summary>
    public int price;

    public string isoCurrencyCode = "";
    public string localizedTitle = "";
    public string localizedDescription = "";
    public bool availableInWebStore;

    /// <summary>Where it was last bought.</summary>
    public PurchaseStoreKind purchaseStore;

    /// <summary>Whether the player owns it. Never true for a consumable.</summary>
    public bool active;
}
