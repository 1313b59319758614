/*
 * Plays the harbour level and checks what is on screen: pointers, tooltips, lit lighthouses, the
 * counter and the lessons. Tests that play it go through Start, which settles the lessons before
 * the level begins, then lay or deal tiles and step frames until the views have caught up. Shown
 * counts pointers that are switched on, while a plain FindAll also finds hidden ones. Two tests at
 * the end need no level and check the art and the config alone.
 */
using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Art;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Core;
using Oskavel.Game.Features.NavMeshQuests;
using Oskavel.Game.Features.NavMeshQuests.Goal;
using Oskavel.Game.Features.NavMeshQuests.Lessons;
using Oskavel.Game.Features.NavMeshQuests.Pointers;
using Oskavel.Game.Features.NavMeshQuests.Views;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Goals.Views;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Tests.Tutorial;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Ui.Framework.Targets;
using Oskavel.Game.Ui.Framework.Tooltips;

namespace Oskavel.Game.Tests.Features.NavMeshQuests;

/// <summary>What the player is shown in the harbour level.</summary>
public sealed class TravellerViewsTests : HarbourFixture
{
    private TutorialController Lessons => _run.World.Require<TutorialController>();
    private Player Player => new(_run.Game);

    [Fact]
    public void An_upright_window_shows_both_lighthouses_and_the_slots_on_both_sides_of_the_boat()
    {
        // The size is set before the level starts, so that the opening view is laid out for the
        // upright window.
        _run.Game.Runtime.Screen.Set(720, 1280);
        Start(withLessons: false);
        Pass(2);

        // Half the width of a tile. Taking it off the left slot and adding it to the right one
        // tests their outer edges, not just their middles.
        Vector3 toSide = Vector3.UnitX * HexCoord.Sqrt3 / 2;
        Player.PointOf(new HexCoord(-2, 0).WorldPosition() - toSide).X.ShouldBeGreaterThan(0);
        Player.PointOf(new HexCoord(0, 0).WorldPosition() + toSide).X.ShouldBeLessThan(720);
        Shown<NavMeshQuestGoalPointerOffScreen>().ShouldBeEmpty();
    }

    [Fact]
    public void The_counter_follows_the_boat_and_reached_lighthouses_are_lit_also_after_a_kill()
    {
        Start(withLessons: false);
        Counter().ShouldBe("0/2");
        _run.World.Require<NavMeshQuestStartPointMarker>().Pennant.ActiveSelf.ShouldBeFalse();
        _run.World.FindAll<NavMeshQuestsIcon>().ShouldAllBe(icon => icon.Image.Sprite == Sprites.Get("lighthouse"));

        Lay(CoverTypes.Water, WayToNear);
        Until(() => Quests.Model.GetTargetAtPos(Near)!.Reached);
        // Near is brought into view and given two seconds, so that its lighting can be seen to
        // have happened before IsLit is read.
        _run.Manager.SetFocusPosition(Near.WorldPosition());
        Pass(2);
        (Counter(), IsLit(Near), IsLit(Far)).ShouldBe(("1/2", true, false));
        _run.World.Require<NavMeshQuestStartPointMarker>().Pennant.ActiveSelf.ShouldBeTrue();

        KillAndResume();
        // The resumed game is a new one with its own tutorial, so the lessons have to be switched
        // off again.
        Lessons.SetEnable(false, devLockState: true);
        (Counter(), IsLit(Near), IsLit(Far)).ShouldBe(("1/2", true, false));
        _run.World.FindAll<NavMeshQuestGoalPointerOnScreen>().Count().ShouldBe(1);

        Lay(CoverTypes.Water, WayToFar);
        Until(() => IsLit(Far));
        _run.World.FindAll<NavMeshQuestPointerOnScreen>().ShouldBeEmpty();

        // Inactive labels count too, so the text can be read while the pointer is hidden. The
        // lookup goes through _run on each call and therefore reads the resumed game after the
        // kill.
        string Counter() => _run.World.Require<NavMeshQuestPointerOnScreen>().Object.GetInChildren<Label>(includeInactive: true)!.Text;
    }

