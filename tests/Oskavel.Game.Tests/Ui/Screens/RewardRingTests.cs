/*
 * Checks what the reward ring on the HUD shows once the score has run past the last reward. Each
 * case starts its own session, sees that a reward is displayed at first, then forces a state and
 * uses up the rewards. The ring's visibility depends on level type and state, while its emptied
 * content is the same in all cases.
 */
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Scores;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using Oskavel.Game.Ui.Screens.Hud;

namespace Oskavel.Game.Tests.Ui.Screens;

public sealed class RewardRingTests : FirstLevelFixture
{
    [Theory]
    [InlineData(LevelTypes.Main, Session.States.Game, false)]
    [InlineData(LevelTypes.Main, Session.States.Win, false)]
    [InlineData(LevelTypes.Main, Session.States.Continued, true)]
    [InlineData(LevelTypes.Endless, Session.States.Game, true)]
    public void Without_a_reward_the_ring_shows_a_star_and_stays_only_where_no_stars_to_win_are_left(LevelTypes type, Session.States state, bool isShown)
    {
        var setup = new SessionSetup { LevelType = type, GenerationRule = Session.GenerationRule, Tiles = 30, ScoreToWin = 100 };
        Manager.StartSession(setup, CancellationToken.None);
        Game.Play(4);
        BonusRoundProgressBar ring = World.Require<BonusRoundProgressBar>();
        ring.RewardImage.Sprite.ShouldNotBeNull();
        ring.NoRewardRoot.ActiveSelf.ShouldBeFalse();

        Session.SetState(state);
        // Complete for Win and Continued alike, yet only Continued keeps the ring on a main level,
        // so completion alone doesn't decide.
        Session.IsComplete.Value = state != Session.States.Game;
        ScoreManager score = World.Require<ScoreManager>();
        // Without automatically added rewards the list can end, so a score of 100,000 leaves no
        // current reward.
        QuendleExt.GetQuendleGameConfig().game_reward_score_auto_add_count = 0;
        score.SetReward(100_000);

        score.CurrentReward.Value.ShouldBeNull();
        ring.VisualRoot.ActiveSelf.ShouldBe(isShown);
        (ring.RewardImage.Sprite, ring.RewardImage.Enabled, ring.FillUiCircle.Fill).ShouldBe((null, false, 0f));
        ring.NoRewardRoot.ActiveSelf.ShouldBeTrue();
        ring.ProgressData.Text.ShouldBe("<sprite index=0> 0");
    }
}
