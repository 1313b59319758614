/*
 * Plays levels in a TestGame through a Player, largely by tapping buttons by their names, and
 * checks tiles, currency and state afterwards. The constructor opens a game with Open. The
 * preferences live longer than that game, so Close followed by Open acts as a restart of the
 * program with the same saved data. The tests move time themselves: they step until a state is
 * reached and then often play on for a moment before the next tap. RunOut uses up the tiles, and
 * Hammer taps a button far more often than needed.
 */
using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Storage;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Scores;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.LevelMap;
using Oskavel.Game.Tests.Levels.LevelMap;
using Oskavel.Game.Tests.Scenes;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Screens;
using Oskavel.Game.Ui.Screens.Offers;
using R3;

namespace Oskavel.Game.Tests.Flow.Game;

/// <summary>What a player goes through from level to level, by taps alone, including superfluous ones.</summary>
public sealed class CourseTests : IDisposable
{
    /// <summary>
    /// One store for the whole test, handed to each game that Open creates. What the first game
    /// saved is therefore there when the second one starts.
    /// </summary>
    private readonly Preferences _store = Preferences.InMemory();
    /// <summary>
    /// Open sets both this and the player. They are replaced together, since a Player is bound to
    /// the game it was created with.
    /// </summary>
    private TestGame _game = null!;
    private Player _player = null!;

    public CourseTests() => Open();

    private static int Coins => GameModel.GetGameResourceParam(GameResourceTypes.Soft, 0).Value;

    private static int Gems => GameModel.GetGameResourceParam(GameResourceTypes.HardCurrency, 0).Value;

    private int TilesLeft => _player.Session.GetResourceCount(SessionResourceTypes.Tiles);

    /// <summary>
    /// False also when no popup is open, because the top context is then null and the pattern
    /// doesn't match.
    /// </summary>
    private bool IsOffered => _player.World.Require<PopupManager>().GetTopContext()?.GetView() is LevelEndAdsPopup;

    public void Dispose()
    {
        _game.Dispose();
        _store.Dispose();
    }

    [Fact]
    public void A_player_earns_tiles_wins_and_is_paid_once()
    {
        ScoreManager bar = _player.World.Require<ScoreManager>();
        // Both values are read before playing, because CurrentReward moves on to a higher target
        // once this one is reached.
        int target = bar.CurrentReward.Value!.TargetScore, reward = bar.CurrentReward.Value.Amount;
        // GetResourceCount already includes stars that are still on their way, so this loop can
        // end before the bar shows the target. The next wait lets the bar catch up.
        TestGame.RepeatUntil(() => _player.Session.GetResourceCount(SessionResourceTypes.Stars) >= target, _player.PlaceWell, limit: 100);

        _game.StepUntil(() => bar.Score.Value == target);
        // The reward comes after the bar is full: 0.7 seconds later the count is still unchanged,
        // and after 2 seconds more it has grown by exactly the reward.
        int before = TilesLeft;
        _game.Play(0.7f);
        TilesLeft.ShouldBe(before);
        _game.Play(2);
        TilesLeft.ShouldBe(before + reward);
        bar.CurrentReward.Value!.TargetScore.ShouldBeGreaterThan(target);

        TestGame.RepeatUntil(() => _player.Manager.GameState.Value != GameStates.Game, () =>
        {
            _player.PlaceWell();
            _game.Play(0.5f);
        }, limit: 100);

        _game.StepUntil(() => _player.Manager.GameState.Value == GameStates.LevelResults);
        _game.Play(1);
        // The first value is the balance before payment, but gems is the amount of the reward
        // itself. The later check on Gems thus relies on a balance that starts at zero.
        int coins = Coins, earned = _player.Session.RewardData.Soft, gems = _player.Session.RewardData.Hard;
        // Thirty taps must pay once: the balance has to rise by earned and not by a multiple of
        // it.
        Hammer("Take it");
        _game.Play(3);
        Coins.ShouldBe(coins + earned);
        Gems.ShouldBe(gems);

        Hammer("To the map");
        _game.StepUntil(() => _player.Manager.GameState.Value == GameStates.MainMenu);
        _game.Play(3);
        // Going on to level 1 by way of the map checks that neither leaving the results nor
        // starting the next level pays the coins again.
        _game.TapLevel(1);
        _game.Play(1);
        Hammer("Play");
        _game.StepUntil(() => _player.Manager.Session.Value?.Id == 1 && _player.Manager.GameState.Value == GameStates.Game);
        Coins.ShouldBe(coins + earned);
    }