    [Fact]
    public void Out_of_view_the_boat_is_pointed_to_with_water_in_hand_and_a_tap_goes_there()
    {
        Start(withLessons: false);
        // Far enough to the side that the boat and both lighthouses leave the view, which is why
        // two goal pointers are expected.
        _run.Manager.SetFocusPosition(new Vector3(40, 0, 0));
        Pass(3);
        Shown<NavMeshQuestGoalPointerOffScreen>().Count.ShouldBe(2);

        Deal((CoverTypes.Field, "111111"));
        Pass(0.2f);
        Shown<NavMeshQuestPointerOffScreen>().ShouldBeEmpty();
        // Two sides of water are enough to bring the pointer back. No frame is stepped before the
        // check, so it has to answer to the new head tile itself.
        Deal((CoverTypes.Water, "110000"), (CoverTypes.Field, "001111"));
        Shown<NavMeshQuestPointerOffScreen>().ShouldHaveSingleItem().FocusOnQuest();
        _run.Manager.FocusPosition.Value.ShouldBe(Quests.Actors.Values.Single().Object.Position);
    }

    [Fact]
    public void A_walled_in_boat_says_so_at_once_and_then_when_its_mark_is_tapped_and_switching_off_removes_every_view()
    {
        Start(withLessons: false);
        Lay(CoverTypes.Field, [.. Home.Neighbors()]);
        Pass(1);
        (Told(), Shown<NavMeshQuestBlockedPointer>().Count).ShouldBe((1, 0), "the tooltip stands in the mark's place");
        // Mark and tooltip take turns: the mark has to be there on the very frame the tooltip is
        // found gone, and tapping it brings the tooltip back.
        Until(() => Told() == 0);
        (Shown<NavMeshQuestBlockedPointer>().Count, Shown<NavMeshQuestPointerOnScreen>().Count).ShouldBe((1, 0));

        _run.Game.Tap(Shown<NavMeshQuestBlockedPointer>()[0].VisualRoot);
        Pass(1);
        (Told(), Shown<NavMeshQuestBlockedPointer>().Count).ShouldBe((1, 0));

        Manager.SetEnable(false, devLockState: false);
        _run.World.FindAll<Component>().ShouldNotContain(static part =>
            part is NavMeshQuestPointerBase || part is NavMeshQuestStartPointMarker || part is NavMeshQuestMainView);

        int Told() => _run.World.FindAll<Tooltip>().Count(static tooltip => tooltip.Text.Text.Contains("eraser"));
    }

    [Fact]
    public void A_boat_that_is_walled_in_on_its_way_says_so_where_it_is()
    {
        Start(withLessons: false);
        Lay(CoverTypes.Water, WayToNear);
        Until(() => Quests.Model.GetTargetAtPos(Near)!.Reached);
        Pass(3);
        // Read before the wall goes up. The tooltip must carry this same cell as its key, so a
        // boat reported at its starting place would fail.
        HexCoord boat = Quests.Actors.Values.Single().GridPos;
        // The row of four cells from Home to Near has twelve cells around it. Distinct keeps a
        // cell shared by two rings from being laid twice, and the filter below leaves out the row
        // itself, whose cells lie in each other's rings.
        IEnumerable<HexCoord> shore = new[] { Home, Near }.Concat(WayToNear).SelectMany(static place => HexCoord.SingleRing(place, 1)).Distinct();
        Lay(CoverTypes.Field, [.. shore.Where(place => !_run.Board.IsGameHexExists(place))]);
        Pass(1);

        boat.ShouldNotBe(Home);
        _run.World.Require<WorldTooltipUI>().WorldTooltips.Select(static tooltip => tooltip.Key).ShouldBe([boat]);
        Shown<NavMeshQuestBlockedPointer>().ShouldBeEmpty("the tooltip stands in the mark's place");
    }

