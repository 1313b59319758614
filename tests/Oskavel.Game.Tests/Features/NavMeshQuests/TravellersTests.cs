/*
 * Plays the harbour level through the board and checks the rules behind the views: where the boat
 * is, how the goal counts, when the level may end and what survives a kill or a restart. The
 * constructor switches the tutorial off and waits for the boat, and xUnit builds a new instance
 * for each case, so tests do not share a game. Tests lay or erase tiles, step until the boat has
 * reacted, then read Boat, Goal and WaterSupply, which are looked up afresh and so stay valid
 * after KillAndResume.
 */
using System.Numerics;
using Oskavel.Engine.Storage;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Features.MysticHexes;
using Oskavel.Game.Features.NavMeshQuests;
using Oskavel.Game.Features.NavMeshQuests.Goal;
using Oskavel.Game.Features.UniqueTiles;
using Oskavel.Game.Features.Walking;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Generation.Generator;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Goals;
using Oskavel.Game.Tests.Board;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Ui.Framework.Tooltips;

namespace Oskavel.Game.Tests.Features.NavMeshQuests;

/// <summary>Plays the harbour level.</summary>
public sealed class TravellersTests : HarbourFixture
{
    public TravellersTests()
    {
        _run.World.Require<TutorialController>().SetEnable(false, devLockState: true);
        Start(HarbourLevel);
        Until(() => Quests.Actors.Count == 1);
    }

    private NavMeshQuestActor Boat => Quests.Actors.Values.Single();
    private NavMeshQuestGoal Goal => _run.World.Require<GoalsManager>().Goals.OfType<NavMeshQuestGoal>().Single();

    /// <summary>
    /// Water is favoured while the boat still needs it, at (0.3, 2), and falls back to (0, 1) once
    /// the goal is complete, the feature is off or another level has started.
    /// </summary>
    private (float Chance, float LandmarkWeight) WaterSupply => (
        _run.World.Require<TileGenerator>().Generator.GetCoverTypeBoost(CoverTypes.Water),
        _run.World.Require<UniqueTilesManager>().GetCoverTypeWeight(CoverTypes.Water));

    [Fact]
    public void The_boat_waits_for_water_then_visits_each_lighthouse_and_wanders()
    {
        _run.Hand.GetCurrentTile()!.GetCoverTypes().ShouldBe([CoverTypes.Water]);
        (Boat.GridPos, Goal.TargetProgress, WaterSupply).ShouldBe((Home, 2, (0.3f, 2f)));

        // One tile of water lets the boat move up but leads to no lighthouse, so the goal must not
        // claim to be in process.
        Lay(CoverTypes.Water, WayToNear[0]);
        Pass(4);
        Boat.GridPos.ShouldBe(WayToNear[0]);
        (Goal.CurrentProgress.Value, Goal.IsInProcess.Value).ShouldBe((0, false));

        Lay(CoverTypes.Water, [WayToNear[1], .. WayToFar]);
        // The assertions sit inside the condition and so run each time it is evaluated: a single
        // moment in which the goal is neither in process nor complete would let the level end
        // under a sailing boat.
        Until(() =>
        {
            (Goal.IsInProcess.Value || Goal.IsComplete.Value).ShouldBeTrue("the level must wait for the boat");
            _run.Board.IsGameHexExists(Boat.GridPos).ShouldBeTrue();
            return Goal.IsComplete.Value;
        });

        (Goal.IsInProcess.Value, Boat.FreeMoveStarted, WaterSupply).ShouldBe((false, true, (0f, 1f)));
        Until(() => Boat.GridPos != Far);
    }

    /// <summary>
    /// The tile at (1,0) needs water on sides 0 and 3 to join its neighbours. A rotation moves each
    /// digit up: 111100 turned by 1 covers sides 1 to 4 and misses 0, while 010010 turned by 2
    /// moves from 1 and 4 to 3 and 0.
    /// </summary>
    [Theory]
    [InlineData("111100", 0, true)]
    [InlineData("111100", 1, false)]
    [InlineData("111000", 0, false)]
    [InlineData("100100", 0, true)] // One piece whose sides meet only in the middle.
    [InlineData("010010", 2, true)]
    public void A_way_is_open_exactly_where_the_board_counts_one_area(string water, int rotation, bool isOpen)
    {
        Lay(CoverTypes.Water, WayToNear[0]);
        // The field is the complement of the water, so the two pieces cover each side once.
        string field = string.Concat(water.Select(static side => side == '1' ? '0' : '1'));
        Lay(WayToNear[1], rotation, (CoverTypes.Water, water), (CoverTypes.Field, field));
        Pass(1);

        (Quests.GetAreaAt(Home) == Quests.GetAreaAt(Near)).ShouldBe(isOpen);
        // The area count and the path builder are separate answers to one question; if they
        // disagreed, the boat could be promised a way it can't sail.
        _run.World.Require<GameLocalNavMeshBuilder>().TryToBuildCompletePath(CoverTypes.Water, Home.WorldPosition(), Near.WorldPosition()).ShouldBe(isOpen);
    }

