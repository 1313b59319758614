using System.Numerics;
using Oskavel.Engine.Storage;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Monetization;

namespace Oskavel.Game.Tests.Flow.Save;

/// <summary>Saves that are made while points fly to their counters.</summary>
public sealed class FlightTests
{
    private const int Amount = 10;
    private static readonly Vector2 Center = new(0.5f);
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
        using KillableGame life = KillableGame.InEndlessLand();
        int[] before = Counters(life);
        life.Play(() => SendEverything(life));
        Action happen = cause switch
        {
            "timer" => life.Saves.SaveInBackground,
            "advertisement" => life.Saves.TryToSaveBeforeAd,
            "lost focus" => () => life.Game.Runtime.Events.Focus(false),
            "pause" => () => life.Game.Runtime.Events.Pause(true),
            "quit" => () => life.Game.Runtime.Events.Quit(),
            _ => () => life.Manager.TryLoseGame(life.Session, Session.LoseReason.Default),
        };
        happen();
        Counters(life).ShouldBe(before.Select(count => lands ? count + Amount : count));
    }

    [Theory]
    [InlineData("none has arrived")]
    [InlineData("some have arrived")]
    [InlineData("the others arrive after the save")]
    public void A_kill_in_mid_flight_loses_and_doubles_nothing(string moment)
    {
        using KillableGame life = KillableGame.InEndlessLand();
        life.World.Require<ScoreManager>().AddBlocker(life.Manager); // The stars must not earn further tiles.
        int[] before = Counters(life), after = [.. before.Select(count => count + Amount)];
        life.Play(() => SendEverything(life));
        if (moment != "none has arrived")
            life.Game.StepUntil(() => Counters(life).Sum() >= before.Sum() + 2 * Amount);
        Counters(life).ShouldNotBe(after);
        life.Saves.SaveProgress();
        if (moment == "the others arrive after the save")
        {
            life.Game.Play(2);
            Counters(life).ShouldBe(after);
        }

        using KillableGame next = KillableGame.After(life.LeaveBehind());
        Counters(next).ShouldBe(after);
    }

    [Fact]
    public void Given_tiles_that_fly_to_the_hand_are_at_its_front_after_a_kill()
    {
        using KillableGame life = KillableGame.InEndlessLand();
        HexCoverData[] given = [.. Enumerable.Range(0, 4).Select(_ => life.Hand.Generator.Generate()!)];
        string[] expected = Covers([.. given, .. life.Hand.Tiles]);
        int held = life.Hand.Tiles.Count;
        life.Play(() => life.Manager.AddTilesInWorldPosToHead(Vector3.Zero, given, "test"));
        life.Game.StepUntil(() => life.Hand.Tiles.Count > held);
        life.Hand.Tiles.Count.ShouldBeInRange(held + 1, expected.Length - 1);
        life.Saves.SaveProgress();

        using KillableGame next = KillableGame.After(life.LeaveBehind());
        Covers(next.Hand.Tiles).ShouldBe(expected);

        static string[] Covers(IEnumerable<HexCoverData> tiles) => [.. tiles.Select(tile => Json.Write(tile.ToCoverData().Covers))];
    }

    [Fact]
    public void A_level_whose_winning_stars_were_in_flight_is_won_after_a_kill()
    {
        using var life = new KillableGame();
        life.Manager.AddScoreInVpPos(Center, life.Session.ScoreToWin);
        life.Saves.SaveProgress();

        using KillableGame next = KillableGame.After(life.LeaveBehind());
        next.Game.Play(6);
        (next.Manager.GameState.Value, next.Session.IsComplete.Value).ShouldBe((GameStates.LevelResults, true));
    }

    private static void SendEverything(KillableGame life)
    {
        life.Manager.AddScoreInVpPos(Center, Amount);
        life.Manager.AddTilesInViewportPos(Center, Amount, "test");
        life.Manager.AddKeysInViewportPos(Center, Amount);
        foreach (GameResourceTypes type in InWallet)
            life.World.Require<MonetizationManager>().AddResourceWithMovingPoints(type, Amount, Center, "test");
    }

    /// <summary>What has arrived at each counter.</summary>
    private static int[] Counters(KillableGame life) =>
    [
        .. InLevel.Select(type => life.Session.GetResourceReactiveProperty(type).Value),
        .. InWallet.Select(type => GameModel.GetGameResourceParam(type, 0).Value),
    ];
}
