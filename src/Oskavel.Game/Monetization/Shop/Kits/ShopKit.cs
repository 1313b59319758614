using Newtonsoft.Json;
using Newtonsoft.Json.Converters;
using Oskavel.Engine.App;
using Oskavel.Engine.Streams;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.Monetization.Shop.Products;
using R3;

namespace Oskavel.Game.Monetization.Shop.Kits;

/// <summary>One section of the shop.</summary>
[JsonObject(MemberSerialization.OptIn)]
[JsonConverter(typeof(ShopKitsSerializationConverter))]
public abstract class ShopKit(ShopKitsTypes type)
{
    private readonly EventStream<ShopProduct> _productBought = new();
    private readonly List<ShopProduct> _products = [];
    private ShopManager _shopManager = null!;

    /// <summary>The unlock key that opens the kit; empty for a kit that is always open.</summary>
    [JsonProperty]
    public string Id { get; init; } = "";

    [JsonProperty("KitProductsType"), JsonConverter(typeof(StringEnumConverter))]
    public ShopKitProductsTypes ShopKitProductsType { get; init; }

    /// <summary>The text key of the title. It also names the counter of the kit's purchases.</summary>
    [JsonProperty("NameLocKey")]
    public string NameKey { get; init; } = "";

    [JsonProperty("DescrLocKey")]
    public string DescriptionKey { get; init; } = "";

    /// <summary>The ids of its products, in the order in which they are shown.</summary>
    [JsonProperty]
    public List<string> ItemIds { get; init; } = [];

    [JsonProperty]
    public int ColumnsCount { get; init; } = 1;

    [JsonProperty("Type"), JsonConverter(typeof(StringEnumConverter))]
    public ShopKitsTypes KitType { get; } = type;

    /// <summary>The products that were available when the list was last built.</summary>
    public IReadOnlyList<ShopProduct> Products => _products;

    public void Init(ShopManager shopManager) => _shopManager = shopManager;

    /// <summary>The members are fixed by the first call that finds any; later calls only leave out those that are unavailable.</summary>
    public virtual List<ShopProduct> GetAvailableProducts()
    {
        if (_products.Count == 0)
            BuildProducts(static _ => true);
        return _products.FindAll(product => product.IsAvailable() && IsAvailableOnPlatform(product));
    }

    public virtual void ProductBought(ShopProduct product)
    {
        string key = GetBoughtCountSaveKey();
        Runtime.Current.Preferences.SetInt(key, Runtime.Current.Preferences.GetInt(key) + 1);
        _productBought.Announce(product);
    }

    public virtual bool IsAvailable() =>
        GetAvailableProducts().Count > 0 && (string.IsNullOrWhiteSpace(Id) || GameModel.IsUnlocked(Id));

    public Observable<ShopProduct> ProductBoughtAsObservable() => _productBought;

    public bool IsAvailableOnPlatform(ShopProduct product) =>
        product is not IStoreProduct sold || _shopManager.IsProductAvailableOnPlatform(sold.GetProductName());

    public string GetBoughtCountSaveKey() => $"ShopKit_BoughtCount_{NameKey}";

    /// <summary>Replaces <see cref="Products"/> with the available products that pass the filter. Unknown ids are skipped.</summary>
    protected void BuildProducts(Func<ShopProduct, bool> filter)
    {
        _products.Clear();
        foreach (string id in ItemIds)
        {
            if (_shopManager.Config.GetShopProduct(id) is { } product && product.IsAvailable() && filter(product))
                _products.Add(product);
        }
    }
}
