/*
 * Plays the lessons on matching rewards from start to end: the one about the first hole that pays,
 * the scenario that leads to a matching tile, and a guided match. Each test starts with lessons
 * switched on, through Start or StartLevel, then has Newcomer wait, read or act, and compares the
 * current step and its words with what is due. A lesson locks controls and slots while it runs, so
 * tests that end one call ShouldBeFree to see that the locks are gone.
 */
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Features.SuperTiles;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Levels;
using Oskavel.Game.Rewards.Matching.Lessons;
using Oskavel.Game.Tests.Tutorial;
using Oskavel.Game.Tutorial;

namespace Oskavel.Game.Tests.Rewards.Matching;

public sealed class MatchingLessonsTests : MatchingFixture
{
    /// <summary>
    /// Without the base reward a matching tile pays only what the table gives for its matching
    /// sides.
    /// </summary>
    private const string NoBase = """ "game_feature_matching_base_reward": 0 """;

    private Newcomer Newcomer => new(Game);

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void The_first_hole_that_pays_is_explained_in_each_skin(int skin)
    {
        Start($"{Newcomer.LessonsOn}, \"game_ui_set_type\": {skin}");
        // Five forests and one field, so the forest tile in the hand matches on 5 sides, the
        // smallest number that the lesson speaks of.
        BuildHole(5);
        Put(Hole);
        Newcomer.Wait(1);
        Newcomer.Words.ShouldNotBeNull().ShouldContain("on 5 or more sides");

        // Taking the tile back withdraws the lesson without completing it, so the same tile must
        // bring it up again below.
        Manager.CancelGameHexManipulation();
        Newcomer.Step.ShouldBeNull();
        ShouldBeFree();

        Put(Hole);
        Newcomer.Wait(1);
        Newcomer.ReadOn();
        Newcomer.Wait(1);
        Player.Confirm();
        Newcomer.Wait(1);
        Newcomer.Words.ShouldNotBeNull().ShouldContain("your hand");
        Newcomer.Read();
        Game.Tap("Tiles left"); // What is lit may be tapped as well.
        Newcomer.Knows<MatchingTileRewardTutorialStep>().ShouldBeTrue();
        ShouldBeFree();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_scenario_leads_to_a_paying_tile_and_frees_the_controls_without_another_lesson(bool mustBeTurned)
    {
        // In the second case one matching side pays nothing and two pay 1, so the tile may have to
        // be turned before it pays. In the first the base reward applies.
        StartLevel(4, mustBeTurned ? $"{NoBase}, {Text("game_feature_matching_rewards", "[{'Sides': 2, 'Reward': 1}]")}" : "");
        // Done beforehand, so that the lesson about the first paying hole can't mix with the
        // scenario.
        Newcomer.Tutorial.Steps.OfType<MatchingTileRewardTutorialStep>().Single().CompleteStep();
        Hand.Tiles.Select(static tile => tile.TileType).ShouldBe([CoverRarityTypes.Common, CoverRarityTypes.Common, CoverRarityTypes.MatchingReward]);
        for (int i = 0; i < 2; i++)
        {
            // The scenario leaves one slot open for each of the two common tiles, which fixes
            // where they go.
            Board.BoundHexes.Count.ShouldBe(1);
            Newcomer.ActUntil(() => Player.Pending != null);
            Player.Confirm();
            Newcomer.Wait(0.5f);
        }

        Newcomer.Words.ShouldNotBeNull().ShouldStartWith("A matching tile!");
        Newcomer.ActUntil(() => Player.Pending != null);
        // Confirming stays locked until the tile lies so that it pays. Six turns bring a hexagon
        // back to where it began, so a scenario that isn't done by then fails the check below.
        for (int turns = 0; turns < 6 && !Newcomer.Knows<MatchingTileScenarioTutorialStep>(); turns++)
        {
            Newcomer.Tutorial.ConfirmButtonDisable.Value.ShouldBeTrue();
            Player.Turn(1);
        }

        (Newcomer.Knows<MatchingTileScenarioTutorialStep>(), Newcomer.Knows<MatchingTileFocusTutorialStep>()).ShouldBe((true, true));
        ShouldBeFree();
    }

    [Fact]
    public void A_great_building_that_is_given_meanwhile_ends_the_scenario_and_can_be_taken_back()
    {
        StartLevel(4, """ "game_feature_supertiles_enabled": 1 """);
        Newcomer.Step.ShouldBeOfType<MatchingTileScenarioTutorialStep>();
        // The building's tiles come into the hand while the scenario runs, so it has to give way
        // and unlock cancelling.
        World.Require<SuperTilesManager>().AddSuperTileToHand("test");
        Newcomer.ActUntil(() => Player.Pending?.HexCoverData?.TileType == CoverRarityTypes.SuperPart);
        Newcomer.Step.ShouldNotBeOfType<MatchingTileScenarioTutorialStep>();
        Newcomer.Tutorial.CancelButtonDisabled.Value.ShouldBeFalse();
    }

    [Theory]
    [InlineData(3, "")] // Before the first level with matching tiles.
    [InlineData(7, "")] // A level with a layout.
    [InlineData(4, NoBase)] // Two sides would pay nothing.
    public void The_scenario_stays_away_and_the_tile_in_the_hand_is_explained_alone(int levelId, string settings)
    {
        StartLevel(levelId, settings);
        Newcomer.Step.ShouldNotBeOfType<MatchingTileScenarioTutorialStep>();
        // Forced, because no matching tile need be due at this turn, and put at the head so that
        // it is the next one to be placed.
        Hand.AddTileToHead(Matching.Generate(force: true));
        Newcomer.ActUntil(Newcomer.Knows<MatchingTileFocusTutorialStep>);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_guided_match_gives_everything_back_whether_it_is_finished_or_left(bool isFinished)
    {
        Start(Newcomer.LessonsOn);
        // The step waits for turn 2, hence the two tiles that are placed next. Its name is what
        // IsStepCompleted looks up at the end.
        Newcomer.Tutorial.AddStep(StepTemplate.Of(static () => new MatchingRewardTutorialStep { StepName = "Guided", TurnToStartStep = 2 }));
        foreach (HexCoord place in (HexCoord[])[Hole, Hole.Neighbor(0)])
        {
            Hand.AddTileToHead(Solid(CoverTypes.Plain));
            Place(place);
        }

        Newcomer.Step.ShouldBeNull();
        Newcomer.Wait(1);
        // The guided match holds this reward at 0 while it runs. Both ways out must bring back the
        // 1 that is checked below.
        Manager.ConnectionResultReward.ShouldBe(0);
        Hand.AddTileToHead(Solid(isFinished ? CoverTypes.Plain : CoverTypes.Forest));
        // Single also proves that the step has disabled every slot but one.
        Put(Board.BoundHexes.Values.Single(static slot => slot.State > BoundHex.States.Disabled).GridPos);
        Newcomer.Wait(1);
        (Newcomer.Words != null, Manager.TileRotationEnabled.Value).ShouldBe((true, false));
        if (isFinished)
        {
            Newcomer.ReadOn();
            Newcomer.Wait(1);
            Player.Confirm();
        }
        else
        {
            // Leaving midway must undo the same locks, but the step may not count as completed.
            Newcomer.Restart();
        }

        (Newcomer.Tutorial.IsStepCompleted("Guided"), Manager.ConnectionResultReward).ShouldBe((isFinished, 1));
        ShouldBeFree();
    }

    private void StartLevel(int levelId, string settings)
    {
        Start($"{Newcomer.LessonsOn}, {MatchingTiles}, {settings}");
        Manager.StartLevel(LevelTypes.Main, levelId, "");
        // The first level may still be in the Game state, so waiting for that state alone could
        // end too early. The session's id tells that the new level is there.
        Game.StepUntilInRealTime(() => Manager.Session.Value?.Id == levelId, 0.1f);
        Newcomer.Await(GameStates.Game);
    }

    private void ShouldBeFree()
    {
        Newcomer.ShouldBeFree();
        (Manager.TileRotationEnabled.Value, Newcomer.Tutorial.ConfirmButtonDisable.Value).ShouldBe((true, false));
        // Reads the state apart from a pending tile, since the scenario ends while its tile still
        // waits to be confirmed.
        Board.BoundHexes.Values.ShouldAllBe(slot => slot.StateWithoutPendingTile > BoundHex.States.Disabled);
    }
}
