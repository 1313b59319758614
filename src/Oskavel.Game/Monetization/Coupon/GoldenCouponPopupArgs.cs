namespace Oskavel.Game.Monetization.Coupon;

public sealed class GoldenCouponPopupArgs
{
    /// <summary>Keeps the popup open even if the coupon has ended by the time it opens.</summary>
    public bool ForceShow { get; init; }
}
