/*
 * Builds a golden row with the coupon's ticket, a title and the time left. It finds the shop's
 * manager by itself when it wakes, so its creator has no method to call. TryShow then fills in the
 * multiplier and points the countdown at the started coupon.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Monetization.Shop;

namespace Oskavel.Game.Monetization.Coupon;

/// <summary>The shop's first row while a coupon is active.</summary>
public sealed class GoldenCouponShopHeader : GoldenCouponView
{
    private const float Height = 124;

    private Label _multiplierText = null!;
    private CouponCountdown _countdown = null!;

    protected override void Build(UiNode root)
    {
        root.Add<LayoutItem>(item => item.MinHeight = item.PreferredHeight = Height);
        root.Add<Image>((CouponLooks.GoldPanel(radius: 24) with { Color = Color.Parse("FFEDB8") }).ApplyTo);
        root.Add<RowLayout>(row => (row.Spacing, row.Align) = (28, Align.Center));
        (_, _multiplierText, _) = root.AddTicket(width: 190);

        // The title takes the upper 44 and the time the lower 40, which together make up the
        // height of 84.
        UiNode texts = root.AddChild(new UiNode("Texts") { SizeDelta = new Vector2(270, 84) });
        Label title = texts.AddText(Localization.LocalizeCode("golden_coupon_title"), Theme.Current.Heading with { Color = CouponLooks.Ink });
        Label timer = texts.AddText("", Theme.Current.Body with { Color = CouponLooks.Ink });
        title.Node.AlongTop(44);
        timer.Node.AlongBottom(40);
        title.Align = timer.Align = Align.Left;
        _countdown = timer.Node.Add(new CouponCountdown("golden_coupon_shop_header_timer"));
    }

    protected override void OnWake()
    {
        base.OnWake();
        // The label and the countdown must exist by now, since an active coupon makes this call
        // TryShow at once.
        Follow(Runtime.Current.World.Require<ShopManager>());
    }

    protected override bool TryShow(GoldenCouponController controller, StartedGoldenCouponData started)
    {
        // AddTicket scales digits of 64 to 0.24 * 190 = 45.6, and the marks of 48 shrink with them
        // to 34.2.
        _multiplierText.Text = CouponLooks.GetTextForMultiplier(started.Coupon.Multiplier, smallSize: 48);
        _countdown.Follow(started);
        return true;
    }
}
