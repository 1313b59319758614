/*
 * Follows sleeping stones from the tile that touches them to the land, stars, supplies or
 * production that they bring. AddStone and SleepingForest make the stones, and PlaceForest wakes
 * them from the centre by working on the board directly, past the hand. Stones wake one at a time,
 * and the manager reports itself busy meanwhile, which several tests wait for or interrupt. Tests
 * about lost state kill one game, open a second on the data left behind and compare the two. The
 * later ones start two fixed levels to check goals and lessons.
 */
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Looks;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Features.MysticHexes;
using Oskavel.Game.Features.Production;
using Oskavel.Game.Features.Supplies;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Goals;
using Oskavel.Game.Tests.Features.Production;
using Oskavel.Game.Tests.Features.SpecialTiles;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Tests.Flow.Save;
using Oskavel.Game.Tests.Scenes;
using Oskavel.Game.Tests.Tutorial;
using Oskavel.Game.Tutorial;

namespace Oskavel.Game.Tests.Features.MysticHexes;

public sealed class MysticTests
{
    /// <summary>
    /// Both constants are level numbers, used as stored progress and as the level to start.
    /// </summary>
    private const int BuriedStones = 12;
    private const int StoneCircle = 48;

    /// <summary>
    /// The text has one digit for each side, from 0 to 5. A size of 3 at side 4 covers 3, 4 and 5,
    /// and a size of 2 at side 0 covers 5 and 0. Rotating the stone beforehand must not change the
    /// result.
    /// </summary>
    [Theory]
    [InlineData(3, 4, 0, "000111")]
    [InlineData(2, 0, 0, "100001")]
    [InlineData(3, 4, 2, "000111")]
    [InlineData(6, 1, 0, "111111")]
    public void A_copy_lies_around_the_side_that_was_touched(int size, int side, int rotation, string expected)
    {
        using var run = new KillableGame();
        // The stone stands in the direction opposite to the side under test, so that the centre
        // lies on that side of the stone.
        GameHex stone = AddStone(run, HexCoord.Zero.Neighbor(side + 3), MysticActivationResultType.Copy, size, touches: 1, rotation);

        run.Play(() => PlaceForest(run.Board));

        stone.HexState.Value.ShouldBe(HexStates.Active);
        string.Concat(Enumerable.Range(0, 6).Select(at =>
            run.Board.TryGetTriCell(stone.GridPos.GetTriGridPos(at), out var cell) && cell.CoverType == CoverTypes.Forest ? '1' : '0')).ShouldBe(expected);
        // The placed tile brings 6 triangles, and the woken stone adds its arc.
        run.Board.GetCoverTypeTotalStats(CoverTypes.Forest).ShouldBe(6 + size);
        // Free slots remember what they face, so they have to be renewed when the stone changes,
        // or they would still report the old cover.
        run.Board.BoundHexes.Values
            .SelectMany(static slot => Enumerable.Range(0, 6).Select(at => slot.GetCover(at, out CoverTypes faced) ? faced : CoverTypes.None))
            .ShouldNotContain(CoverTypes.Mystic);
    }

    [Fact]
    public void Stones_count_down_and_wake_one_after_another()
    {
        using var run = new KillableGame();
        var manager = run.World.Require<MysticManager>();
        GameHex slow = AddStone(run, new HexCoord(1, 0), MysticActivationResultType.Copy, 6, touches: 3);
        GameHex first = AddStone(run, new HexCoord(-1, 1), MysticActivationResultType.Custom, 6, touches: 1);
        GameHex second = AddStone(run, new HexCoord(0, -1), MysticActivationResultType.Copy, 6, touches: 1);

        // The tile is only put down here, not confirmed, so the reward below is a preview: 2 stars
        // for each of the two stones that need one touch.
        run.PutSolid(HexCoord.Zero, CoverTypes.Forest);
        run.Session.CurrentReward.Value.ShouldBe(4, "for the two stones that need no other tile");
        run.Play(run.Manager.ApplyGameHexManipulation);
        (first.HexState.Value, second.HexState.Value, manager.AnyMysticInProcess.Value).ShouldBe((HexStates.Active, HexStates.Mystic, true));
        run.Game.Play(3.5f);

        (second.HexState.Value, manager.AnyMysticInProcess.Value).ShouldBe((HexStates.Active, false));
        // The third stone needed 3 touches and has had 1, so it shows 2.
        slow.Object.GetInChildren<MysticCover>()!.Labels[0].Text.ShouldBe("2");
        // The observable value and the plain count are both read, since a payment has to reach the
        // two of them.
        run.Session.GetResourceReactiveProperty(SessionResourceTypes.Stars).Value.ShouldBe(4);
        run.Session.GetResourceCount(SessionResourceTypes.Stars).ShouldBe(4);
        run.Board.GetGameHex(HexCoord.Zero)!.HexCoverData!.Elements[0].Level.ShouldBe(1, "two woods have woken beside it");
    }

