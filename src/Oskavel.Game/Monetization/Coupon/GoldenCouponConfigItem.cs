using Newtonsoft.Json;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Monetization.Shop.Conditions;

namespace Oskavel.Game.Monetization.Coupon;

/// <summary>One coupon: when it starts, how long it lasts, and what it multiplies.</summary>
public sealed class GoldenCouponConfigItem
{
    public string Id { get; set; } = "";

    /// <summary>The products that it applies to.</summary>
    public string[] ProductIds { get; set; } = [];

    /// <summary>A disabled coupon neither starts nor comes back after a restart.</summary>
    public bool Enabled { get; set; }

    /// <summary>How long it is active, like "1d 2h".</summary>
    public string Duration
    {
        get;
        set => (field, CouponDuration) = (value, TimeSpanExtensions.FromConfigString(value));
    } = "";

    /// <summary>How long no coupon starts after it, like "3d".</summary>
    public string RepeatDelay
    {
        get;
        set => (field, CouponRepeatDelay) = (value, TimeSpanExtensions.FromConfigString(value));
    } = "";

    public float Multiplier { get; set; }

    public bool ApplyToHard { get; set; }

    public bool ApplyToSoft { get; set; }

    /// <summary>All must hold for it to start.</summary>
    public List<OfferConditionBase> Conditions { get; set; } = [];

    [JsonIgnore]
    public TimeSpan CouponDuration { get; private set; }

    [JsonIgnore]
    public TimeSpan CouponRepeatDelay { get; private set; }
}