    [Fact]
    public void Whoever_declines_more_tiles_has_lost_and_can_try_again()
    {
        // Kept for comparison by reference: trying again creates another Session with the same Id,
        // so the Id alone couldn't show that the level has restarted.
        Session lost = _player.Session;
        RunOut();
        IsOffered.ShouldBeTrue();
        _game.Play(3.5f);
        Hammer("Decline");
        _game.StepUntil(() => _player.Manager.GameState.Value == GameStates.LevelResults);
        lost.State.Value.ShouldBe(Session.States.Lose);
        _game.Play(1);

        Hammer("Try again");
        _game.StepUntil(() => _player.Manager.Session.Value != lost && _player.Manager.GameState.Value == GameStates.Game);
        _player.Session.Id.ShouldBe(lost.Id);
        // The new session begins with the full 35 tiles rather than the 0 that the lost one ended
        // with. One placement down to 34 shows that it can be played.
        TilesLeft.ShouldBe(35);
        _player.PlaceWell();
        TilesLeft.ShouldBe(34);
    }

    [Fact]
    public void A_lost_level_is_not_one_to_go_on_with_on_the_map()
    {
        // One placed tile is enough for the map to mark the level as in progress. The second half
        // continues this level, loses it without taps and expects the mark to be gone.
        _player.PlaceWell();
        _player.Manager.ExitToMainMenu("");
        _game.StepUntil(() => _player.Manager.GameState.Value == GameStates.MainMenu);
        _game.Play(3);
        _player.World.Find<LevelItemInProgressVisual>().ShouldNotBeNull();

        _player.Manager.StartLevel(LevelTypes.Main, 0, "", isContinue: true);
        _game.StepUntil(() => _player.Manager.GameState.Value == GameStates.Game);
        _player.Manager.TryLoseGame(_player.Session, Session.LoseReason.Default);
        _game.StepUntil(() => _player.Manager.GameState.Value == GameStates.LevelResults);
        _player.Manager.ExitToMainMenu("");
        _game.StepUntil(() => _player.Manager.GameState.Value == GameStates.MainMenu);
        _game.Play(3);
        _player.World.Find<LevelItemInProgressVisual>().ShouldBeNull();
    }

    [Fact]
    public void A_level_goes_on_once_for_an_advertisement()
    {
        RunOut();
        Hammer("Watch");
        _game.Play(4);
        TilesLeft.ShouldBe(20);
        _game.Play(2);
        _player.Hand.Tiles.Count.ShouldBe(3);
        _player.Manager.GameState.Value.ShouldBe(GameStates.Game);

        // The 20 granted tiles needn't be played, as RunOut sets the count to 1 first. This time
        // no offer comes, and the session is lost within the half second that RunOut plays.
        RunOut();
        IsOffered.ShouldBeFalse();
        _player.Manager.GameState.Value.ShouldBe(GameStates.LevelEnd);
        _player.Session.State.Value.ShouldBe(Session.States.Lose);
    }

    [Fact]
    public void Tiles_that_are_granted_to_an_empty_hand_fill_it_also_where_only_placements_do()
    {
        // Must be on before the hand is emptied, as the test is about filling an empty hand in
        // this mode.
        _player.Manager.SetShuffleAllEnabled(true);
        for (int left = _player.Hand.Tiles.Count; left > 0; left--)
        {
            // Sets the count to the size of the hand before each placement, for example 3, 2 and
            // 1, so that the hand and the count run out together, whatever earlier placements
            // earned.
            _player.Session.SetResource(SessionResourceTypes.Tiles, left);
            _player.PlaceWell();
        }

        _game.Play(0.5f);
        Hammer("Watch");
        _game.Play(4);

        _player.Hand.GetCurrentTile().ShouldNotBeNull();
    }

    [Fact]
    public void An_offer_of_tiles_that_closes_with_true_grants_them_whoever_closes_it()
    {
        RunOut();
        // Closes the popup from code instead of by its button. The result alone has to bring the
        // 20 tiles and count as one continuation.
        _player.World.Require<LevelEndAdsPopup>().CloseWithResult(true);
        _game.Play(4);
        (TilesLeft, _player.Session.ContinuesCount, _player.Manager.GameState.Value).ShouldBe((20, 1, GameStates.Game));
        _player.Hand.Tiles.Count.ShouldBe(3);
    }

    [Fact]
    public void Who_builds_on_after_a_win_sees_the_counters_and_buttons_again()
    {
        GameModel.SetUnlock("LevelEndEndless", UnlockState.Unlocked, "test");
        _player.Manager.StartLevel(LevelTypes.Main, 5, "");
        _game.StepUntil(() => _player.Session.Id == 5 && _player.Manager.GameState.Value == GameStates.Game);
        _game.Play(1);
        SceneObject hud = _player.World.Require<GameScreen>().Object;
        // The number of hidden groups during normal play is the measure for the end of the test,
        // since some may be hidden from the start.
        int invisible = CountInvisible();
        _player.Session.SetComplete(isWin: true);
        _game.Play(1);
        // Catches the fade halfway, one second after the win. Without this check the final
        // comparison would also pass if the counters had never faded.
        hud.GetAllInChildren<Group>().ShouldContain(group => group.Alpha > 0 && group.Alpha < 1);
        _game.Play(8);
        _game.Tap("Take it");
        _game.Play(1);
        _game.Tap("Keep building");
        _game.Play(3);
        _player.Manager.GameState.Value.ShouldBe(GameStates.Game);
        CountInvisible().ShouldBe(invisible);

        int CountInvisible() => hud.GetAllInChildren<Group>().Count(group => group.Alpha == 0);
    }

