using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core.Texts;

namespace Oskavel.Game.Monetization.Coupon;

/// <summary>Keeps the time that a coupon has left in the label of its node. The text is made only when it changes.</summary>
/// <param name="captionCode">The code of a text with a place for the time; null shows the time alone.</param>
internal sealed class CouponCountdown(string? captionCode = null) : Component
{
    private StartedGoldenCouponData? _coupon;
    private int _shownSeconds;

    public void Follow(StartedGoldenCouponData coupon)
    {
        (_coupon, _shownSeconds) = (coupon, -1);
        UpdateTimeLeft();
    }

    protected override void OnFrame() => UpdateTimeLeft();

    private void UpdateTimeLeft()
    {
        if (_coupon?.SecondsLeft is not { } seconds)
            return;

        seconds = TimeFormatter.RoundDownToShown(seconds);
        if (seconds == _shownSeconds)
            return;

        _shownSeconds = seconds;
        string time = TimeFormatter.FormatRemainingTime(seconds);
        Object.Require<Label>().Text = captionCode == null ? time : Localization.LocalizeCode(captionCode, time);
    }
}
