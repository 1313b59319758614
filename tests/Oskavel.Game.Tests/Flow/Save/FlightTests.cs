/*
 * Sends stars, tiles, keys and currencies flying and then saves, leaves or kills the game before
 * they arrive. A kill is played by starting a second KillableGame on what the first leaves behind.
 * Comparing the counters of both runs shows whether points in flight were lost or counted twice.
 * SendEverything and Counters cover the same six resources, so every counter is expected to rise
 * by the same amount.
 */
using System.Numerics;
using Oskavel.Engine.Storage;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Scores;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Monetization;

namespace Oskavel.Game.Tests.Flow.Save;

/// <summary>Saves that are made while points fly to their counters.</summary>
public sealed class FlightTests
{
    private const int Amount = 10;
    private static readonly Vector2 Center = new(0.5f);
    /// <summary>
    /// Counters lists these first and the wallet after them. A resource added here must also be
    /// sent by SendEverything, or its counter will never rise.
    /// </summary>
    private static readonly SessionResourceTypes[] InLevel = [SessionResourceTypes.Stars, SessionResourceTypes.Tiles, SessionResourceTypes.Keys];
    private static readonly GameResourceTypes[] InWallet = [GameResourceTypes.Soft, GameResourceTypes.HardCurrency, GameResourceTypes.SkipTicket];

    [Theory]
    [InlineData("timer", false)]
    [InlineData("advertisement", false)]
    [InlineData("lost focus", false)]
    [InlineData("pause", true)]
    [InlineData("quit", true)]
    [InlineData("level end", true)]
    public void Points_land_early_only_on_pause_quit_and_level_end(string cause, bool lands)
    {
        using KillableGame run = KillableGame.InEndlessLand();
        int[] before = Counters(run);
        run.Play(() => SendEverything(run));
        Action happen = cause switch
        {
            "timer" => run.Saves.SaveInBackground,
            "advertisement" => run.Saves.TryToSaveBeforeAd,
            "lost focus" => () => run.Game.Runtime.Events.Focus(false),
            "pause" => () => run.Game.Runtime.Events.Pause(true),
            "quit" => () => run.Game.Runtime.Events.Quit(),
            _ => () => run.Manager.TryLoseGame(run.Session, Session.LoseReason.Default),
        };
        happen();
        // Read directly after the cause, without a further step: the points must have landed at
        // once or not at all.
        Counters(run).ShouldBe(before.Select(count => lands ? count + Amount : count));
    }

    [Theory]
    [InlineData("none has arrived")]
    [InlineData("some have arrived")]
    [InlineData("the others arrive after the save")]
    public void A_kill_in_mid_flight_loses_and_doubles_nothing(string moment)
    {
        using KillableGame run = KillableGame.InEndlessLand();
        run.World.Require<ScoreManager>().AddBlocker(run.Manager); // The stars must not earn further tiles.
        int[] before = Counters(run), after = [.. before.Select(count => count + Amount)];
        run.Play(() => SendEverything(run));
        // Six counters get 10 each, 60 in all. Waiting for 20 of them leaves some landed and some
        // in flight, which the next check confirms.
        if (moment != "none has arrived")
            run.Game.StepUntil(() => Counters(run).Sum() >= before.Sum() + 2 * Amount);
        Counters(run).ShouldNotBe(after);
        run.Saves.SaveProgress();
        if (moment == "the others arrive after the save")
        {
            // The rest now lands in the running game, after the save. The next run knows only the
            // save, which must already include these points exactly once.
            run.Game.Play(2);
            Counters(run).ShouldBe(after);
        }

        using KillableGame next = KillableGame.After(run.LeaveBehind());
        Counters(next).ShouldBe(after);
    }

    [Fact]
    public void Given_tiles_that_fly_to_the_hand_are_at_its_front_after_a_kill()
    {
        using KillableGame run = KillableGame.InEndlessLand();
        HexCoverData[] given = [.. Enumerable.Range(0, 4).Select(_ => run.Hand.Generator.Generate()!)];
        // The expected order is taken before the tiles are sent: the given ones first, then those
        // already held.
        string[] expected = Covers([.. given, .. run.Hand.Tiles]);
        int held = run.Hand.Tiles.Count;
        run.Play(() => run.Manager.AddTilesInWorldPosToHead(Vector3.Zero, given, "test"));
        run.Game.StepUntil(() => run.Hand.Tiles.Count > held);
        // At least one of the four tiles has arrived and at least one is still flying, so the save
        // has to put together both kinds in the right order.
        run.Hand.Tiles.Count.ShouldBeInRange(held + 1, expected.Length - 1);
        run.Saves.SaveProgress();

        using KillableGame next = KillableGame.After(run.LeaveBehind());
        Covers(next.Hand.Tiles).ShouldBe(expected);

        // The tiles of the two runs are different objects, so their covers are compared as JSON
        // text.
        static string[] Covers(IEnumerable<HexCoverData> tiles) => [.. tiles.Select(tile => Json.Write(tile.ToCoverData().Covers))];
    }

    [Fact]
    public void A_level_whose_winning_stars_were_in_flight_is_won_after_a_kill()
    {
        using var run = new KillableGame();
        run.Manager.AddScoreInVpPos(Center, run.Session.ScoreToWin);
        // Saved before a single step, so the win exists only as stars in flight, and the next run
        // has to complete the level from them.
        run.Saves.SaveProgress();

        using KillableGame next = KillableGame.After(run.LeaveBehind());
        next.Game.Play(6);
        (next.Manager.GameState.Value, next.Session.IsComplete.Value).ShouldBe((GameStates.LevelResults, true));
    }

    [Fact]
    public void A_player_who_leaves_while_the_winning_stars_fly_sees_the_results_first()
    {
        using var run = new KillableGame();
        run.Manager.AddScoreInVpPos(Center, run.Session.ScoreToWin);
        // Leaves right after the stars set off. The request must not drop the win, so the results
        // appear in place of the menu.
        run.Manager.ExitToMainMenu("");

        run.Game.Play(6);
        (run.Manager.GameState.Value, run.Session.IsComplete.Value).ShouldBe((GameStates.LevelResults, true));
    }

    private static void SendEverything(KillableGame run)
    {
        run.Manager.AddScoreInVpPos(Center, Amount);
        run.Manager.AddTilesInViewportPos(Center, Amount, "test");
        run.Manager.AddKeysInViewportPos(Center, Amount);
        // Wallet currencies go through the monetization manager, the resources of the level
        // through the game manager. Both only start a flight here, and the counters follow later.
        foreach (GameResourceTypes type in InWallet)
            run.World.Require<MonetizationManager>().AddResourceWithMovingPoints(type, Amount, Center, "test");
    }

    /// <summary>What has arrived at each counter.</summary>
    private static int[] Counters(KillableGame run) =>
    [
        .. InLevel.Select(type => run.Session.GetResourceReactiveProperty(type).Value),
        .. InWallet.Select(type => GameModel.GetGameResourceParam(type, 0).Value),
    ];
}
