/*
 * Puts the active coupon on the map as a button with its ticket and the time left. Init follows
 * the shop's coupon, and TryShow fills the view for an active one. A click queues the coupon's
 * popup, and further clicks are ignored until the task of that request has completed.
 */
using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.Monetization.Shop;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Screens.Hud;
using R3;

namespace Oskavel.Game.Monetization.Coupon;

/// <summary>The active coupon on the map. It shakes now and then, and opens the coupon's popup.</summary>
public sealed class GoldenCouponScreenButton : GoldenCouponView
{
    private Label _textMultiplier = null!;
    private CouponCountdown _countdown = null!;
    [Peer] private PopupManager _popupManager = null!;
    /// <summary>
    /// Completed from the start, so that the first click passes the check in OnButton.
    /// </summary>
    private Task _opening = Task.CompletedTask;

    public void Init(ShopManager shop) => Follow(shop);

    protected override void Build(UiNode root)
    {
        root.SizeDelta = new Vector2(132, 100);
        root.Add<ShakesNowAndThen>();
        UiNode face = root.AddChild("Golden coupon").Fill();
        // Invisible, but it fills the face, so that clicks beside the ticket and the badge count
        // too.
        face.Add<Image>(catcher => catcher.Alpha = 0);
        (UiNode ticket, _textMultiplier, _) = face.AddTicket(width: 132);
        ticket.At(Align.Top, ticket.SizeDelta);
        _countdown = face.AddBadge(Align.Bottom, new Vector2(112, 34)).Node.Add(new CouponCountdown());

        var button = face.Add<Button>();
        button.Clicked.Subscribe(_ => OnButton()).AddTo(_compositeDisposable);
        Theme.Current.ButtonMade?.Invoke(button);
    }

    protected override bool TryShow(GoldenCouponController controller, StartedGoldenCouponData started)
    {
        _textMultiplier.Text = CouponLooks.GetTextForMultiplier(started.Coupon.Multiplier, smallSize: 48);
        _countdown.Follow(started);
        return true;
    }

    private void OnButton()
    {
        if (!_opening.IsCompleted)
            return;

        // ForceShow stays false, so the popup closes again if the coupon has ended by the time it
        // opens.
        _opening = _popupManager.EnqueueOpen<GoldenCouponPopup, GoldenCouponPopupArgs>(new GoldenCouponPopupArgs());
        TaskUtils.AvoidUnobserved(_opening);
    }
}
