using Oskavel.Engine.App;
using Oskavel.Game.Core;

namespace Oskavel.Game.Monetization.Coupon;

/// <summary>A coupon that is active, or in the restore period that follows. All times are UTC.</summary>
public sealed class StartedGoldenCouponData
{
    private StartedGoldenCouponData(GoldenCouponConfigItem coupon) => Coupon = coupon;

    public GoldenCouponConfigItem Coupon { get; }

    public DateTime ActivationTime { get; private set; }

    public DateTime ActivationStopTime { get; private set; }

    /// <summary>From then on a new coupon may start.</summary>
    public DateTime RestorePeriodStopTime { get; private set; }

    /// <summary>Whether its popup has opened by itself in this run of the program.</summary>
    public bool AutomaticBannerShown { get; internal set; }

    /// <summary>The whole seconds until it stops being active; 0 afterwards.</summary>
    public int SecondsLeft => (int)Math.Clamp((ActivationStopTime - Now).TotalSeconds, 0, int.MaxValue);

    /// <summary>Also false while the clock is earlier than the activation time.</summary>
    internal bool IsActive => ActivationTime <= Now && Now < ActivationStopTime;

    internal bool IsRestorePeriodOver => Now >= RestorePeriodStopTime;

    private static DateTime Now => Runtime.Current.Clock.UtcNow;

    /// <summary>Starts the coupon now, and stores it.</summary>
    internal static StartedGoldenCouponData Start(GoldenCouponConfigItem coupon)
    {
        var started = new StartedGoldenCouponData(coupon);
        started.ActivateFor(coupon.CouponDuration);
        return started;
    }

    /// <summary>The stored coupon; null when there is none, or it is no longer configured or enabled.</summary>
    internal static StartedGoldenCouponData? Load(GoldenCouponConfig config)
    {
        string id = Stored(GameKeys.GoldenCoupon.CurrentCoupon);
        if (id == "" || Stored(GameKeys.GoldenCoupon.ActivationTime) == "")
            return null;

        if (config.GetCoupon(id) is not { Enabled: true } coupon)
        {
            Log.Info($"Can't start coupon {id}: config is null or disabled");
            return null;
        }

        return new StartedGoldenCouponData(coupon)
        {
            ActivationTime = LoadDateTimeFromGameModel(GameKeys.GoldenCoupon.ActivationTime),
            ActivationStopTime = LoadDateTimeFromGameModel(GameKeys.GoldenCoupon.ActivationStopTime),
            RestorePeriodStopTime = LoadDateTimeFromGameModel(GameKeys.GoldenCoupon.RestoreStopTime),
        };
    }

    /// <summary>Begins the restore period now. No active time is left, so setting the clock back doesn't return the coupon.</summary>
    internal void UseUp() => ActivateFor(TimeSpan.Zero);

    private static string Stored(string key) => GameModel.GetStringParam(key, "").Value;

    private static DateTime LoadDateTimeFromGameModel(string key)
    {
        if (StoredTime.GetBinary(key) is { } time)
            return time;

        Log.Error($"Can't parse DateTime for key: {key}");
        return default;
    }

    /// <summary>A span that reaches past the last date ends there.</summary>
    private static DateTime After(DateTime time, TimeSpan span) => time.AddTicks(Math.Min(span.Ticks, (DateTime.MaxValue - time).Ticks));

    private void ActivateFor(TimeSpan duration)
    {
        ActivationTime = Now;
        ActivationStopTime = After(ActivationTime, duration);
        RestorePeriodStopTime = After(ActivationStopTime, Coupon.CouponRepeatDelay);
        GameModel.SetStringParam(GameKeys.GoldenCoupon.CurrentCoupon, Coupon.Id);
        StoredTime.SetBinary(GameKeys.GoldenCoupon.ActivationTime, ActivationTime);
        StoredTime.SetBinary(GameKeys.GoldenCoupon.ActivationStopTime, ActivationStopTime);
        StoredTime.SetBinary(GameKeys.GoldenCoupon.RestoreStopTime, RestorePeriodStopTime);
    }
}