    /// <summary>
    /// A tile's side is Sqrt3 / 2, about 0.87, from its middle, so at 0.95 the boat is still just
    /// outside.
    /// </summary>
    [Theory]
    [InlineData(0.2f)] // The boat is on the tile.
    [InlineData(0.95f)] // It is about to enter it.
    public void A_boat_whose_water_is_erased_is_not_left_floating(float distanceFromTile)
    {
        Lay(CoverTypes.Water, [.. WayToFar, .. WayToNear]);
        Until(() => Vector3.Distance(Boat.Object.Position, WayToNear[1].WorldPosition()) < distanceFromTile);

        Erase(WayToNear[1]);
        Pass(1);

        _run.Board.IsGameHexExists(Boat.GridPos).ShouldBeTrue();
        Goal.IsInProcess.Value.ShouldBeFalse("the level must be able to end");
        // Without (1,0) Near is cut off from Far, so this also shows that the boat ended up on
        // Home's side of the gap.
        Until(() => Quests.Model.GetTargetAtPos(Far)!.Reached);
    }

    [Fact]
    public void A_boat_that_is_walled_in_is_blocked_until_the_wall_is_erased()
    {
        Lay(CoverTypes.Field, [.. Home.Neighbors()]);
        Pass(1);

        Quests.BlockedEntities.ShouldBe([Home]);
        (Quests.GetTooltipType(Home), Goal.IsInProcess.Value).ShouldBe((TooltipType.NavMeshQuestBlockedPath, false));
        // The boat's starting place and the lighthouse can't be chosen for erasing.
        new[] { Home, Near }.ShouldAllBe(place => _run.Board.GetGameHexForErase(place) == null);

        Erase(WayToNear[0]);
        // Erase steps no frame, so the block has to be lifted by the removal itself.
        Quests.BlockedEntities.ShouldBeEmpty();
        Quests.GetTooltipText(_run.World.Require<TooltipManager>().Config, Home).ShouldEndWith("2 in all.");
    }

    /// <summary>
    /// The field tile breaks only the way to Far. Near could still be reached, yet 0 is expected:
    /// the level does not wait for a boat that can't visit both.
    /// </summary>
    [Theory]
    [InlineData(CoverTypes.Water, 2)]
    [InlineData(CoverTypes.Field, 0)] // The last tile breaks the way to the far lighthouse.
    public void After_the_last_tile_the_level_waits_only_for_a_boat_that_can_finish(CoverTypes lastCover, int reached)
    {
        Lay(CoverTypes.Water, [.. WayToNear, .. WayToFar[..^1]]);
        // Adding 1 minus the present count leaves exactly one tile, whatever the level started
        // with.
        _run.Session.ChangeResource(SessionResourceTypes.Tiles, 1 - _run.Session.GetResourceCount(SessionResourceTypes.Tiles));
        Lay(lastCover, WayToFar[^1]);

        Until(() => _run.Manager.IsReviveInProcess);
        Goal.CurrentProgress.Value.ShouldBe(reached);
    }

    [Fact]
    public void After_the_last_tile_the_level_also_waits_for_a_boat_whose_way_a_stone_opens_later()
    {
        Lay(CoverTypes.Water, [WayToNear[0], .. WayToFar]);
        var stones = _run.World.Require<MysticManager>();
        // The stones open only after a delay, so when the last tile is down the way to Near is
        // still closed and the level has to take the coming water into account.
        stones.Config.ActivationDelayStep = 2;
        // This cell is next to both stones: the water one on the gap at (1,0) and a field one on
        // its other side. Laying the last tile here touches the two at once.
        HexCoord touching = WayToNear[1].Neighbor(2);
        foreach ((HexCoord place, CoverTypes cover) in new[] { (touching.Neighbor(0), CoverTypes.Field), (WayToNear[1], CoverTypes.Water) })
        {
            var land = MysticTargetCoverData.CreateFrom(EmptyBoardFixture.Tile((cover, 6)).ToCoverData());
            _run.Board.PlaceHex(place, stones.GenerateMysticHexCoverData(MysticActivationResultType.Custom, 6, 1, land), 0, HexStates.Mystic);
        }

        _run.Session.SetResource(SessionResourceTypes.Tiles, 1);
        Lay(CoverTypes.Water, touching);

        // Waiting for either outcome makes a level that ends too early fail on the progress below.
        Until(() => Goal.IsComplete.Value || _run.Manager.IsReviveInProcess);
        Goal.CurrentProgress.Value.ShouldBe(2);
    }