    [Fact]
    public void The_results_show_the_stones_without_their_numbers()
    {
        using var run = new KillableGame();
        Group number = AddStone(run, new HexCoord(1, 0), MysticActivationResultType.Copy, 6, touches: 3).Object.RequireInChildren<CountBadge>().Object.RequireInChildren<Group>();
        // The results come first, so the second round proves that the numbers return with the
        // game.
        foreach ((GameStates state, bool isShown) in new[] { (GameStates.LevelResults, false), (GameStates.Game, true) })
        {
            run.Manager.SetGameState(state);
            run.Game.Play(0.5f);
            number.IsOn.ShouldBe(isShown);
        }
    }

    [Fact]
    public void A_stone_becomes_a_running_production_of_the_cover_that_touches_it()
    {
        using var game = new TestGame();
        game.StartFirstLevel(new StartConditions { Settings = "\"game_feature_prod_simple_enabled\": 1" });
        var player = new Player(game);
        // No target is given, so the cover of the production has to come from the forest tile that
        // touches the stone.
        HexCoverData stone = player.World.Require<MysticManager>().GenerateMysticHexCoverData(MysticActivationResultType.Production, 6, 0, null);
        player.Board.PlaceHex(new HexCoord(1, 0), stone, 0, HexStates.Mystic);

        PlaceForest(player.Board);

        player.World.Require<ProductionSimpleManager>().GetProductionsCount(CoverTypes.Forest).ShouldBe(1);
    }

    [Theory]
    [InlineData("game_feature_prodbuildings_enabled")]
    [InlineData("game_feature_prod_simple_enabled")]
    public void A_stone_that_the_last_tile_opens_completes_a_building_whose_tile_lets_the_player_go_on(string feature)
    {
        // When the tested feature is the simple one, its key appears twice, and the later value 1
        // has to win over the 0.
        using var level = new ProductionFixture($""" "game_feature_prod_simple_enabled": 0, "{feature}": 1 """);
        level.Place(0, isProduction: true);
        level.Place(1);
        HexCoord place = level.At(2);
        level.Board.PlaceHex(place, SleepingForest(level), 0, HexStates.Mystic);
        // Sets the supply to one tile, so that the placement below is the last.
        level.Session.SetResource(SessionResourceTypes.Tiles, 1);

        // The last tile is a town, so it adds nothing to the forest building itself. The building
        // can only be completed by the forest that the stone turns into.
        ProductionFixture.Put(level.World, ProductionFixture.SlotBeside(level.Board, place), CoverTypes.Town, isProduction: false);
        level.Manager.ApplyGameHexManipulation();

        // Stops at whichever comes first, the tile paid by the building or the offer to revive.
        // The latter would mean that the level gave up too early.
        level.Game.StepUntil(() => level.ArrivedTiles == 1 || level.Manager.IsReviveInProcess);
        level.Manager.IsReviveInProcess.ShouldBeFalse();
    }

    [Fact]
    public void A_stone_that_opens_while_the_next_tile_is_pending_pays_nothing_for_that_tile()
    {
        using var level = new ProductionFixture();
        ProductionSimple building = level.PlaceBuildingAboutToPay();
        // Both stones lie beside the slot at -1, so the town placed there touches the two of them,
        // and they open one after the other.
        foreach (HexCoord place in (HexCoord[])[new(-2, 0), new(-2, 1)])
            level.Board.PlaceHex(level.At(0) + place, SleepingForest(level), 0, HexStates.Mystic);
        level.Place(-1, CoverTypes.Town);

        // Put while the stones are still at work, so that the tile is pending when the last of
        // them opens.
        level.Put(2);
        level.Game.StepUntil(() => !level.World.Require<MysticManager>().AnyMysticInProcess.Value);

        (building.LevelsDue, building.CurRewardNum.Value).ShouldBe((1, 0));
    }

