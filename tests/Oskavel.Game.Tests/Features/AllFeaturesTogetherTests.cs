/*
 * Plays one late level with a bot and breaks it off at awkward moments, to see that a resumed game
 * ends with the same amounts as the one it replaces. PlayUntil brings the level to a chosen point,
 * KillAndCompare saves and forks it, and Settle lets pending rewards land before it returns the
 * amounts as text. Resume replaces _run, so session, board and managers must be fetched through
 * that field again after a kill and never kept in a local. Both runs use the same random seed.
 */
using Oskavel.Engine.Storage;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Tools.Autoplay;
using Oskavel.Game.Features.MysticHexes;
using Oskavel.Game.Features.Skills;
using Oskavel.Game.Features.SpecialTiles.Pickups;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Goals;
using Oskavel.Game.Scenes;
using Oskavel.Game.Tests.Flow.Save;
using Oskavel.Game.Tutorial;

namespace Oskavel.Game.Tests.Features;

/// <summary>A late level as it ships, in which the bot uses its skills and takes what it is offered.</summary>
public sealed class AllFeaturesTogetherTests : IDisposable
{
    private const int StoneCircle = 48;
    private const float Frame = 0.2f;

    /// <summary>
    /// The stored progress is set before the game starts, so that the level counts as reached. The
    /// field is not readonly because Resume swaps the run.
    /// </summary>
    private KillableGame _run = new(static store => store.SetInt(GameKeys.Progress, StoneCircle), asShipped: true);

    public AllFeaturesTogetherTests()
    {
        _run.Game.Runtime.Random.Seed(1);
        _run.Manager.StartLevel(LevelTypes.Main, StoneCircle, "");
        _run.Game.StepUntilInRealTime(() => _run.Manager.GameState.Value == GameStates.Game, Frame);
    }

    public void Dispose() => _run.Dispose();

    [Fact]
    public void Kills_lose_no_reward_and_double_none_and_the_level_is_won()
    {
        foreach (int turn in (int[])[7, 31, 58])
        {
            // Each kill goes on from the resumed run, so an amount lost at turn 7 could also show
            // up later.
            PlayUntil(() => _run.Session.Turn.Value >= turn);
            KillAndCompare();
        }

        PlayUntil(() => _run.Session.IsComplete.Value);
    }

    [Fact]
    public void A_kill_in_the_turn_that_brings_an_upgrade_brings_no_second_one()
    {
        PlayUntil(() => _run.Session.Turn.Value >= 20);
        // Turns are advanced directly, without placing tiles, until the upgrade appears. The kill
        // then falls in the very turn that brought it.
        TestGame.RepeatUntil(() => _run.Board.Pickups.OfType<UpgradePickUp>().Any(), _run.Session.TurnInc, limit: 500);

        KillAndCompare();

        _run.Board.Pickups.OfType<UpgradePickUp>().ShouldHaveSingleItem();
    }

    [Fact]
    public void A_level_with_only_a_stashed_tile_left_survives_a_kill_while_stones_wake()
    {
        Settle();
        // Stashing comes first, because the stashed tile is what must keep the level alive once
        // the hand is empty.
        _run.World.Require<SkillsManager>().GetSkill(SkillTypes.Stash)!.Activate();
        Place(HexCoord.Zero);
        Place(new HexCoord(1, 0));
        // One neighbour is now enough to wake a stone, and it pays nothing. The single tile
        // counted at the end can therefore only be the stashed one.
        foreach (MysticHexData stone in _run.Board.GameHexes.Values.Select(static hex => hex.HexCoverData!.MysticHexData).OfType<MysticHexData>())
            (stone.NeighboursToActivateCount, stone.Reward) = (1, 0);
        _run.Session.SetResource(SessionResourceTypes.Tiles, 1);
        Place(new HexCoord(1, 1)); // Between two stones: the second wakes a moment later, and the level waits for it.
        _run.Session.GetResourceCount(SessionResourceTypes.Tiles).ShouldBe(0);

        _run.Saves.SaveProgress();
        // An entry must exist even though no tiles are left, since the level is not lost while a
        // stone is still waking.
        _run.Saves.GetLevelSaveEntry(LevelTypes.Main, StoneCircle).ShouldNotBeNull();
        Resume(_run.LeaveBehind());
        Settle();

        (_run.Session.State.Value, _run.Session.GetResourceCount(SessionResourceTypes.Tiles)).ShouldBe((Session.States.Game, 1));
    }

