/*
 * Checks when advertisements appear, when they refuse, and that whoever asked for one is answered
 * exactly once. Start replaces the game by one for a player or a developer and initializes the
 * SDK, and the callbacks then write to _heard, whose order and length the tests compare. Time
 * passes through _game.Play, so a callback that is expected at once must be in _heard before the
 * next step. QuendleExt and Quendle are both asked, because they treat a refusal differently.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Audio;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.PublisherSdk;
using Oskavel.Game.PublisherSdk.Advertisements;

namespace Oskavel.Game.Tests.PublisherSdk;

public sealed class AdvertisementTests : IDisposable
{
    private readonly List<string> _heard = [];
    /// <summary>
    /// Not readonly, because Start puts another game in its place. Dispose therefore closes
    /// whichever game is the current one.
    /// </summary>
    private TestGame _game = new();

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// The first game has to be disposed before the next one is created, as the tests reach the
    /// running game through static members such as AudioMixer.Current.
    /// </summary>
    private void Start(bool asDeveloper)
    {
        _game.Dispose();
        _game = new TestGame(new LaunchOptions { IsDeveloperMode = asDeveloper });
        QuendleApp.init();
        _game.Step();
    }

    private void ShowRewarded() => QuendleExt.ShowRewarded("ad_rewarded_levelend_tiles", isWatched => _heard.Add($"{isWatched}"));

    [Fact]
    public void Watched_to_its_end_it_is_rewarded_also_while_the_games_time_stands_still()
    {
        Start(asDeveloper: false);
        // With a scale of 0 the game's own time stands still, so the countdown has to run on
        // unscaled time. After 2.5 seconds the label still says 1, and 0.6 seconds later, at 3.1,
        // the reward has come.
        _game.Runtime.Clock.Scale = 0;
        ShowRewarded();
        _game.Play(2.5f);
        AudioMixer.Current.IsPaused.ShouldBeTrue();
        _game.FindNode("Seconds").Get<Label>()!.Text.ShouldBe("1");
        _heard.ShouldBeEmpty();
        _game.Play(0.6f);
        _heard.ShouldBe(["True"]);
        AudioMixer.Current.IsPaused.ShouldBeFalse();
        // Five more seconds would reveal a second answer from the same advertisement.
        _game.Play(5);
        _heard.Count.ShouldBe(1);
        Should.Throw<InvalidOperationException>(() => _game.Find("Card"));
    }

    [Fact]
    public void Closed_early_it_is_not_and_the_next_one_may_follow_at_once()
    {
        Start(asDeveloper: false);
        QuendleExt.ShowRewarded("first", isWatched =>
        {
            _heard.Add($"first {isWatched}");
            // Asks again from inside the callback of the first one. This must be accepted, so the
            // first has to have given up its place before it answers.
            ShowRewarded();
        });
        _game.Play(1);
        _game.Tap("Close");
        _heard.ShouldBe(["first False"]);
        _game.Play(3.1f);
        _heard.ShouldBe(["first False", "True"]);
    }

    [Fact]
    public void Whoever_asks_too_early_or_meanwhile_is_answered_at_once()
    {
        // Asks before QuendleApp.init has run in the first game, which gives the first False. The
        // request after Start is shown and stays unanswered until its node is destroyed, so its
        // False comes last, as the fourth.
        ShowRewarded();
        Start(asDeveloper: false);
        ShowRewarded();
        QuendleExt.IsRewardedAvailable("anywhere").ShouldBeFalse();
        ShowRewarded();
        Quendle.showRewarded("anywhere", isWatched => _heard.Add($"sdk {isWatched}"));
        _heard.ShouldBe(["False", "False", "sdk False"]);
        _game.Find("Advertisement").Destroy();
        _game.Step();
        AudioMixer.Current.IsPaused.ShouldBeFalse();
        _heard[^1].ShouldBe("False");
        _heard.Count.ShouldBe(4);
    }

    [Fact]
    public void Players_see_no_interstitial_and_no_banner_and_nobody_waits_for_them()
    {
        Start(asDeveloper: false);
        AdsManager.ShowsCards = true;
        QuendleExt.ShowBanner();
        QuendleExt.ShowInterstitial("ad_interstitial_lvlend", () => _heard.Add("closed"));
        // A refused call to Quendle returns false and still calls one callback, the last one where
        // it takes two. QuendleExt reports the same refusal as closed, so its callers can carry
        // on.
        Quendle.showInterstitial("ad_interstitial_lvlend", () => _heard.Add("refused")).ShouldBeFalse();
        Quendle.showInterstitialWithPopup("ad_interstitial_lvlend", 3, () => _heard.Add("shown"), () => _heard.Add("no popup")).ShouldBeFalse();
        Quendle.showInterstitialOrRewarded("ad_interstitial_lvlend", 3, state => _heard.Add($"{state}"), () => _heard.Add("no reward")).ShouldBeFalse();
        _heard.ShouldBe(["closed", "refused", "no popup", "no reward"]);
        Should.Throw<InvalidOperationException>(() => _game.Find("Banner"));
    }

    [Fact]
    public void Developers_can_have_labelled_cards_of_both()
    {
        Start(asDeveloper: true);
        AdsManager.ShowsCards = true;
        QuendleExt.ShowBanner();
        _game.Find("Banner");
        QuendleExt.ShowInterstitial("ad_interstitial_lvlend", () => _heard.Add("closed"));
        _heard.ShouldBeEmpty();

        // Within half a second the answer would stay the same, but the one that is shown counts.
        QuendleExt.ShowInterstitial("ad_interstitial_lvlend", () => _heard.Add("second"));
        // The second request is answered at once because a card is already open. The first one's
        // callback waits for the tap on Close.
        _heard.ShouldBe(["second"]);
        _game.Tap("Close");
        _heard.ShouldBe(["second", "closed"]);

        QuendleExt.HideBanner();
        Should.Throw<InvalidOperationException>(() => _game.Find("Banner"));
    }

    [Fact]
    public void An_interstitial_that_was_ready_and_is_refused_counts_as_closed()
    {
        Start(asDeveloper: true);
        AdsManager.ShowsCards = true;
        QuendleExt.IsInterstitialAvailable("anywhere").ShouldBeTrue();
        // The rewarded one takes the screen after the interstitial has been reported as available,
        // so the refusal comes between the question and the call.
        ShowRewarded();
        QuendleExt.ShowInterstitial("anywhere", () => _heard.Add("closed"));
        _heard.ShouldBe(["closed"]);
    }
}