    /// <summary>
    /// Zero seconds kills the game straight after the touch, and four leave time for the stone to
    /// wake and pay.
    /// </summary>
    [Theory]
    [InlineData(SuppliesType.Tiles, 0)]
    [InlineData(SuppliesType.Tiles, 4)]
    [InlineData(SuppliesType.Coins, 0)]
    [InlineData(SuppliesType.Coins, 4)]
    public void Stars_and_supplies_are_paid_once_whenever_the_game_is_killed(SuppliesType type, float seconds)
    {
        DirectoryInfo left;
        int before;
        using (var first = new KillableGame())
        {
            GameHex stone = AddStone(first, new HexCoord(1, 0), MysticActivationResultType.Copy, 6, touches: 1);
            stone.CreateSupplies(new HexSuppliesData(type, 7, SuppliesState.NotCollected));
            // PlaceForest takes no tile from the hand, so the number of tiles can change only by
            // the supplies.
            before = Owned(first);
            first.Play(() => PlaceForest(first.Board));
            first.Game.Play(seconds);
            first.Game.Runtime.Events.Pause(true);
            left = first.LeaveBehind();
        }

        using KillableGame second = KillableGame.After(left);
        // The tap collects supplies that are still lying there. If they were paid before the kill,
        // it must add nothing.
        new Player(second.Game).Tap(new HexCoord(1, 0));
        second.Game.Play(2);
        (Owned(second), second.Session.GetResourceCount(SessionResourceTypes.Stars)).ShouldBe((before + 7, 2));

        // Tiles belong to the session of the given run, while coins come from the static model and
        // so from the game opened last.
        int Owned(KillableGame run) => type == SuppliesType.Tiles
            ? run.Session.GetResourceCount(SessionResourceTypes.Tiles)
            : GameModel.GetGameResourceParam(GameResourceTypes.Soft, 0).Value;
    }

    [Fact]
    public void A_stone_without_data_is_not_touched()
    {
        using var run = new KillableGame();
        // The tile has the look of a stone, but nothing that says what it turns into or how many
        // touches it needs.
        var tile = HexCoverData.CreateSolid(BiomeTypes.Standard, CoverRarityTypes.Common, CoverTypes.Mystic, MysticCover.Group);
        run.Play(() => run.Board.PlaceHex(new HexCoord(1, 0), tile, 0, HexStates.Mystic));

        run.Play(() => PlaceForest(run.Board));

        run.Board.GetGameHex(new HexCoord(1, 0))!.HexState.Value.ShouldBe(HexStates.Mystic);
        // A stone that cannot wake must not keep the manager busy either, as others wait for that
        // to end.
        run.World.Require<MysticManager>().AnyMysticInProcess.Value.ShouldBeFalse();
    }

    [Fact]
    public void A_copy_whose_arc_has_no_template_becomes_a_solid_tile()
    {
        using var run = new KillableGame();
        // A copy of size 2 leaves an arc of 4 sides for some other cover.
        GameHex stone = AddStone(run, new HexCoord(1, 0), MysticActivationResultType.Copy, size: 2, touches: 1);
        // Confirms what the test rests on: no template exists for that arc. Should one be added,
        // this line fails and not the result below.
        run.World.Require<CoversManager>().GetCoverName(BiomeTypes.Standard, CoverTypes.Mystic, 4, CoverRarityTypes.Common).ShouldBeNull();
        foreach (CoverTypeWeighted cover in run.Session.GenerationRule.TypesWeights)
            cover.CoverType = CoverTypes.Mystic; // The only choice for the other arc.

        PlaceForest(run.Board);

        // As the other arc cannot be built, the forest takes all six sides and the tile stays
        // valid.
        stone.HexCoverData!.GetCoverTypes().ShouldBe([CoverTypes.Forest]);
    }

    [Fact]
    public void An_enclosed_stone_whose_turn_had_not_come_wakes_when_the_level_is_resumed()
    {
        DirectoryInfo left;
        // Three steps from the centre, so the first forest does not touch the stone.
        var place = new HexCoord(3, 0);
        using (var first = new KillableGame())
        {
            first.Play(() => PlaceForest(first.Board));
            // Uses up the one touch that is needed without going through the manager, so the stone
            // is due but was never put in the queue.
            AddStone(first, place, MysticActivationResultType.Copy, 6, touches: 1).HexCoverData!.MysticHexData!.AddTouchAndCheckActivation();
            // With all six neighbours taken, no later tile can touch the stone, so only loading
            // the level can wake it.
            foreach (HexCoord neighbour in place.Neighbors())
                first.Play(() => first.Board.PlaceHex(neighbour, Forest(), 0, HexStates.Active));
            first.Board.GetGameHex(place)!.HexState.Value.ShouldBe(HexStates.Mystic);
            first.Game.Runtime.Events.Pause(true);
            left = first.LeaveBehind();
        }

        using KillableGame second = KillableGame.After(left);
        // No time is played here, so the stone has to be woken as part of loading the level.
        second.Board.GetGameHex(place)!.HexCoverData!.GetCoverTypes().ShouldBe([CoverTypes.Forest]);
    }