    [Fact]
    public void A_new_biome_is_shown_on_the_way_back_from_the_level_that_opens_it()
    {
        // Records both notifications in order. The second must wait for the OK, so after 6 seconds
        // only the first is there, and hammering the button must add the second just once.
        List<string> told = [];
        _player.Manager.OnBiomeUnlockOnMapAsObservable().Subscribe(biome => told.Add($"to {biome}"));
        _player.Manager.OnAfterBiomeUnlockOnMapAsObservable().Subscribe(biome => told.Add($"seen {biome}"));
        _player.Manager.StartLevel(LevelTypes.Main, 4, "");
        _game.StepUntil(() => _player.Session.Id == 4 && _player.Manager.GameState.Value == GameStates.Game);
        _player.Session.SetComplete(isWin: true);
        _game.StepUntil(() => _player.Manager.GameState.Value == GameStates.LevelResults);
        _player.Manager.ExitToMainMenu("");
        _game.Play(6);
        told.ShouldBe(["to WildWest"]);
        Hammer("OK");
        _game.Play(1);
        told.ShouldBe(["to WildWest", "seen WildWest"]);
    }

    /// <summary>
    /// The number is the time between the last action and the closing of the program. With "reward"
    /// and 0.1, it closes a tenth of a second after the tap on "Take it", and the coins must still
    /// be there after the restart.
    /// </summary>
    [Theory]
    [InlineData("reward", 0.1f)]
    [InlineData("reward", 0.6f)]
    [InlineData("loading", 0.5f)]
    [InlineData("loading", 2.5f)]
    [InlineData("advertisement", 1.5f)]
    [InlineData("advertisement", 3.5f)]
    public void A_program_that_is_closed_in_the_middle_starts_again_and_has_lost_nothing(string moment, float seconds)
    {
        // Stays 0 for loading and advertisement, where no coins have been earned.
        int coins = 0;
        switch (moment)
        {
            case "reward":
                _player.Session.SetComplete(isWin: true);
                _game.StepUntil(() => _player.Manager.GameState.Value == GameStates.LevelResults);
                _game.Play(1);
                coins = _player.Session.RewardData.Soft;
                _game.Tap("Take it");
                break;
            case "loading":
                _player.Manager.ExitToMainMenu("");
                break;
            case "advertisement":
                RunOut();
                _game.Tap("Watch");
                break;
        }

        _game.Play(seconds);
        Close();
        Open();
        // Checked at once and again after 2 seconds, so that a reward is neither missing at the
        // start nor paid a second time a little later.
        Coins.ShouldBe(coins);
        _game.Play(2);
        Coins.ShouldBe(coins);
        // The test doesn't prescribe where the restart leads. If the offer is on top it is
        // accepted, and if a level is running, a placement proves that it can be played.
        if (IsOffered)
        {
            _game.Tap("Watch");
            _game.Play(6);
        }

        if (_player.Manager.GameState.Value == GameStates.Game)
            _player.PlaceWell();
    }

    private void Open()
    {
        _game = new TestGame();
        // The store has to be in place before the first level starts, or the game would begin
        // without the data saved earlier.
        _game.Runtime.Preferences = _store;
        _player = new Player(_game);
        _game.StartFirstLevel();
    }

    private void Close()
    {
        // Quit is raised while the game still exists, so that whatever listens to it can act
        // before the game is disposed. The store stays open for the next Open.
        _game.Runtime.Events.Quit();
        _game.Dispose();
    }

    /// <summary>Places the last tile, where it wins nothing.</summary>
    private void RunOut()
    {
        // Without stars, the placement can't reach the score to win. With the count at 1, it uses
        // up the last tile, and the half second afterwards gives the end of the level time to
        // begin.
        _player.Session.SetResource(SessionResourceTypes.Stars, 0);
        _player.Session.SetResource(SessionResourceTypes.Tiles, 1);
        _player.PlaceWell();
        _game.Play(0.5f);
    }

    /// <summary>Taps as fast as frames come, and several times in each.</summary>
    private void Hammer(string name)
    {
        // Found once, before the first tap. Later taps hit the same point even if the button has
        // gone or something else has appeared there.
        Vector2 point = TestGame.PointOn(_game.FindNode(name));
        _game.LetSee(point);
        for (int tap = 0; tap < 30; tap++)
        {
            _game.Press(point);
            _game.Release(point);
            // Steps after every third tap, so 30 taps spread over 10 frames.
            if (tap % 3 == 2)
                _game.Step();
        }
    }
}