    /// <summary>
    /// To go straight on, the water needs two opposite sides, three digits apart. The first row has
    /// them at digits 0 and 3 and fits unturned; the second has 1 and 4, and 2 and 5, so it fits
    /// only after a turn.
    /// </summary>
    [Theory]
    [InlineData("111100", "000011")]
    [InlineData("011011", "100100")]
    public void The_lessons_lead_the_boat_to_its_first_lighthouse(string water, string field)
    {
        Start(withLessons: true);
        Until(() => Lessons.CurrentStep.Value is NavMeshQuestPlaceFirstTileTutorialStep { CurrentTextBox: not null });
        // If there is no goals panel in the world yet, the null-conditional call skips this check.
        _run.World.Find<GoalsPanelUI>()?.IsPresenting.ShouldBeFalse("the goals explain themselves first");
        Shown<NavMeshQuestPointerBase>().ShouldBeEmpty("one would hide the lighthouse");
        Player.Tap(WayToFar[0]);
        Player.Pending.ShouldBeNull("only the slot on the way is open");
        PutAndConfirm(WayToNear[0]);

        // The second lesson waits for a head tile whose water can go straight on, so a fitting one
        // is dealt before waiting for the step.
        Deal((CoverTypes.Water, water), (CoverTypes.Field, field));
        Until(() => Lessons.CurrentStep.Value is NavMeshQuestPlaceSecondTileTutorialStep);
        PutAndConfirm(WayToNear[1]);

        Until(() => Lessons.CurrentStep.Value is NavMeshQuestCompleteGoalTutorialStep { CurrentTextBox: not null });
        _run.Manager.FocusPosition.Value.ShouldBe(Far.WorldPosition(), "the next lighthouse");
        Pass(1);
        new Newcomer(_run.Game).ReadOn();
        Until(() => Lessons.CurrentStep.Value == null);
        Shown<NavMeshQuestPointerBase>().ShouldNotBeEmpty();
        // This slot lies off both ways; that it accepts a tile shows the lessons no longer
        // restrict the board.
        PutAndConfirm(new HexCoord(1, -1));

        void PutAndConfirm(HexCoord place)
        {
            Pass(0.5f);
            Player.Tap(place);
            Pass(0.5f);
            // Pending holds the turn shown to the player and the manager the turn a drag starts
            // from. If they differed, the tile would jump when dragged.
            _run.Manager.CurGameHexRotationSextant.Value.ShouldBe(Player.Pending!.SextantRotation.Value, "a drag goes on from the lesson's turn");
            Player.Confirm();
            Until(() => _run.Board.CurrentGameHex.Value == null && _run.Board.IsGameHexExists(place));
        }
    }

    /// <summary>
    /// The tap comes before the lesson has said anything, so the words have to follow the placed
    /// tile; only then does the step count as known.
    /// </summary>
    [Fact]
    public void A_quick_player_hears_of_the_boat_as_soon_as_the_first_tile_is_put_down()
    {
        Start(withLessons: true);
        Until(() => Lessons.CurrentStep.Value is NavMeshQuestPlaceFirstTileTutorialStep);
        var newcomer = new Newcomer(_run.Game);
        newcomer.Words.ShouldBeNull();
        Player.Tap(WayToNear[0]);
        Player.Confirm();
        Pass(1);
        newcomer.Words.ShouldNotBeNull().ShouldContain("boat");
        Until(newcomer.Knows<NavMeshQuestPlaceFirstTileTutorialStep>);
    }