    /// <summary>
    /// Tiles and stars belong to the level and are dropped with it, while coins belong to the
    /// wallet and still arrive.
    /// </summary>
    [Theory]
    [InlineData(SuppliesType.Tiles, 0)]
    [InlineData(SuppliesType.Coins, 7)]
    public void What_a_level_still_owes_is_not_paid_into_the_next_one(SuppliesType type, int coins)
    {
        using var run = new KillableGame();
        // Both delays are set to 5, so the payments are still due when the next level begins.
        run.World.Require<SuppliesManager>().Config.SuppliesMysticCollectDelay = run.World.Require<MysticManager>().Config.MysticUITextDelay = 5;
        AddStone(run, new HexCoord(1, 0), MysticActivationResultType.Copy, 6, touches: 1).CreateSupplies(new HexSuppliesData(type, 7, SuppliesState.NotCollected));
        int wallet = GameModel.GetGameResourceParam(GameResourceTypes.Soft, 0).Value;
        PlaceForest(run.Board);

        new Player(run.Game).StartLevel(LevelTypes.Main, 0, seconds: 0.1f);
        // Counted after the new level has started, so a late payment from the old one would show
        // as a difference.
        int tiles = run.Session.GetResourceCount(SessionResourceTypes.Tiles);
        // Eighty steps of a tenth are 8 seconds, which is longer than both delays.
        run.Game.Step(80, seconds: 0.1f);

        (run.Session.GetResourceCount(SessionResourceTypes.Tiles), run.Session.GetResourceCount(SessionResourceTypes.Stars)).ShouldBe((tiles, 0));
        GameModel.GetGameResourceParam(GameResourceTypes.Soft, 0).Value.ShouldBe(wallet + coins);
    }

    [Fact]
    public void Only_stones_that_a_goal_needs_are_spared_by_the_eraser()
    {
        using var game = new TestGame();
        game.StartFirstLevel(new StartConditions
        {
            Settings = "\"game_feature_goals_enabled\": 1",
            Stored = static store => store.SetInt(GameKeys.Progress, StoneCircle),
        });
        var player = new Player(game);

        player.StartLevel(LevelTypes.Main, StoneCircle, seconds: 0.1f);
        // This stone is needed for the level's goal, so the eraser must refuse it.
        player.Board.TryToRemoveCell(new HexCoord(2, 0).WorldPosition()).ShouldBeFalse();

        player.StartLevel(LevelTypes.Main, BuriedStones, seconds: 0.1f);
        // Here no goal asks for the stone, and it can be removed like other tiles.
        player.Board.TryToRemoveCell(new HexCoord(1, 0).WorldPosition()).ShouldBeTrue();
    }

    [Fact]
    public void A_level_without_its_layout_asks_for_no_stones()
    {
        using var game = new TestGame();
        game.StartFirstLevel(new StartConditions
        {
            Settings = "\"game_feature_goals_enabled\": 1, \"game_feature_predefine_enabled\": 0",
            Stored = static store => store.SetInt(GameKeys.Progress, StoneCircle),
        });
        var player = new Player(game);
        player.StartLevel(LevelTypes.Main, StoneCircle, seconds: 0.1f);

        // Without the layout no stones would lie on the board, and a goal that counts them could
        // not be reached. Collecting stars has to take its place.
        player.World.Require<GoalsManager>().Goals.ShouldAllBe(static goal => goal.GoalType == GoalType.CollectStars);
        game.ExpectErrors("MysticTilesActivation");
    }

    [Fact]
    public void The_goal_is_explained_also_to_a_player_who_missed_the_lesson_on_stones()
    {
        using var game = new TestGame();
        game.StartFirstLevel(new StartConditions { AsShipped = true, Stored = static store => store.SetInt(GameKeys.Progress, StoneCircle) });
        var player = new Player(game);
        // The step is looked up among inactive objects too, because it has not started yet.
        var lesson = player.World.FindAll<MysticTilesActivationGoalTutorialStep>(includeInactive: true).Single();
        // Finishes the other lessons, so they cannot get in between, but leaves the one on stones
        // open as the one that was missed.
        player.World.CompleteLessons(static step => step is not (MysticTilesActivationGoalTutorialStep or MysticLevelTutorialStep));

        player.StartLevel(LevelTypes.Main, StoneCircle, seconds: 0.1f);
        game.StepUntil(() => lesson.Started, seconds: 0.1f);

        // Waits for the words on the screen, since a started step alone does not prove that the
        // goal was explained with its number.
        game.StepUntil(() => player.World.FindAll<Label>().Any(static label => label.Text.Contains("wake <b>6</b> rings")), seconds: 0.1f);
    }

