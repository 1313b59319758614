using Newtonsoft.Json;
using Oskavel.Game.Core;
using Oskavel.Game.Core.RemoteSettings;

namespace Oskavel.Game.Monetization.Coupon;

/// <summary>The golden coupons. A readable remote list, also an empty one, replaces the authored list.</summary>
public sealed class GoldenCouponConfig
{
    [JsonProperty("Coupons")]
    private List<GoldenCouponConfigItem> _coupons = [];

    private List<GoldenCouponConfigItem>? _cachedGoldenCoupons;

    /// <summary>The list is chosen at the first call and kept.</summary>
    public IReadOnlyList<GoldenCouponConfigItem> GetCoupons() => _cachedGoldenCoupons ??= ReadRemote() ?? _coupons;

    /// <summary>Null when no coupon has the id.</summary>
    public GoldenCouponConfigItem? GetCoupon(string id) => GetCoupons().FirstOrDefault(coupon => coupon.Id == id);

    /// <summary>Replaces the authored list. It has no effect after the first <see cref="GetCoupons"/>.</summary>
    public void SetCoupons(List<GoldenCouponConfigItem> coupons) => _coupons = coupons;

    private static List<GoldenCouponConfigItem>? ReadRemote() =>
        RemoteRecords.Read<List<GoldenCouponConfigItem>>(QuendleExt.Remote?.shop_golden_coupon_config);
}
