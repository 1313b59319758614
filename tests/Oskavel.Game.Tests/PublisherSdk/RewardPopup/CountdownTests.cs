/*
 * Checks the countdown popup that precedes an interstitial, and the size check for popup boxes.
 * StartCountdown switches the popup on through the settings and opens it; the tests then move time
 * forward and compare the callbacks and events that the fixture has gathered.
 */
using System.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Game.PublisherSdk;
using Oskavel.Game.PublisherSdk.RewardPopup;

namespace Oskavel.Game.Tests.PublisherSdk.RewardPopup;

public sealed class CountdownTests : OfferFixture
{
    /// <summary>
    /// A countdown of 0 takes its length from the delay setting, here 3 seconds; any other value
    /// given here is used instead, as the one second in the refusal test.
    /// </summary>
    private void StartCountdown(int countdown, int delay = 3)
    {
        Start(ads: $""" "qn_interstitial_popup_enabled": 1, "qn_interstitial_popup_delay": {delay} """);
        Quendle.showInterstitialWithPopup(Place, countdown, () => Heard.Add("shown"), Done).ShouldBeTrue();
    }

    [Fact]
    public void The_interstitial_follows_the_countdown_and_a_second_caller_is_refused()
    {
        StartCountdown(0);
        // Stopped game time must not stop the countdown: after 1.5 of its 3 seconds the ring is
        // half full.
        Clock.Scale = 0;
        TextOf("Seconds").ShouldBe("3");
        Game.Play(1.5f);
        QuendleInterstitialCirclePopup.GetInstance().Ring.ProgressBar.Fill.ShouldBe(0.5f, 0.02f);
        // The refused caller gets false, yet its close callback still runs so that it can go on;
        // its "shown" callback does not.
        Quendle.showInterstitialWithPopup("second", 9, () => Heard.Add("second shown"), () => Heard.Add("second")).ShouldBeFalse();
        Game.Play(2);
        Game.Tap("Close");
        Heard.ShouldBe(["shown", "second", "done"]);
        Events.ShouldBe([$"qn_interstitial_popup_show 0 {Place}", "qn_interstitial_popup_skip 0 second", $"qn_interstitial_popup_hide 0 {Place}"]);
    }

    [Fact]
    public void The_caller_goes_on_when_the_interstitial_is_refused_after_the_countdown()
    {
        StartCountdown(1);
        // A rewarded advertisement now occupies the screen, so the interstitial is refused when
        // the one-second countdown ends. "done" must be heard all the same, or the caller would
        // wait forever.
        Quendle.showRewarded("elsewhere", null);
        Game.Play(1.1f);
        Heard.ShouldBe(["shown", "done"]);
    }

    [Fact]
    public void A_countdown_of_no_length_has_an_empty_ring_and_can_be_ended_by_force()
    {
        StartCountdown(0, delay: 0);
        QuendleInterstitialCirclePopup popup = QuendleInterstitialCirclePopup.GetInstance();
        // The share of a zero length is undefined, so the ring has to show 0 here.
        popup.Ring.ProgressBar.Fill.ShouldBe(0);
        popup.HidePopUp("ended", force: true, "elsewhere");
        Game.Step(2);
        Heard.ShouldBe(["shown", "done"]);
        ShouldBeHidden("PublisherCanvas");
    }

    [Fact]
    public void Without_its_key_there_is_no_countdown_and_with_interstitials_switched_off_nothing_is_shown()
    {
        Start();
        Quendle.showInterstitialWithPopup(Place, 3, () => Heard.Add("shown"), null).ShouldBeTrue();
        // Find throws when nothing of that name is shown, so the call itself is the assertion.
        Game.Find("Advertisement");

        // With interstitials disabled both calls still return true and run their callbacks without
        // any time being played.
        QNManager.Instance.Ads.InterstitialDisabled = true;
        Quendle.showInterstitialWithPopup(Place, 3, () => Heard.Add("shown"), Done).ShouldBeTrue();
        Quendle.showInterstitial(Place, Done).ShouldBeTrue();
        Heard.ShouldBe(["shown", "shown", "done", "done"]);
    }

    /// <summary>
    /// The required aspect is 270 / 445 = 0.607. A box of 540×445 has 1.213, so keeping the aspect
    /// raises its height to 540 / 0.607 = 890. Without that rule 135×500 only has its width raised
    /// to 270.
    /// </summary>
    [Theory]
    [InlineData(270, 445, true, "Current 270×445 px | Aspect 0.607 (OK) | SIZE OK", 270, 445)]
    [InlineData(540, 445, true, "Current 540×445 px | Aspect 1.213 (WRONG) | SIZE OK", 540, 890)]
    [InlineData(135, 500, false, "Current 135×500 px | Aspect 0.270 (OK) | TOO SMALL", 270, 500)]
    public void The_box_check_names_what_is_wrong_and_the_size_that_fits(int width, int height, bool keepsAspect, string status, int fitWidth, int fitHeight)
    {
        var size = new Vector2(width, height);
        RiiBoxResizer check = new UiNode { SizeDelta = size }.Add(new RiiBoxResizer { KeepAspectRatio = keepsAspect });
        check.Recalculate();
        check.Status.ShouldBe($"Required ≥ 270×445 px | {status}");
        check.GetTargetSize(size).ShouldBe(new Vector2(fitWidth, fitHeight));
    }
}