    [Fact]
    public void The_lesson_begins_with_the_level_and_deals_a_tile_that_joins_both_sleeping_lands()
    {
        using var game = new TestGame();
        game.StartFirstLevel(new StartConditions
        {
            Settings = "\"game_feature_tutorial_enabled\": 1",
            Stored = store => store.SetInt(GameKeys.Progress, BuriedStones),
        });
        var player = new Player(game);
        var lesson = player.World.FindAll<MysticLevelTutorialStep>(includeInactive: true).Single();
        player.World.CompleteLessons(static step => step is not MysticLevelTutorialStep);
        player.StartLevel(LevelTypes.Main, BuriedStones);
        // The lesson has to be running as soon as the level has started, without waiting for an
        // action.
        lesson.Started.ShouldBeTrue();
        game.Play(1.5f);

        player.Tap(HexCoord.Zero);
        game.Play(0.5f);
        // While the lesson waits for the confirmation the tile cannot be turned, because its sides
        // have to meet the right stones.
        player.Manager.TileRotationEnabled.Value.ShouldBeFalse();
        player.Confirm();
        game.Play(1);

        player.Manager.TileRotationEnabled.Value.ShouldBeTrue();
        // The stones on opposite sides became forest and field, so the dealt tile must have
        // touched each with the matching cover.
        player.Board.GetGameHex(new HexCoord(-1, 0))!.HexCoverData!.GetCoverTypes().ShouldBe([CoverTypes.Forest]);
        player.Board.GetGameHex(new HexCoord(1, 0))!.HexCoverData!.GetCoverTypes().ShouldBe([CoverTypes.Field]);
        // Hexes that were disabled for the lesson must be usable again after it.
        player.Board.GameHexes.Values.ShouldNotContain(hex => hex.HexState.Value == HexStates.Disable);
    }

    [Fact]
    public void The_lesson_comes_again_when_the_program_was_closed_during_it()
    {
        DirectoryInfo left;
        using (var first = new KillableGame(static store => store.SetInt(GameKeys.Progress, BuriedStones), asShipped: true))
        {
            // The finished lessons go into the saved data, so the second run does not have to
            // complete them again.
            first.World.CompleteLessons(static step => step is not MysticLevelTutorialStep);
            new Player(first.Game).StartLevel(LevelTypes.Main, BuriedStones, seconds: 0.1f);
            AwaitLesson(first);
            first.Game.Runtime.Events.Pause(true);
            left = first.LeaveBehind();
        }

        using KillableGame second = KillableGame.After(left, asShipped: true);
        // No level is started here. The resumed one has to bring the lesson back by itself, as it
        // was never finished.
        AwaitLesson(second);

        static void AwaitLesson(KillableGame run) => run.Game.StepUntil(
            () => run.World.Require<TutorialController>().CurrentStep.Value is MysticLevelTutorialStep, seconds: 0.1f);
    }

    /// <summary>A stone that one tile beside it turns into forest.</summary>
    private static HexCoverData SleepingForest(ProductionFixture level) => level.World.Require<MysticManager>().GenerateMysticHexCoverData(
        MysticActivationResultType.Custom, 6, 1, MysticTargetCoverData.CreateFrom(Forest().ToCoverData()));

    private static HexCoverData Forest() => HexCoverData.CreateSolid(BiomeTypes.Standard, CoverRarityTypes.Common, CoverTypes.Forest, "Forest_111111");

    private static void PlaceForest(GridBehaviour board)
    {
        // Follows three steps in order: create the hex, enter it in the grid with a notice to the
        // listeners, then place it and renew the slots around. The centre must still be free, and
        // neither the hand nor the level manager takes part.
        GameHex hex = board.CreateGameHex(HexCoord.Zero, Forest(), 0, HexStates.Active, visibilityDistance: 0);
        board.RegisterHexCell(hex, isMoving: false, notify: true);
        board.PlaceCell(hex, updateBound: true);
    }

    private static GameHex AddStone(KillableGame run, HexCoord place, MysticActivationResultType type, int size, int touches, int rotation = 0)
    {
        // No target is passed, so what the stone becomes is left to its type and to the tile that
        // touches it.
        HexCoverData tile = run.World.Require<MysticManager>().GenerateMysticHexCoverData(type, size, touches, target: null);
        run.Play(() => run.Board.PlaceHex(place, tile, rotation, HexStates.Mystic));
        // The hex is fetched from the board after placing, so the caller watches the same object
        // that will later wake.
        return run.Board.GetGameHex(place)!;
    }
}
