/*
 * Reads the counters of the contemporary skin while the session's resources change beneath them:
 * tiles left, level progress and the bar that leads to the next reward. Most tests set a resource
 * on the Session and look at the labels directly afterwards; only those about animations let time
 * pass. Start replaces the running session with one of a chosen type and target, which is why the
 * indicators are looked up anew by LevelBar and RewardBar on each use. One test plays real turns,
 * since a pending gain exists only while a tile waits to be placed.
 */
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Scores;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Tests.Scenes;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Screens.Hud;
using Oskavel.Game.Ui.Screens.Hud.Counters;
using R3;

namespace Oskavel.Game.Tests.Ui.Screens;

public sealed class ContemporaryHudTests() : FirstLevelFixture(StartConditions.InSkin(UISetTypes.Contemporary))
{
    private LevelProgressIndicatorContemporary LevelBar => World.Require<LevelProgressIndicatorContemporary>();

    /// <summary>
    /// Several of these bars can exist, and exactly one must be visible. It fails when none is, so
    /// the test in which the bar leaves asks FindAll instead.
    /// </summary>
    private ScoreRewardProgressContemporary RewardBar =>
        World.FindAll<ScoreRewardProgressContemporary>().Where(bar => bar.VisualRoot.IsActive).ShouldHaveSingleItem();

    /// <summary>
    /// Ten is still white, nine is red, and zero shows the notice for no tiles in place of a
    /// number. A bonus level stays white at 1 and shows nothing at 0.
    /// </summary>
    [Theory]
    [InlineData(LevelTypes.Main, 10, "white")]
    [InlineData(LevelTypes.Main, 9, "red")]
    [InlineData(LevelTypes.Main, 0, "out")]
    [InlineData(LevelTypes.Bonus, 1, "white")]
    [InlineData(LevelTypes.Bonus, 0, "nothing")]
    public void The_tiles_left_warn_below_ten_but_never_in_a_bonus_level(LevelTypes type, int count, string shown)
    {
        Start(type);
        TurnsIndicatorContemporary tiles = World.Require<TurnsIndicatorContemporary>();
        Session.SetResource(SessionResourceTypes.Tiles, count);

        (tiles.WhiteCounterText.Object.IsActive, tiles.RedCounterText.Object.IsActive, tiles.RedBack.IsActive, tiles.OutOfTiles.IsActive)
            .ShouldBe((shown == "white", shown == "red", shown == "red", shown == "out"));
        tiles.RedCounterAnim.IsPlaying.ShouldBe(shown is "red" or "out");
        // The red label is kept up to date even while it is hidden.
        tiles.RedCounterText.Text.ShouldBe($"{count}");

        // Getting tiles back has to undo the warning completely, including the animation.
        Session.SetResource(SessionResourceTypes.Tiles, 12);
        (tiles.WhiteCounterText.Object.IsActive, tiles.OutOfTiles.IsActive, tiles.RedCounterAnim.IsPlaying).ShouldBe((true, false, false));
    }

    [Theory]
    [InlineData(LevelTypes.Main, "Normal")]
    [InlineData(LevelTypes.Extra, "Hard")]
    [InlineData(LevelTypes.Predefined, "Special")]
    public void The_level_bar_shows_the_type_and_stops_at_its_target(LevelTypes type, string badge)
    {
        Start(type);
        // Only one badge may be active beside the text, so the siblings are listed and not just
        // the expected one checked.
        LevelBar.NormalLevelRoot.Parent!.Children.Where(child => child.IsActive).Select(child => child.Name).ShouldBe([badge, "Text"]);
        // Start uses Id 2, and the label counts from one.
        LevelBar.LevelNumberLabel.Text.ShouldBe("3");
        // Above the target of 100 the label stays at 100/100.
        Session.SetResource(SessionResourceTypes.Stars, 140);
        LevelBar.ProgressLabel.Text.ShouldBe("100/100");
    }