    [Fact]
    public void A_lighthouse_gets_slots_only_when_the_tiles_touch_it()
    {
        _run.Board.CheckBound(Near.Neighbor(0)).ShouldBeFalse();
        // Field is laid on purpose: touching the lighthouse is what opens its slots, whether or
        // not the boat can get there.
        Lay(CoverTypes.Field, WayToNear);
        _run.Board.CheckBound(Near.Neighbor(0)).ShouldBeTrue();
    }

    [Fact]
    public void A_killed_game_goes_on_from_the_last_lighthouse()
    {
        Lay(CoverTypes.Water, [.. WayToNear, .. WayToFar]);
        Until(() => Goal.CurrentProgress.Value == 1);
        // The boat comes back at Near, the last lighthouse it reached, and not at the spot where
        // it was when the game was killed.
        KillAndResume();
        (Boat.GridPos, Goal.CurrentProgress.Value, Goal.IsInProcess.Value, WaterSupply).ShouldBe((Near, 1, true, (0.3f, 2f)));
        Until(() => Goal.IsComplete.Value);
    }

    [Fact]
    public void A_resumed_boat_is_not_put_back_behind_a_gap_in_its_way()
    {
        Lay(CoverTypes.Water, [.. WayToNear, .. WayToFar]);
        // By now the boat is past Home on its way to Far, so erasing (1,0) cuts it off from Near.
        // Put back at Near after the resume, it could never finish.
        Until(() => Goal.CurrentProgress.Value == 1 && Boat.GridPos == WayToFar[0]);
        Erase(WayToNear[1]);
        Pass(1);

        KillAndResume();
        Until(() => Goal.IsComplete.Value);
    }

    [Fact]
    public void Starting_again_while_the_boat_sails_leaves_nothing_behind()
    {
        Lay(CoverTypes.Water, [.. WayToNear, .. WayToFar]);
        // Waiting for a path makes sure the restart hits a boat under way, with one target already
        // reached.
        Until(() => Goal.CurrentProgress.Value == 1 && Boat.NavMeshAgent.HasPath);

        Start(HarbourLevel);
        Pass(1);
        _run.World.FindAll<NavMeshQuestActor>().ShouldHaveSingleItem().GridPos.ShouldBe(Home);
        Quests.Model.Targets.Values.ShouldAllBe(target => !target.Reached);
        WaterSupply.ShouldBe((0.3f, 2f));

        Quests.Model.CreateActorHex(new HexCoord(5, 5), CoverTypes.Water); // It is still to appear when the level is left.
        // The level before this one has no boat, so an actor found there would be left over from
        // the harbour.
        Start(HarbourLevel - 1);
        Pass(1);
        _run.World.FindAll<NavMeshQuestActor>().ShouldBeEmpty();
        WaterSupply.ShouldBe((0f, 1f));
    }

    [Fact]
    public void Switching_off_and_on_leaves_one_controller()
    {
        Manager.SetEnable(false, devLockState: false);
        _run.World.FindAll<NavMeshQuestActor>().ShouldBeEmpty();
        (Goal.IsInProcess.Value, WaterSupply).ShouldBe((false, (0f, 1f)));

        Manager.SetEnable(true, devLockState: false);
        // Quests is read after switching on and is the new controller; the list would have two
        // entries if the old one had stayed on the board.
        _run.Board.GridLayers.OfType<NavMeshQuestController>().ShouldBe([Quests]);
    }

    [Fact]
    public void A_second_actor_on_one_place_is_named_and_left_out()
    {
        using var model = new Model();
        // Neither actor gives a position, so both fall on (0,0): the first is kept, and the second
        // is left out with an error. The null entry and the null target list must be passed over.
        model.FromSaveData(Json.Read<SaveData>("""{ "Actors": [{ "SurfaceType": "Water" }, null, { "SurfaceType": "Forest" }], "Targets": null }""")!);

        model.Actors.Values.ShouldHaveSingleItem().CoverType.ShouldBe(CoverTypes.Water);
        _run.Game.ExpectErrors("Hex (0,0) Exists!!!");
    }

    private void Start(int levelId) => new Player(_run.Game).StartLevel(LevelTypes.Main, levelId, Frame);

    /// <summary>
    /// Removal works on the selected tile, so selecting comes first. Unlike Lay this steps no
    /// frame; callers that need the boat to react pass time themselves.
    /// </summary>
    private void Erase(HexCoord place)
    {
        _run.Board.SelectGameHex(place);
        _run.Board.RemoveCurrentGameHex();
    }
}
