/*
 * Builds a popup with the coupon's ticket, description and countdown, and fills it from the
 * started coupon. SetData reads that coupon and decides whether the popup may open without an
 * active one. OnOpenComplete then subscribes to the controller's active state, and a false from it
 * closes the popup. The button closes it too, and asks for the shop's hard currency products.
 */
using System.Globalization;
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Monetization.Shop;
using Oskavel.Game.Monetization.Shop.Kits;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Screens.Results;
using R3;

namespace Oskavel.Game.Monetization.Coupon;

/// <summary>Presents the coupon and leads to the shop's gems. It closes when the coupon ends.</summary>
public sealed class GoldenCouponPopup : PopupWithData<GoldenCouponPopupArgs>
{
    /// <summary>
    /// The multiplier must match exactly. For another one, such as 2.5, SetData leaves the picture
    /// on the stub as it is, which at first is the gem from AddTicket.
    /// </summary>
    private static readonly MultiplierImageData[] MultiplierImages = [new(1.5f, "gem"), new(2, "coupon/two-gems"), new(3, "coupon/three-gems")];

    private Label _textMultiplier = null!;
    private Label _textDescription = null!;
    private Image _multiplierImage = null!;
    private CouponCountdown _countdown = null!;
    private GoldenCouponController? _controller;
    private IDisposable? _closing;
    private bool _forceShow;

    public GoldenCouponPopup() => Prewarm = false;

    public override void SetData(GoldenCouponPopupArgs data)
    {
        _controller = Runtime.Current.World.Require<ShopManager>().GoldenCouponController.Value;
        StartedGoldenCouponData? started = _controller?.StartedGoldenCoupon.Value;
        // A coupon in its restore period also counts as started. With none at all the flag is
        // dropped, so the empty popup closes once it has opened.
        _forceShow = data.ForceShow && started != null;
        if (started == null)
            return;

        float multiplier = started.Coupon.Multiplier;
        _textMultiplier.Text = CouponLooks.GetTextForMultiplier(multiplier, smallSize: 48);
        _textDescription.Text = Localization.LocalizeCode("golden_coupon_popup_description", multiplier.ToString(CultureInfo.InvariantCulture));
        _countdown.Follow(started);
        if (Array.Find(MultiplierImages, image => image.Multiplier == multiplier) is { } match)
            _multiplierImage.Sprite = Sprites.Get(match.Sprite);
    }

    protected override void Build(UiNode root)
    {
        UiNode card = AddCard(root, Localization.LocalizeCode("golden_coupon_title"));
        UiNode stage = card.AddChild(new UiNode("Stage") { SizeDelta = new Vector2(400, 220) });
        stage.AddRays(side: 330);
        (UiNode ticket, _textMultiplier, _multiplierImage) = stage.AddTicket(width: 360);
        ticket.LocalEuler = new Vector3(0, 0, 5);

        _textDescription = card.AddText("");
        Label timer = card.AddText("", Theme.Current.Heading);
        _countdown = timer.Node.Add(new CouponCountdown("golden_coupon_popup_timer"));
        ButtonStyle wide = Theme.Current.Button with { Size = Theme.Current.Button.Size with { X = 300 } };
        card.AddButton(Localization.LocalizeCode("golden_coupon_popup_button"), OnGotoShopButton, wide);
    }

    protected override void OnOpenComplete()
    {
        base.OnOpenComplete();
        Observable<bool> isActive = _controller?.HasActiveCoupon ?? Observable.Return(false);
        // The present state comes first. Usually it counts, so a coupon that ended during the
        // opening closes the popup at once. With _forceShow it is skipped, and only a later false
        // closes the popup. Without a controller the single false does.
        _closing = isActive.Skip(_forceShow ? 1 : 0).Where(static active => !active).Subscribe(_ => Close());
    }

    protected override void OnCloseStart()
    {
        // Ends the subscription first, so that a coupon that runs out during the closing doesn't
        // call Close again.
        _closing?.Dispose();
        base.OnCloseStart();
    }

    protected override void OnDestroy()
    {
        // Covers a popup that is destroyed without having been closed. A second disposal changes
        // nothing.
        _closing?.Dispose();
        base.OnDestroy();
    }

    private void OnGotoShopButton()
    {
        if (!IsOpen)
            return;

        Close();
        Runtime.Current.World.Require<MonetizationManager>().RequestShopProduct(ShopKitProductsTypes.Hard);
    }

    private sealed record MultiplierImageData(float Multiplier, string Sprite);
}
