/*
 * Checks what a filled hole pays, how the badge shows it beforehand, and when matching tiles come
 * into the hand. Tests of the payout build a ring with BuildHole, preview a tile with Put, then
 * apply it and compare Tiles with the number before; Place does both steps at once. Placing costs
 * one tile, so a reward of 3 is a gain of 2. Tiles includes those still flying, so the sum can be
 * checked before they land.
 */
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Features.Bonuses;
using Oskavel.Game.Features.Bonuses.BoosterKinds;
using Oskavel.Game.Features.Boosters;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using Oskavel.Game.Rewards.Matching;

namespace Oskavel.Game.Tests.Rewards.Matching;

public sealed class MatchingRewardTests : MatchingFixture
{
    /// <summary>
    /// The badge test also compares its settings with this text, to know when the empty badge has
    /// to show.
    /// </summary>
    private const string NoBase = MatchingTiles + """, "game_feature_matching_base_reward": 0 """;

    private MatchingRewardView View => World.Require<MatchingRewardView>();

    private int Sparks => World.FindAll<MatchingRewardParticle>().Count;

    /// <summary>
    /// A null promise means no reward result at all, and 0 means a result that is worth nothing.
    /// Without matching tiles a common tile gets 1 for five sides and 3 for six. With them a common
    /// tile gets no result, and a matching tile gets a base of 2 plus the table: 2 + 0 for one
    /// side, 2 + 3 = 5 for six.
    /// </summary>
    [Theory]
    [InlineData("", 4, CoverRarityTypes.Common, 0, 0)]
    [InlineData("", 5, CoverRarityTypes.Common, 1, 5)]
    [InlineData("", 6, CoverRarityTypes.Common, 3, 6)]
    [InlineData("", 6, CoverRarityTypes.SuperPart, null, 0)]
    [InlineData(MatchingTiles, 6, CoverRarityTypes.Common, null, 0)]
    [InlineData(MatchingTiles, 1, CoverRarityTypes.MatchingReward, 2, 0)]
    [InlineData(MatchingTiles, 6, CoverRarityTypes.MatchingReward, 5, 6)]
    [InlineData(NoBase, 1, CoverRarityTypes.MatchingReward, 0, 0)]
    public void A_tile_pays_what_its_badge_has_promised(string settings, int sides, CoverRarityTypes tileType, int? promised, int sparks)
    {
        Start(settings);
        BuildHole(sides, tileType);
        int before = Tiles;
        Put(Hole);
        (Matching.RewardResult.Value?.RewardAmount).ShouldBe(promised);
        (View.RewardRoot.IsActive, View.EmptyRewardRoot.IsActive, Sparks).ShouldBe((promised > 0, settings == NoBase, sparks));
        // A comparison with null is false, so the label is read only when something is promised.
        if (promised > 0)
            View.AmountLabel.Text.ShouldBe($"{promised}");

        Manager.ApplyGameHexManipulation();
        // One tile is used and the promise comes in: six forests give before - 1 + 3. No result
        // counts as 0.
        Tiles.ShouldBe(before - 1 + (promised ?? 0));
        (View.VisualRoot.Object.IsActive, Sparks).ShouldBe((false, 0));
    }

    /// <summary>
    /// Of two entries for the same number of sides the first wins. An empty table is valid and pays
    /// nothing, while text that breaks off falls back to the built-in table, which has 3 for six
    /// sides.
    /// </summary>
    [Theory]
    [InlineData("[{'Sides': 6, 'Reward': 7}, {'Sides': 6, 'Reward': 9}]", 7)]
    [InlineData("[]", 0)]
    [InlineData("[{'Sides': 6,", 3)]
    public void A_remote_table_wins_if_it_can_be_read(string table, int reward)
    {
        Start(Text("game_feature_matching_rewards", table));
        Matching.CalculateRewardAmount(6).ShouldBe(reward);
        // A reward of 3 marks the unreadable row, the one case that has to log an error.
        if (reward == 3)
            Game.ExpectErrors("game_feature_matching_rewards");
    }

    [Fact]
    public void A_boosters_bonus_is_shown_and_paid_once_and_goes_with_its_preview()
    {
        Start();
        World.Require<BoosterManager>().AddBooster(new MatchingRewardBooster { Count = 4 }, new BonusInfo { UsedCount = 1 });
        BuildHole(6);
        Put(Hole);
        View.AmountLabel.Text.ShouldBe("3");
        // The badge starts with the hole's own 3 and needs some time to reach 3 + 4 = 7.
        Game.Play(2);
        View.AmountLabel.Text.ShouldBe("7");

        // Previews the hole again, then a slot that isn't a hole. A bonus left over from an
        // earlier preview would show on the badge there, or be paid twice at the end.
        Manager.CancelGameHexManipulation();
        Put(Hole);
        Manager.CancelGameHexManipulation();
        Put(Board.BoundHexes.Keys.First(slot => slot != Hole));
        Game.Play(2);
        View.AmountLabel.Text.ShouldBe("0");

        Manager.CancelGameHexManipulation();
        int before = Tiles;
        Place(Hole);
        // One tile is used and 3 come in for the hole, which makes 2, and the booster adds its 4
        // once.
        Tiles.ShouldBe(before + 2 + 4);
    }

