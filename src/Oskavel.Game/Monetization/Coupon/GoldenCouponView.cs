using Oskavel.Game.Monetization.Shop;
using Oskavel.Game.Ui.Framework;
using R3;

namespace Oskavel.Game.Monetization.Coupon;

/// <summary>A part of the interface that shows something only while a coupon is active.</summary>
public abstract class GoldenCouponView : UIElementBase
{
    private readonly SerialDisposable _following = new();

    /// <summary>Shows the present state at once, and then every change. It replaces an earlier call.</summary>
    protected void Follow(ShopManager shop) => _following.Disposable = shop.GoldenCouponController
        .Select(static controller => controller == null
            ? Observable.Return<GoldenCouponController?>(null)
            : controller.HasActiveCoupon.CombineLatest(controller.StartedGoldenCoupon, (isActive, started) => isActive && started != null ? controller : null))
        .Switch()
        .Where(_ => !IsDestroyed)
        .Subscribe(controller => Object.SetActive(controller != null && TryShow(controller, controller.StartedGoldenCoupon.Value!)));

    /// <summary>Fills the view for an active coupon. Returns false if it has nothing to show for that coupon.</summary>
    protected abstract bool TryShow(GoldenCouponController controller, StartedGoldenCouponData started);

    protected override void OnDestroy()
    {
        _following.Dispose();
        base.OnDestroy();
    }
}
