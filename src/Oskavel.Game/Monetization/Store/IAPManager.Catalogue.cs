using Oskavel.Engine.App;
using Oskavel.Game.Monetization.Store.Service;

namespace Oskavel.Game.Monetization.Store;

/// <summary>Queries by product name. Without an answer they log why, and return "-", 0 or false.</summary>
public sealed partial class IAPManager
{
    private const string Unknown = "-";

    /// <summary>Null for a text that is no product's name.</summary>
    public static ShopProductNames? ConvertNameToShopProduct(string? name) =>
        name != null && Enum.IsDefined(typeof(ShopProductNames), name) ? Enum.Parse<ShopProductNames>(name) : null;

    public string GetLocalizedPriceString(ShopProductNames name) => AskStore(name)?.LocalizedPrice ?? Unknown;

    /// <summary>Without its fraction: 1 for 1.99.</summary>
    public int GetPrice(ShopProductNames name) => (int)(AskStore(name)?.Price ?? 0);

    public string GetIsoCurrencyCode(ShopProductNames name) => AskStore(name)?.CurrencyCode ?? Unknown;

    public bool IsAvailableInWebStore(ShopProductNames name) => AskStore(name)?.IsInWebStore ?? false;

    public string GetProductId(ShopProductNames name) => GetProduct(name)?.idGooglePlay ?? Unknown;

    /// <summary>Needs only the catalogue, and logs nothing.</summary>
    public bool IsProductAvailableOnPlatform(ShopProductNames name) => !string.IsNullOrEmpty(EntryOf(name)?.idGooglePlay);

    /// <summary>The catalogue's entry, with its type, value, title, description and whether it is owned; else null.</summary>
    public StoreProduct? GetProduct(ShopProductNames name)
    {
        if (!IsInitialized())
        {
            Log.Info("Not Initialized -> Call IAPManager.Instance.InitializeIAPManager() before anything else");
            return null;
        }

        StoreProduct? entry = EntryOf(name);
        if (entry == null)
            Log.Error($"No ShopProduct found for product name {name}");
        return entry;
    }

    private AvailableProduct? AskStore(ShopProductNames name)
    {
        if (GetProduct(name) is not { } entry)
            return null;

        AvailableProduct? product = AvailableOf(entry.idGooglePlay);
        if (product == null)
            Log.Error($"The store has no product with the id {entry.idGooglePlay}");
        return product;
    }

    private StoreProduct? EntryOf(ShopProductNames name)
    {
        string text = name.ToString();
        return _shopProducts.Find(entry => entry.productName == text);
    }

    private StoreProduct? EntryOf(string id) => _shopProducts.Find(entry => entry.idGooglePlay == id);

    private AvailableProduct? AvailableOf(string id) => _qnProducts.Find(product => product.Id == id);
}