    [Fact]
    public void Switched_off_it_shows_and_pays_nothing_and_switched_on_again_it_pays_once()
    {
        Start();
        BuildHole(6);
        int before = Tiles;
        Put(Hole);
        Matching.SetEnable(false, devLockState: false);
        (View.RewardRoot.IsActive, Sparks).ShouldBe((false, 0));
        // The tile still lies in the hole, so the preview must be built anew for it, without a
        // second payment: before - 1 + 3.
        Matching.SetEnable(true, devLockState: false);
        View.RewardRoot.IsActive.ShouldBeTrue();
        Manager.ApplyGameHexManipulation();
        Tiles.ShouldBe(before + 2);
    }

    [Fact]
    public void The_last_tile_fills_a_hole_so_the_level_goes_on_and_can_still_run_out()
    {
        Start();
        BuildHole(5);
        // The session's count and the hand are separate, so both are cut down to one tile.
        Player.Session.SetResource(SessionResourceTypes.Tiles, 1);
        // Works on a copy, because the loop removes tiles from the hand it goes through.
        foreach (HexCoverData spare in Hand.Tiles.Skip(1).ToArray())
            Hand.RemoveCoverData(spare.UniqId);
        Place(Hole);
        // Gives the level time to notice that the last tile is gone. The tile earned by five sides
        // must keep it from ending or offering a revive.
        Game.Play(4);
        (Manager.IsReviveInProcess, Manager.GameState.Value, Hand.Tiles.Count).ShouldBe((false, GameStates.Game, Tiles));
        Tiles.ShouldBeGreaterThan(0);

        // The rescue may not switch off the end for good: with further tiles placed, the level
        // must still run out.
        TestGame.RepeatUntil(() => Manager.IsReviveInProcess || Manager.GameState.Value != GameStates.Game, PlaceAnywhere, limit: 40);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Tiles_that_are_in_the_air_when_the_level_is_left_are_paid_once(bool isKilled)
    {
        Start("\"game_feature_scoreline_enabled\": 0");
        BuildHole(6);
        int before = Tiles;
        Place(Hole);
        Game.Step(3);
        // Makes sure that the whole reward is still flying when the level is left, or the test
        // would prove nothing.
        Player.Session.GetMovingResourceReactiveProperty(SessionResourceTypes.Tiles).Value.ShouldBe(3);
        if (isKilled)
        {
            KillAndResume("\"game_feature_scoreline_enabled\": 0");
        }
        else
        {
            Manager.ExitToMainMenu("");
            Game.StepUntilInRealTime(() => Manager.GameState.Value == GameStates.MainMenu, 0.1f);
            Manager.StartLevel(LevelTypes.Main, 0, "", isContinue: true);
            Game.StepUntilInRealTime(() => Manager.GameState.Value == GameStates.Game, 0.1f);
        }

        // Leaves time for anything still flying to land. Paid once, the sum is before - 1 + 3;
        // paid twice, it would be before + 5.
        Game.Step(30, 0.1f);
        (Board.IsGameHexExists(Hole), Tiles).ShouldBe((true, before + 2));
        Player.Session.GetMovingResourceReactiveProperty(SessionResourceTypes.Tiles).Value.ShouldBe(0);
    }

    [Fact]
    public void Matching_tiles_come_at_their_intervals_and_a_resumed_level_keeps_its_count()
    {
        // The range from 0 to 0 covers only level 0, where the first matching tile is due at turn
        // 5.
        string settings = $"{MatchingTiles}, " + Text(
            "game_feature_matching_tile_spawn_settings",
            $"[{{'LevelType': {(int)LevelTypes.Main}, 'SpawnIntervals': [{{'LevelRange': {{'X': 0, 'Y': 0}}, 'SpawnIntervals': [5, 8]}}]}}]");
        Start(settings);
        TestGame.RepeatUntil(() => Hand.Tiles[^1].TileType == CoverRarityTypes.MatchingReward, PlaceAnywhere, limit: 40);
        Manager.GetSessionTurnCount().ShouldBe(5);
        Hand.Tiles[^1].Elements.ShouldHaveSingleItem().CoverType.ShouldBe(Board.GetMostPopularCoverType());
        World.FindAll<MatchingRewardOnHexIndicator>().ShouldHaveSingleItem().RewardText.Text.ShouldBe("2");

        // One more tile moves the matching tile up from the end of the hand to index 1, where the
        // resumed level must have it too.
        PlaceAnywhere();
        KillAndResume(settings);
        Hand.Tiles[1].TileType.ShouldBe(CoverRarityTypes.MatchingReward);
        Dictionary<string, string> saved = Matching.ExportSaveData();
        (saved[GameKeys.MatchingReward.MatchingTileCounter], saved[GameKeys.MatchingReward.NextSpawnTurn]).ShouldBe(("1", "14"));
    }

    [Fact]
    public void A_level_outside_every_range_gets_a_matching_tile_only_by_force()
    {
        Start(MatchingTiles);
        Matching.Generate(force: true).ShouldNotBeNull().TileType.ShouldBe(CoverRarityTypes.MatchingReward);
        PlaceAnywhere();
        Matching.Generate(force: true).ShouldNotBeNull();
        // With no range for this level, the next turn is set to one that is never reached, so only
        // force yields a tile.
        Matching.ExportSaveData()[GameKeys.MatchingReward.NextSpawnTurn].ShouldBe($"{int.MaxValue}");
        Matching.Generate(force: false).ShouldBeNull();
    }

    /// <summary>
    /// Takes the slot with the greatest Q, so the board grows to one side instead of closing holes
    /// that would pay. With an empty hand only time passes, which lets a repeating caller see the
    /// level end.
    /// </summary>
    private void PlaceAnywhere()
    {
        if (Hand.Tiles.Count > 0)
            Place(Board.BoundHexes.Keys.MaxBy(static slot => slot.Q));
        Game.Step(5, 0.1f);
    }
}
