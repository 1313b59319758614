using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Levels;
using Oskavel.Game.Tests.Levels.LevelMap;
using Oskavel.Game.Ui.Screens;

namespace Oskavel.Game.Tests.Ui.Screens;

public sealed class LevelResultTests
{
    [Fact]
    public void A_won_level_pays_once_and_leads_on()
    {
        using var table = new FirstLevel();
        table.Win();
        table.Sees("Take it").ShouldBeTrue();
        table.HammerOn("Take it");
        table.Play(2);
        table.Coins.ShouldBe(table.Reward);

        table.HammerOn("Next level");
        table.Play(4);
        table.State.ShouldBe(GameStates.MainMenu);
        table.Coins.ShouldBe(table.Reward);
        table.PlayFromMap(1);
        table.LevelId.ShouldBe(1);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_advertisement_doubles_the_reward(bool isWatched)
    {
        using var table = new FirstLevel("\"ads_level_complete_popup_x2\": 0");
        table.Win();
        table.Sees("Decline").ShouldBeFalse();
        table.Play(2);
        table.Sees("Decline").ShouldBeTrue();
        table.HammerOn(isWatched ? "Take twice" : "Decline");
        table.Play(6);
        table.Coins.ShouldBe(table.Reward * (isWatched ? 2 : 1));
    }

    [Fact]
    public void Without_advertisements_there_is_no_offer()
    {
        using var table = new FirstLevel("\"ads_level_complete_popup_x2\": 0");
        GameModel.SetIntParam(GameKeys.Monetization.AdsMode, 3);
        table.Win();
        table.Sees("Take twice").ShouldBeFalse();
        table.Sees("Take it").ShouldBeTrue();
    }

    [Fact]
    public void A_lost_level_can_be_tried_again_at_once_and_left_after_a_while()
    {
        using var table = new FirstLevel();
        table.Lose();
        table.TextsOn("Lose").ShouldContain("<sprite index=0> 12/30");
        table.Sees("Decline").ShouldBeFalse();
        table.Play(2);
        table.Sees("Decline").ShouldBeTrue();
        table.HammerOn("Try again");
        table.Play(5);
        table.State.ShouldBe(GameStates.Game);
        table.Sees("Lose").ShouldBeFalse();
    }

    [Fact]
    public void A_player_who_may_builds_on_after_a_win()
    {
        using var table = new FirstLevel("\"game_levels_continue_from_progress\": 0");
        GameModel.SetUnlock("LevelEndEndless", UnlockState.Unlocked, "test");
        table.Win();
        table.HammerOn("Take it");
        table.HammerOn("Build on");
        table.State.ShouldBe(GameStates.Game);
        table.Continues.ShouldBe(1);
        table.Sees("Win").ShouldBeFalse();
    }

    private sealed class FirstLevel(string settings = "") : FirstLevelFixture(settings)
    {
        public GameStates State => Manager.GameState.Value;
        public int Reward => World.Require<LevelsManager>().GetOrCreateLevel(LevelTypes.Main, 0)!.Data.SoftReward;
        public int Coins => GameModel.GetGameResourceParam(GameResourceTypes.Soft, 0).Value;
        public int LevelId => Session.Id;
        public int Continues => Session.ContinuesCount;

        public void Win()
        {
            Session.IsComplete.Value = true;
            ShowResult();
        }

        public void Lose()
        {
            Session.SetResource(SessionResourceTypes.Stars, 12);
            Session.SetFail(Session.LoseReason.Default);
            ShowResult();
        }

        public bool Sees(string name) => IsSeen(name);

        public void HammerOn(string name)
        {
            Game.Play(Moment);
            Hammer(name, frames: 20);
        }

        public void Play(float seconds) => Game.Play(seconds);

        public void PlayFromMap(int level)
        {
            Game.TapLevel(level);
            HammerOn("Play");
            Play(4);
        }

        public IEnumerable<string> TextsOn(string name) => Game.Find(name).GetAllInChildren<Label>().Select(label => label.Text);

        private void ShowResult()
        {
            Manager.SetGameState(GameStates.LevelResults);
            Game.Play(Moment);
            World.Require<LevelResultScreen>().IsActive.ShouldBeTrue();
        }
    }
}