    /// <summary>
    /// The gain is gone again once the tile is placed, so the labels are read inside the
    /// subscription, at the moment the session reports it. Each positive gain overwrites the last,
    /// and what is compared is the state of the bars at that one moment.
    /// </summary>
    [Fact]
    public void Both_bars_show_what_the_pending_tile_would_add()
    {
        var player = new Player(Game);
        (string Level, string Reward, float Fill, int Stars, int Gain) pending = default;
        using IDisposable watch = Session.CurrentReward.Where(gain => gain > 0).Subscribe(gain => pending = (
            LevelBar.RewardIndicatorRoot.IsActive ? LevelBar.RewardLabel.Text : "",
            RewardBar.RewardCountRoot.IsActive ? RewardBar.RewardCountText.Text : "",
            LevelBar.ProgressRewardRect.RectTransform.AnchorMax.X,
            Session.GetResourceCount(SessionResourceTypes.Stars),
            gain));
        // Not every placement earns stars, so up to six turns are tried until one does.
        for (int turn = 0; turn < 6 && pending.Gain == 0; turn++)
            player.PlaceWell();

        (pending.Level, pending.Reward).ShouldBe(($"+{pending.Gain}", $"+{pending.Gain}"));
        // The first level needs 30 stars. The preview has to reach further than the stars already
        // earned.
        pending.Fill.ShouldBeGreaterThan(pending.Stars / 30f);
        Game.Play(4);
        int stars = Session.GetResourceCount(SessionResourceTypes.Stars);
        (LevelBar.RewardIndicatorRoot.IsActive, RewardBar.RewardCountRoot.IsActive).ShouldBe((false, false));
        LevelBar.ProgressRect.RectTransform.AnchorMax.X.ShouldBe(stars / 30f, 0.001f);
        RewardBar.ProgressText.Text.ShouldBe($"{stars}/8");
    }

    [Fact]
    public void The_reward_bar_begins_anew_after_each_reward_and_leaves_when_the_next_is_out_of_reach()
    {
        ScoreManager score = World.Require<ScoreManager>();
        RewardScoreItem first = score.CurrentReward.Value!;
        RewardBar.RewardAmountText.Text.ShouldBe($"+{first.Amount}");

        // One star more than needed, to see where it goes. If the target is 8, 9 stars first read
        // 8/8; when the animation is over the bar starts again at 1, out of the distance to the
        // next target.
        Session.SetResource(SessionResourceTypes.Stars, first.TargetScore + 1);
        RewardBar.ProgressText.Text.ShouldBe($"{first.TargetScore}/{first.TargetScore}", "The last star belongs to the next reward.");
        Game.StepUntil(() => RewardBar.RewardCompleteAnim.IsPlaying);
        Game.Play(2);
        RewardBar.ProgressText.Text.ShouldBe($"1/{score.CurrentReward.Value!.TargetScore - first.TargetScore}");

        // With only 2 stars to win, the level ends before the next reward could be reached, so no
        // bar is left.
        Start(LevelTypes.Main, scoreToWin: 2);
        World.FindAll<ScoreRewardProgressContemporary>().ShouldAllBe(bar => !bar.VisualRoot.IsActive);
    }

    [Fact]
    public void Who_stays_in_a_won_level_reads_that_it_is_complete_and_then_only_the_stars()
    {
        // Has to be set before the level starts, as staying in a won level is otherwise not on
        // offer.
        QuendleExt.GetQuendleGameConfig().game_stay_on_level_mode_enabled_from_level = 1;
        Start(LevelTypes.Main);
        Session.SetResource(SessionResourceTypes.Stars, 104);
        Game.StepUntil(() => Session.IsComplete.Value);
        // Goes back to playing after the win, which is what staying means for the session. The
        // notice then lasts about two seconds, and afterwards the label shows the bare 104 without
        // a target.
        Session.SetState(Session.States.Game);

        (LevelBar.ProgressLabel.Text, LevelBar.CompleteProgressLine.IsActive, LevelBar.CompleteRoot.IsActive).ShouldBe(("Completed!", true, true));
        Game.Play(2.1f);
        (LevelBar.ProgressLabel.Text, LevelBar.CompleteRoot.IsActive).ShouldBe(("104", false));
    }

    [Fact]
    public void At_rest_it_takes_no_memory()
    {
        // The start of the level may allocate, so it has to be over before the ten frames are
        // measured.
        Game.Play(3);
        Game.MemoryTaken(frames: 10).ShouldBe(0);
    }

    /// <summary>
    /// Takes over the generation rule of the session that is running, so the fixture must have
    /// started one. The four seconds let the new level finish its opening.
    /// </summary>
    private void Start(LevelTypes type, int scoreToWin = 100)
    {
        var setup = new SessionSetup { Id = 2, LevelType = type, GenerationRule = Session.GenerationRule, Tiles = 30, ScoreToWin = scoreToWin };
        Manager.StartSession(setup, CancellationToken.None);
        Game.Play(4);
    }
}
