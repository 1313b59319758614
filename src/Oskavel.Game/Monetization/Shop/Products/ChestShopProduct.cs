using Newtonsoft.Json;
using Oskavel.Engine.App;
using Oskavel.Game.Core;
using Oskavel.Game.Monetization.Shop.Items;
using Oskavel.Game.Rewards.Chests;

namespace Oskavel.Game.Monetization.Shop.Products;

/// <summary>A chest that is sold for gems or coins, free at the first opening, or given for an advertisement once per cooldown.</summary>
public sealed class ChestShopProduct()
    : ShopProduct(ShopProductsTypes.ChestShopProduct), IChestProduct, IHardProduct, ISoftProduct, ITimeProduct, IShopItemContainer
{
    private string? _lastClaimKey;
    private string? _attemptsKey;
    private DateTime? _lastClaimTime;

    [JsonProperty]
    public ChestShopItem? ChestItem { get; init; }

    [JsonProperty]
    public int PriceHard { get; init; }

    [JsonProperty]
    public int PriceSoft { get; init; }

    /// <summary>The cooldown of the advertisement, in seconds.</summary>
    [JsonProperty]
    public int Time { get; init; }

    public override bool HasNotification() => IsRewardAvailable() || IsFree();

    public override bool IsAvailable() => true;

    public ChestPlacement GetPlacement() => ChestItem?.ChestPlacement ?? default;

    public int GetHardPrice() => PriceHard;

    public int GetSoftPrice() => PriceSoft;

    public int GetTime() => Time;

    public bool IsRewardAvailable() => Time >= 1 && GetSecondsLeft() <= 0;

    public int GetRemainingSeconds() => Time < 1 ? -1 : (int)Math.Clamp(GetSecondsLeft(), 0, int.MaxValue);

    public void ResetCooldown()
    {
        _lastClaimTime = null;
        GameModel.SetStringParam(GetLastClaimKey(), "");
    }

    public IReadOnlyList<ShopItem> GetItems() => ChestItem == null ? [] : [ChestItem];

    public string GetLastClaimKey() => _lastClaimKey ??= $"ChestShopProduct_RewardClaim_{ID}";

    public bool IsFirstAttempt() => GameModel.GetIntParam(_attemptsKey ??= ChestManager.SaveKey(GetPlacement()), 0).Value < 1;

    /// <summary>The first single chest of each kind is free.</summary>
    public bool IsFree() => GetPlacement() is ChestPlacement.CommonX1 or ChestPlacement.RareX1 && IsFirstAttempt();

    /// <summary>Starts the cooldown.</summary>
    public void MarkRewardClaimed()
    {
        _lastClaimTime = Runtime.Current.Clock.UtcNow;
        StoredTime.SetRoundTrip(GetLastClaimKey(), _lastClaimTime.Value);
    }

    /// <summary>How the chest is paid for in its current state.</summary>
    public ChestPurchaseSource GetPurchaseSource()
    {
        if (IsFree())
            return ChestPurchaseSource.Free;
        if (IsRewardAvailable())
            return ChestPurchaseSource.Reward;

        return (PriceHard >= 1, PriceSoft >= 1) switch
        {
            (true, true) => ChestPurchaseSource.Mixed,
            (true, false) => ChestPurchaseSource.Hard,
            (false, true) => ChestPurchaseSource.Soft,
            _ => ChestPurchaseSource.Free,
        };
    }

    /// <summary>
    /// 0 when no claim is stored. A claim in the future, as after the clock was set back, is moved to now, so that the wait is
    /// never longer than one cooldown.
    /// </summary>
    private double GetSecondsLeft()
    {
        DateTime now = Runtime.Current.Clock.UtcNow;
        if ((_lastClaimTime ??= StoredTime.GetRoundTrip(GetLastClaimKey())) is not { } claimed)
            return 0;
        if (claimed <= now)
            return Time - (now - claimed).TotalSeconds;

        MarkRewardClaimed();
        return Time;
    }
}
