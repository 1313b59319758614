using Newtonsoft.Json;
using Oskavel.Engine.App;
using Oskavel.Game.Core;
using Oskavel.Game.Monetization.Shop.Conditions;
using Oskavel.Game.Monetization.Shop.Items;
using Oskavel.Game.Monetization.Store;

namespace Oskavel.Game.Monetization.Shop.Products;

/// <summary>A bundle that is sold for money, possibly for a limited time or a limited number of times.</summary>
public sealed class SpecialOfferShopProduct() : ShopProduct(ShopProductsTypes.SpecialOfferShopProduct), IStoreProduct, IShopItemContainer
{
    private DateTime? _offerIssuedTime;

    [JsonProperty]
    public string NameKeyCode { get; init; } = "";

    [JsonProperty("DescrKey")]
    public string DescriptionKeyCode { get; init; } = "";

    [JsonProperty]
    public ShopProductNames StoreProductName { get; init; }

    /// <summary>Where it may show by itself.</summary>
    [JsonProperty("OfferShowPlacement")]
    public List<OfferPlacement> Placements { get; init; } = [];

    /// <summary>0 means no limit.</summary>
    [JsonProperty("LifeTime")]
    public int LifeTimeSeconds { get; init; }

    /// <summary>How many purchases are allowed; 0 means no limit.</summary>
    [JsonProperty]
    public int BoughtCount { get; init; }

    /// <summary>The lower value comes first.</summary>
    [JsonProperty]
    public int Priority { get; init; }

    [JsonProperty]
    public List<ShopItem> ShopItems { get; init; } = [];

    private IEnumerable<string> UnlockKeys => ShopItems.OfType<FeatureShopItem>().SelectMany(static item => item.GetFilledKeys());

    private string IssuedTimeKey => $"SpecialOffer_IssuedTime_{GetSaveKey()}";

    /// <summary>Null when the offer was never issued.</summary>
    private double? SecondsLeft => LifeTimeSeconds - (Runtime.Current.Clock.UtcNow - _offerIssuedTime)?.TotalSeconds;

    public override bool HasNotification() => false;

    /// <summary>False once it is bought out or expired, or when the player owns something that it unlocks.</summary>
    public override bool IsAvailable() =>
        !(NonConsumable && GetBoughtCount() != 0)
        && !(BoughtCount != 0 && GetBoughtCount() >= BoughtCount)
        && !IsExpired()
        && !UnlockKeys.Any(static key => GameModel.IsUnlocked(key));

    public override void RegisterBought() => Runtime.Current.Preferences.SetInt(GetBoughtCountKey(), GetBoughtCount() + 1);

    public override void RestoreBought()
    {
        foreach (string key in UnlockKeys)
            GameModel.SetUnlock(key, UnlockState.Unlocked, nameof(SpecialOfferShopProduct));
    }

    public ShopProductNames GetProductName() => StoreProductName;

    public IReadOnlyList<ShopItem> GetItems() => ShopItems;

    /// <summary>Starts the lifetime.</summary>
    public void MarkAsIssued()
    {
        _offerIssuedTime = Runtime.Current.Clock.UtcNow;
        if (LifeTimeSeconds != 0)
            StoredTime.SetRoundTrip(IssuedTimeKey, _offerIssuedTime.Value);
    }

    /// <summary>Goes on with the stored lifetime. Returns false if that is over, unreadable, or begins in the future.</summary>
    public bool TryResumeLifetime()
    {
        if (StoredTime.GetRoundTrip(IssuedTimeKey) is not { } issued)
            return false;

        double age = (Runtime.Current.Clock.UtcNow - issued).TotalSeconds;
        if (age < 0 || age >= LifeTimeSeconds)
            return false;

        _offerIssuedTime = issued;
        return true;
    }

    /// <summary>Lets an expired offer be issued again.</summary>
    public void ClearIssuedTime() => _offerIssuedTime = null;

    public bool IsExpired() => LifeTimeSeconds != 0 && SecondsLeft <= 0;

    /// <summary>-1 without a lifetime; 0 when the offer was never issued.</summary>
    public int GetRemainingSeconds() => LifeTimeSeconds == 0 ? -1 : (int)Math.Clamp(SecondsLeft ?? 0, 0, int.MaxValue);

    public bool IsOfferShowAtPlacement(OfferPlacementTypes placement) => GetConditionsForPlacement(placement) != null;

    /// <summary>Null when the offer doesn't show at this placement.</summary>
    public IReadOnlyList<OfferConditionBase>? GetConditionsForPlacement(OfferPlacementTypes placement) =>
        Placements.Find(entry => entry.Type == placement)?.Conditions;
}
