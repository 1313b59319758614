using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Rewards.ComboMatching;
using Oskavel.Game.Tests.Rewards.Matching;

namespace Oskavel.Game.Tests.Rewards.ComboMatching;

public sealed class ComboMatchingTests : MatchingFixture
{
    private const string ComboOn = """ "game_feature_combomatching_enabled": 1, "game_feature_matching_reward_enabled": 0, "game_feature_scoreline_enabled": 0 """;

    private ComboMatchingManager Combo => World.Require<ComboMatchingManager>();

    private (int Stage, int Progress, int Shield) State => (Combo.Stage.Value, Combo.Progress.Value, Combo.Shield.Value);

    private bool IsMeterShown => World.Require<ComboMatchingUI>().Object.Children[0].IsActive;

    /// <summary>Each digit is the stars of one placement.</summary>
    [Theory]
    [InlineData("Friendly", "66", 1, 0, 2)]
    [InlineData("Friendly", "6034", 0, 2, 0)] // The shield forgives; what lies between the thresholds changes nothing.
    [InlineData("Friendly", "607", 0, 2, 1)] // A success that no row converts still refills the shield.
    [InlineData("Friendly", "5000", 0, 0, 0)]
    [InlineData("Friendly", "66000", 0, 1, 0)]
    [InlineData("Level", "665000", 1, 0, 0)]
    [InlineData("Level", "66500000", 0, 0, 0)]
    [InlineData("Fatal", "665000", 0, 0, 0)]
    [InlineData("Fatal", "66660006", 2, 0, 0)] // The top.
    public void Placements_move_the_meter(string penalty, string placements, int stage, int progress, int shield)
    {
        Start(Rules(penalty));
        foreach (char stars in placements)
            Combo.CheckForCombo(stars - '0');
        State.ShouldBe((stage, progress, shield));
    }

    [Theory]
    [InlineData("Matching")]
    [InlineData("Score")]
    public void A_finished_stage_pays_everything_once_also_when_the_process_is_killed(string mode)
    {
        string settings = Rules("Friendly", mode);
        Start(settings);
        Combo.CheckForCombo(6);
        BuildHole(6);
        (int tiles, int coins, int gems) = (Tiles, Owned(GameResourceTypes.Soft), Owned(GameResourceTypes.HardCurrency));
        Place(Hole);
        Game.Find("Coins of the wallet").IsActive.ShouldBeTrue("the coins need a counter to fly to");
        Combo.CheckForCombo(5);
        Combo.CheckForCombo(0);
        Game.Step(2);
        KillAndResume(settings);
        Game.Step(30, 0.1f);
        (State, IsMeterShown).ShouldBe(((1, 1, 2), true));
        (Tiles - tiles, Player.Session.GetResourceCount(SessionResourceTypes.Stars)).ShouldBe((1, 6 + 1));
        (Owned(GameResourceTypes.Soft) - coins, Owned(GameResourceTypes.HardCurrency) - gems).ShouldBe((20, 3));
    }

    [Fact]
    public void The_meter_shows_the_state_while_there_is_any()
    {
        Start(Rules("Friendly"));
        Game.Play(1);
        IsMeterShown.ShouldBeFalse();

        Combo.CheckForCombo(6);
        Combo.CheckForCombo(6);
        Combo.CheckForCombo(6);
        Ring("Back ring").ShouldBe(0.49f, 0.001f);
        Game.Play(2);
        Ring("Front ring").ShouldBe(0.5f, 0.01f);
        Game.Find("Stage number").Require<Label>().Text.ShouldBe("1");

        for (int lost = 1; lost <= 2; lost++)
        {
            Combo.CheckForCombo(0);
            Game.Play(0.5f);
            Game.Find("shield").LocalScale.X.ShouldBeGreaterThan(1);
            Game.Find("shield").GetInChildren<Label>()!.Text.ShouldBe($"{2 - lost}");
        }

        Combo.CheckForCombo(0);
        Combo.CheckForCombo(0);
        Game.Play(2);
        Ring("Front ring").ShouldBe(1 / 3f, 0.01f, "what is left of the stage below");

        Combo.SetEnable(false, devLockState: false);
        Game.Play(1);
        (State, IsMeterShown).ShouldBe(((0, 0, 1), false));
    }

    [Fact]
    public void Whoever_only_switches_the_meter_on_sees_it_in_the_first_level()
    {
        Start(ComboOn);
        Game.Runtime.Random.Seed(1);
        for (int turn = 0; turn < 10 && !IsMeterShown; turn++)
        {
            Player.PutBest();
            Manager.ApplyGameHexManipulation();
            Game.Step();
        }

        IsMeterShown.ShouldBeTrue();
    }

    [Fact]
    public void Settings_that_cannot_be_read_give_way_to_the_authored_ones()
    {
        Start($"{ComboOn}, {Text("game_feature_combomatching_settings", "{'Mode': ")}");
        Game.ExpectErrors("game_feature_combomatching_settings");
        BuildHole(6);
        int before = Tiles;
        Place(Hole);
        (State, Tiles).ShouldBe(((1, 0, 1), before));
    }

    private static int Owned(GameResourceTypes type) => GameModel.GetGameResourceParam(type, 0).Value;

    private static string Rules(string penalty, string mode = "Matching") => $"{ComboOn}, " + Text("game_feature_combomatching_settings", $$"""
        { 'Mode': '{{mode}}', 'PenaltyType': '{{penalty}}', 'PenaltyValue': 2,
          'Stages': [
            { 'Size': 3, 'MatchThreshold': { 'Fail': 2, 'Success': 5 }, 'Shield': 1, 'Rewards': [
              { 'Type': 'Tile', 'Amount': 2 }, { 'Type': 'Score', 'Amount': 1 }, { 'Type': 'Soft', 'Amount': 20 }, { 'Type': 'Hard', 'Amount': 3 }] },
            { 'Size': 4, 'MatchThreshold': { 'Fail': 2, 'Success': 5 }, 'Shield': 2 },
            { 'Size': 1 }],
          'Progress': { 'Items': [{ 'F': 5, 'T': 5, 'R': 1 }, { 'F': 6, 'T': 6, 'R': 2 }] } }
        """.ReplaceLineEndings(" "));

    private float Ring(string name) => Game.Find(name).Require<Image>().Fill;
}
