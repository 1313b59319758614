/*
 * Shows the coupon's multiplier as a small golden tag on one product's card. AddTo creates the
 * flag hidden, and Init names the product and starts following the shop's coupon. From then on
 * TryShow decides at each change whether the flag is visible.
 */
using System.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Monetization.Shop;
using Oskavel.Game.Ui.Framework;

namespace Oskavel.Game.Monetization.Coupon;

/// <summary>The multiplier, on a product that the active coupon lists.</summary>
public sealed class GoldenCouponMultiplierFlag : GoldenCouponView
{
    private Label _multiplierLabel = null!;
    private string _productId = "";

    /// <summary>Pins a flag to the upper left corner of a product's card. It is hidden until <see cref="Init"/>.</summary>
    public static GoldenCouponMultiplierFlag AddTo(UiNode card)
    {
        GoldenCouponMultiplierFlag flag = new UITemplate<GoldenCouponMultiplierFlag>().Create(card);
        flag.Object.SetActive(false);
        return flag;
    }

    public void Init(string productId, ShopManager shop)
    {
        // Set before Follow, which shows the present state at once and so may already need the id
        // in TryShow.
        _productId = productId;
        Follow(shop);
    }

    protected override void Build(UiNode root)
    {
        root.Add<LayoutItem>(item => item.IsIgnored = true);
        root.At(Align.TopLeft, new Vector2(84, 44), new Vector2(-6, 2)).LocalEuler = new Vector3(0, 0, 8);
        Image flag = root.AddPanel(CouponLooks.GoldPanel(radius: 14), "Flag");
        flag.TakesHits = false;
        _multiplierLabel = flag.Node.Fill().AddMultiplier(size: 32);
    }

    protected override bool TryShow(GoldenCouponController controller, StartedGoldenCouponData started)
    {
        // The label scales digits of 64 down to 32, so the marks of 42 appear at 21.
        _multiplierLabel.Text = CouponLooks.GetTextForMultiplier(started.Coupon.Multiplier, smallSize: 42);
        return controller.CanModifyProduct(_productId);
    }
}