    [Fact]
    public void The_second_lesson_waits_for_a_tile_that_can_carry_the_water_on_and_the_level_deals_one()
    {
        Start(withLessons: true);
        Until(() => Lessons.CurrentStep.Value is NavMeshQuestPlaceFirstTileTutorialStep);
        Lay(CoverTypes.Water, WayToNear[0]);
        Until(() => Lessons.CurrentStep.Value is NavMeshQuestPlaceSecondTileTutorialStep);

        // Sides 0, 1 and 2 hold no pair three apart, so no turn lets this water join opposite
        // neighbours.
        Deal((CoverTypes.Water, "111000"), (CoverTypes.Field, "000111"));
        Pass(1.5f);
        Lessons.CurrentStep.Value.ShouldBeNull("its water can't join opposite neighbours");

        // Putting the unfit tile beside Home uses it up and leaves the slot on the way free. The
        // test deals nothing more, so the tile that starts the lesson has to come from the level.
        Player.Tap(WayToFar[0]);
        Player.Confirm();
        Until(() => Lessons.CurrentStep.Value is NavMeshQuestPlaceSecondTileTutorialStep);
    }

    [Fact]
    public void The_boat_sails_also_at_four_frames_a_second()
    {
        Start(withLessons: false);
        Lay(CoverTypes.Water, WayToNear);
        // Each step is five times as long as Frame, so the boat covers much more ground between
        // two updates and must still register its arrival.
        _run.Game.StepUntil(() => IsLit(Near), seconds: 0.25f);
    }

    [Fact]
    public void A_lesson_lets_go_when_another_tile_comes_to_the_front()
    {
        Start(withLessons: true);
        Until(() => Lessons.CurrentStep.Value is NavMeshQuestPlaceFirstTileTutorialStep);

        Deal((CoverTypes.Field, "111111"));
        Pass(1.5f);

        Lessons.CurrentStep.Value.ShouldBeNull();
        // The first lesson kept this slot closed; a pending tile here proves that the restriction
        // went together with the step.
        Player.Tap(WayToFar[0]);
        Player.Pending.ShouldNotBeNull();
    }

    [Fact]
    public void A_cover_without_icons_is_logged_and_gets_question_marks()
    {
        ConfigAssets.Get<NavMeshQuestGoalConfig>().GetConfigForCoverType(CoverTypes.Sand).GoalSprite.ShouldBe("question");
        _run.Game.ExpectErrors("No config for cover type: Sand");
    }

    [Fact]
    public void Every_biome_has_a_target_for_every_traveller()
    {
        // OfType drops the nulls, so biomes without art are passed over.
        foreach (BiomeArt art in Enum.GetValues<BiomeTypes>().Select(BiomeArt.Of).OfType<BiomeArt>())
        {
            foreach (QuestInfo quest in Manager.Config.Quests)
            {
                // Single makes the test fail when a biome has no cover of that name, and also when
                // it has two.
                Cover target = art.Templates.Covers.Single(cover => cover.Name == NavMeshQuestController.GetTargetCoverName(quest.Cover)).Create();
                target.Object.GetInChildren<NavMeshQuestTarget>().ShouldNotBeNull();
            }
        }
    }

    private void Start(bool withLessons)
    {
        // The predicate picks the lessons to mark as done: all of them without lessons, otherwise
        // those that are not quest steps, so that no unrelated lesson gets in the way.
        _run.World.CompleteLessons(step => !withLessons || step is not NavMeshQuestTutorialStep);
        Player.StartLevel(LevelTypes.Main, HarbourLevel, Frame);
        Until(() => Quests.Actors.Count == 1);
    }

    /// <summary>
    /// Throws if there is no target at the place or if it does not have exactly one object to show,
    /// so use it for Near and Far.
    /// </summary>
    private bool IsLit(HexCoord place) => Quests.Targets[Quests.Model.GetTargetAtPos(place)!].ShowObjects.Single().ActiveSelf;

    private List<T> Shown<T>()
        where T : TargetPointerBase => [.. _run.World.FindAll<T>().Where(static pointer => pointer.VisualRoot.ActiveSelf)];
}
