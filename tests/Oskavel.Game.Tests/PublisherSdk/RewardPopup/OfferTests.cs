/*
 * Checks the reward offer from opening to the caller's close callback: watching, declining,
 * running out of time, being refused and failing to open. Each test scripts the offer through
 * Start, acts by taps and played seconds, and compares the order of states heard. In each of these
 * paths the caller must hear "done" exactly once, whatever happened before. One test runs a whole
 * level to check that the game waits for the offer and receives its coins.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Monetization;
using Oskavel.Game.PublisherSdk;
using Oskavel.Game.PublisherSdk.Advertisements;
using Oskavel.Game.PublisherSdk.RewardPopup;
using Oskavel.Game.PublisherSdk.RewardPopup.Customizable;
using Oskavel.Game.Tests.Scenes;
using static Oskavel.Game.PublisherSdk.Advertisements.QNRiiAction;

namespace Oskavel.Game.Tests.PublisherSdk.RewardPopup;

public sealed class OfferTests : OfferFixture
{
    private const string Forced = """ "marn_config": { "force_placements": [""] } """;

    [Fact]
    public void Watching_grants_the_reward_with_a_notice_and_the_caller_goes_on_once()
    {
        Start();
        // Writes the reward into the same list as the states, which shows that it is granted
        // before the caller goes on.
        Quendle.config.adRewardReceived = reward => Heard.Add($"{reward.amount} {reward.rewardType}");
        Offer();
        Clock.Scale.ShouldBe(0);
        TextOf("Amount").ShouldBe("+50 coins");

        Game.Tap("Watch");
        Clock.Scale.ShouldBe(1);
        Heard.ShouldBe(["Full", "Closed"]);
        // Just over three seconds outlasts the rewarded advertisement.
        Game.Play(3.1f);
        Heard.ShouldBe(["Full", "Closed", "50 Soft", "done"]);
        Actions.ShouldBe([Rewarded]);

        // A second notice starts the two seconds anew.
        Game.Play(1.5f);
        QNManager.Instance.Ads.OnRewardInsteadInterstitialReceived("""{ "type": 4, "duration": 1800 }""");
        // 3.4 seconds after the first notice, but only 1.9 after the second, so the text still
        // stands; 0.2 seconds later it is gone.
        Game.Play(1.9f);
        TextOf("Amount").ShouldBe("No advertisements for 30 min");
        Game.Play(0.2f);
        ShouldBeHidden("PublisherCanvas");
        // The second reward did not come from an offer, so the caller's close callback is not run
        // again.
        Heard.Count.ShouldBe(4);
    }

    [Fact]
    public void An_advertisement_that_is_closed_early_grants_nothing()
    {
        Start();
        Offer();
        Game.Tap("Watch");
        // Half a second is too early for the reward. The absent notice proves that none was
        // granted, as rewards are not written to Heard here.
        Game.Play(0.5f);
        Game.Tap("Close");
        Heard.ShouldBe(["Full", "Closed", "done"]);
        ShouldBeHidden("[QuendleRiiNotification]");
    }

    [Fact]
    public void The_icon_opens_the_window_and_the_veil_puts_it_aside_while_the_countdown_runs_on()
    {
        Start(view: "Icon");
        Offer();
        Game.Tap("Content");
        Clock.Scale.ShouldBe(0);
        // A tap inside the window must not count as a tap on the veil and close it.
        Game.Tap("Title");
        Game.Play(2);
        TapVeil();
        Clock.Scale.ShouldBe(1);
        // Two of the five seconds have passed although game time stood still while the window was
        // open.
        TextOf("Seconds").ShouldBe("3");

        // The remaining three seconds run out behind the icon. No interstitial was due, so the
        // offer just closes and no advertisement follows.
        Game.Play(3);
        Heard.ShouldBe(["Minified", "Full", "Minified", "Closed", "done"]);
        Actions.ShouldBe([Expand, Interstitial, QNRiiAction.Timeout]);
        ShouldBeHidden("Advertisement");
    }

    [Theory]
    [InlineData("Veil")]
    [InlineData("Later")]
    public void In_place_of_a_due_interstitial_it_is_never_an_icon_and_declining_brings_the_interstitial(string pressed)
    {
        // The icon view is asked for on purpose: the veil and the Later button can be pressed only
        // if the full window opens regardless.
        Start(view: "Icon", ads: Forced);
        Quendle.showInterstitial(Place, Done).ShouldBeTrue();
        Game.Step(2);
        Game.Tap(TestGame.PointOn(Game.FindNode(pressed), 0.9f));
        Actions.ShouldBe([Interstitial, QNRiiAction.Timeout]);
        // The caller of showInterstitial is still waiting, because the interstitial it asked for
        // starts only now.
        Heard.ShouldBeEmpty();
        Game.Find("Advertisement");
        Game.Play(10);
        Heard.ShouldBe(["done"]);
    }

    /// <summary>
    /// The offer replaces the interstitial only where the list covers the place, and disable
    /// overrules the list. Without a list nothing is replaced.
    /// </summary>
    [Theory]
    [InlineData("""{ "force_placements": ["ad_interstitial_lvlend"] }""", true)]
    [InlineData("""{ "force_placements": ["elsewhere"] }""", false)]
    [InlineData("""{ "disable": 1, "force_placements": [""] }""", false)]
    [InlineData("{}", false)]
    public void The_settings_name_the_places_whose_interstitial_is_replaced(string settings, bool isReplaced)
    {
        Start(ads: $"\"marn_config\": {settings}");
        Quendle.showInterstitial(Place, Done);
        Game.Step(2);
        QuendleRiiPopup.IsShowing.ShouldBe(isReplaced);
        // Long enough for the unanswered five-second offer and the interstitial after it, so
        // "done" is heard on both paths.
        Game.Play(9);
        Heard.ShouldBe(["done"]);
    }

    [Fact]
    public void A_level_waits_for_the_offer_and_its_advertisement_and_the_coins_arrive()
    {
        Game.Runtime.PlayerData.Write(GameStart.SettingsFile, Game.Runtime.Content.ReadText("remote-config.example.json")!);
        World world = Game.StartFirstLevel();
        // The popup is created when first needed, so even the inactive objects must not contain it
        // yet.
        world.Find<QuendleRiiPopup>(includeInactive: true).ShouldBeNull();

        Task shown = world.Require<MonetizationManager>().ShowInterstitialAsync(Place);
        Game.Step(2);
        Clock.Scale.ShouldBe(0);
        Game.Tap("Watch");
        // Closing the window is not enough: the task must stay open until the advertisement has
        // ended, or the level would go on beneath it.
        shown.IsCompleted.ShouldBeFalse();
        Game.StepUntil(() => shown.IsCompletedSuccessfully);
        Clock.Scale.ShouldBe(1);
        Game.StepUntil(() => GameModel.AmountOf(GameResourceTypes.Soft) == 50);
    }

    /// <summary>
    /// Two skips spare the calls 0 and 1, and call 2 is shown. The 60 seconds begin when the
    /// advertisement ends, about 3 seconds into the first 10. The calls then come some 7, 17, 27,
    /// 37, 47 and 57 seconds later, all spared, and the seventh at 67 is shown.
    /// </summary>
    [Theory]
    [InlineData("""{ "type": 2, "amount": 2 }""", 2)]
    [InlineData("""{ "type": 4, "duration": 60 }""", 6)]
    public void An_earned_rest_from_advertisements_is_kept(string reward, int spared)
    {
        Start(reward: reward);
        Offer();
        Game.Tap("Watch");
        Game.Play(10);

        int shown = 0;
        for (int i = 0; i <= spared; i++)
        {
            shown += Quendle.showInterstitial(Place, null) ? 1 : 0;
            shown.ShouldBe(i == spared ? 1 : 0);
            Game.Play(10);
        }
    }

    [Fact]
    public void A_second_caller_is_refused_and_the_first_keeps_its_callback()
    {
        Start();
        Quendle.showInterstitialOrRewarded(Place, 0, null, Done).ShouldBeTrue();
        // Refusal runs the second caller's callback at once and leaves the first one's in place.
        // The same holds while the advertisement plays.
        Quendle.showInterstitialOrRewarded(Place, 0, null, () => Heard.Add("before it opens")).ShouldBeFalse();
        Game.Step(2);
        Game.Tap("Later");
        Quendle.showInterstitialOrRewarded(Place, 0, null, () => Heard.Add("during the advertisement")).ShouldBeFalse();
        Game.Play(10);
        Heard.ShouldBe(["before it opens", "during the advertisement", "done"]);
    }

    [Fact]
    public void Time_spent_away_is_not_counted()
    {
        // With the pause switched off the clock keeps running, so the countdown alone must leave
        // out the time away.
        Start(layout: """{ "pause_game_when_popup_full": 0 }""");
        Offer();
        Clock.Scale.ShouldBe(1);
        Game.Play(2);
        Game.Runtime.Events.Pause(true);
        Game.Play(1);
        Game.Runtime.Events.Pause(false);
        // The first step after the return lasts a whole minute, as it may on a real device. None
        // of it is counted, nor the second played while paused, so 3 seconds remain; the next step
        // counts normally.
        Game.Step(1, seconds: 60);
        TextOf("Seconds").ShouldBe("3");
        Game.Step(1, seconds: 1);
        TextOf("Seconds").ShouldBe("2");
    }

    [Fact]
    public void A_skipped_advertisement_shows_its_notice_and_the_caller_goes_on_at_once()
    {
        Start(view: "SkipNotification");
        Offer();
        TextOf("Text").ShouldBe("No advertisement this time.");
        // The caller does not wait for the notice to disappear, and no state is reported because
        // no offer was opened.
        Heard.ShouldBe(["done"]);
    }

    [Fact]
    public void An_unreadable_reward_is_offered_as_an_empty_one_and_never_granted()
    {
        // A list where an object is expected. The reward is parsed once for display and once for
        // granting, so two errors are tracked.
        Start(reward: "[1]");
        Offer();
        Game.Find("RewardIcon").Require<CustomizableRewardIcon>().GetCurrentRewardType().ShouldBe(QNRiiRewardType.Empty);
        Game.Tap("Watch");
        Game.Play(3.1f);
        Events.ShouldBe(["qn_rii_error 0 Failed to parse RII UI reward data.", "qn_rii_error 0 Failed to parse RII reward data."]);
        Heard[^1].ShouldBe("done");
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_view_that_is_missing_or_broken_closes_the_offer(bool isMissing)
    {
        Start();
        // Either there is no template at all, or one whose popup has none of the expected content.
        // Only the second gets far enough to report "Closed".
        QuendleAssets.Instance.QuendleRiiPopup = isMissing ? null : NodeTemplate.Of("Broken", root =>
            root.Add(new QuendleRiiPopup { PopupRoot = root.AddChild("Popup"), PopupDynamicLayoutBuilder = root.Add<RiiDynamicLayoutBuilder>() }));
        Offer();
        Heard.ShouldBe(isMissing ? ["done"] : ["Closed", "done"]);
        Events.ShouldHaveSingleItem().ShouldStartWith("qn_rii_error");
        Clock.Scale.ShouldBe(1);
        ShouldBeHidden("Popup");
        // Offer asserts that the call is accepted, so this proves that the failed offer no longer
        // blocks the next.
        Offer();
    }
}