    [Fact]
    public void The_bot_erases_no_mystic_hex_that_the_goal_needs()
    {
        // The bot gets no moves of its own, so only its reaction to the removing mode is under
        // test.
        AutoPlay.Create(new AutoPlaySettings(), []);
        _run.Game.Step();

        for (int erased = 0; erased < 3; erased++)
        {
            _run.Manager.SetCreateMode(CreateModes.Removing);
            _run.Manager.CancelGameHexManipulation();
        }

        // Comparing the whole sequence checks two things: that six hexes remain, and that all of
        // them are still in the Mystic state.
        _run.Board.GameHexes.Values.Select(static hex => hex.HexState.Value).ShouldBe(Enumerable.Repeat(HexStates.Mystic, 6));
    }

    /// <summary>The old run is left to finish what was in flight. The new run has to arrive at the same amounts.</summary>
    private void KillAndCompare()
    {
        _run.Saves.SaveProgress();
        // Taken before the old run settles, so the new run starts with the same rewards still in
        // flight.
        DirectoryInfo left = _run.LeaveBehind();
        string expected = Settle();
        Resume(left);
        Settle().ShouldBe(expected);
    }

    private void Resume(DirectoryInfo left)
    {
        // The old run is disposed before the next one opens its folder. The new runtime needs
        // seeding again, as the seed belongs to the runtime.
        _run.Dispose();
        _run = KillableGame.After(left, asShipped: true);
        _run.Game.Runtime.Random.Seed(1);
    }

    private void Place(HexCoord place)
    {
        _run.Manager.CreateHex(place.WorldPosition(), _run.Hand.GetCurrentTile()!, 0, isMoving: false).ShouldBeTrue();
        _run.Manager.ApplyGameHexManipulation();
    }

    private void PlayUntil(Func<bool> condition)
    {
        // A fresh bot is made for each stretch and removed afterwards, so that it plays no moves
        // while amounts are being compared.
        AutoPlay bot = AutoPlay.Create(new AutoPlaySettings { AutoGetUniq = 2 }, GameScene.CreateBotMoves());
        TestGame.RepeatUntil(condition, Step, limit: 3000);
        bot.StartSafeDestroy();

        void Step()
        {
            _run.Manager.SilentResourcesCollect = false; // The bot would let nothing fly.
            _run.Game.Step(seconds: Frame);
        }
    }

    /// <summary>Waits long enough for the score bar, which gains one star a frame, to catch up with the bot and pay.</summary>
    private string Settle()
    {
        // 120 frames of 0.2 seconds make 24 seconds of game time.
        for (int frame = 0; frame < 120; frame++)
        {
            _run.World.Require<TutorialController>().CurrentStep.Value?.CompleteStep(); // A lesson holds rewards back.
            _run.Game.Step(seconds: Frame);
        }

        // One text holds all the amounts, so a mismatch shows up in a single comparison together
        // with its neighbours.
        return Json.Write(new
        {
            Turn = _run.Session.Turn.Value,
            Level = Enum.GetValues<SessionResourceTypes>().Select(type => _run.Session.GetResourceCount(type)),
            Wallet = Enum.GetValues<GameResourceTypes>().Select(static type => GameModel.GetGameResourceParam(type, 0).Value),
            Goals = _run.World.Require<GoalsManager>().Goals.Select(static goal => goal.CurrentProgress.Value),
            Tiles = _run.Board.GameHexes.Count,
        });
    }
}
