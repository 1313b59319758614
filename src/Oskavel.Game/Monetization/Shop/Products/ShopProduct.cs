using Newtonsoft.Json;
using Newtonsoft.Json.Converters;
using Oskavel.Engine.App;
using Oskavel.Game.Monetization.Store;

namespace Oskavel.Game.Monetization.Shop.Products;

/// <summary>Something that the shop sells. Ask for its interfaces, not for its class, to learn how it is paid and what it grants.</summary>
[JsonObject(MemberSerialization.OptIn)]
[JsonConverter(typeof(ShopProductSerializationConverter))]
public abstract class ShopProduct(ShopProductsTypes type)
{
    [JsonProperty("Id")]
    public string ID { get; init; } = "";

    /// <summary>It can be bought once. Despite its name, the JSON key holds this flag and not its negation.</summary>
    [JsonProperty("IsConsumable")]
    public bool NonConsumable { get; init; }

    [JsonProperty("Type"), JsonConverter(typeof(StringEnumConverter))]
    public ShopProductsTypes ShopProductsType { get; } = type;

    /// <summary>The store of the latest purchase for money.</summary>
    [JsonProperty, JsonConverter(typeof(StringEnumConverter))]
    public PurchaseStoreKind PurchaseStore { get; set; }

    public string GetSaveKey() => string.IsNullOrWhiteSpace(ID) ? "emptyNameOnShopProduct" : ID;

    public string GetBoughtCountKey() => $"ShopProduct_BoughtCount_{GetSaveKey()}";

    public virtual int GetBoughtCount() => Runtime.Current.Preferences.GetInt(GetBoughtCountKey());

    /// <summary>Whether the player can take it without paying now.</summary>
    public abstract bool HasNotification();

    public abstract bool IsAvailable();

    /// <summary>Called for every purchase, also for a restored one.</summary>
    public virtual void RegisterBought()
    {
    }

    /// <summary>Gives back the permanent part of an earlier purchase.</summary>
    public virtual void RestoreBought()
    {
    }
}
