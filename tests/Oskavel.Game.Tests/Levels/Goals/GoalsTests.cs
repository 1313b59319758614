/*
 * Plays the first level with goals chosen by each test and checks progress, panel, tooltips, area
 * outlines, saves and the win. GoalsFixture writes the goals into the settings file before the
 * game starts. Put leaves a tile pending, Confirm commits it with its points still in flight, and
 * Place also waits until they have landed, so the choice between them decides what a test sees.
 * Tests that span two runs end the first with LeaveBehind and hand its folder to
 * GoalsFixture.After. Coordinates count from the level's first slot, and (q, r) touches (q+1, r),
 * (q, r+1), (q+1, r-1) and their opposites.
 */
using System.Numerics;
using Newtonsoft.Json.Linq;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Storage;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Areas;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Features.MysticHexes;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Goals;
using Oskavel.Game.Levels.Goals.Views;
using Oskavel.Game.Tests.Board;
using Oskavel.Game.Tests.Flow.Save;
using Oskavel.Game.Tests.Tutorial;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Hud;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Framework.Tooltips;
using Oskavel.Game.Ui.Screens;
using Oskavel.Game.Ui.Screens.Hud;
using R3;

namespace Oskavel.Game.Tests.Levels.Goals;

public sealed class GoalsTests
{
    private const CoverTypes Field = CoverTypes.Field, Forest = CoverTypes.Forest;

    [Fact]
    public void Three_goals_are_previewed_saved_halfway_and_won_when_the_last_point_has_landed()
    {
        DirectoryInfo left;
        using (var first = new GoalsFixture("CollectStars 4, MatchCoverType 3 Forest, AreaCoverType 2 Field"))
        {
            first.Place(0, 0, Forest);
            first.Place(1, 0, Forest);
            // The tile at (0, 1) touches both earlier forests, so two stars and two matches are on
            // offer, and the panel shows gains in place of totals. The field goal has nothing to
            // gain and keeps 0/2.
            first.Put(0, 1, Forest);
            first.Game.Play(0.4f);
            first.Panel.ShouldBe("+2 +2 0/2");
            first.Life.World.FindAll<CoverMarker>().Count.ShouldBe(2);

            first.Life.Manager.CancelGameHexManipulation();
            first.Game.Play(0.4f);
            first.Panel.ShouldBe("1/4 1/3 0/2");
            first.Life.World.FindAll<CoverMarker>().ShouldBeEmpty();

            first.Put(0, 1, Forest);
            first.Confirm();
            // Saved while the two points are still in flight: the live progress stays at 1, but
            // the save must already hold 1 + 2 = 3.
            first.Life.Play(() => first.Life.Saves.SaveCurrentLocation(force: true));
            first.Progress.ShouldBe("1/4 1/3 0/2");
            left = first.Life.LeaveBehind();
        }

        using GoalsFixture second = GoalsFixture.After(left, "CollectStars 999");
        // The goals come from the save, so the 999 stars in the new settings have no effect on a
        // level that is under way.
        second.Progress.ShouldBe("3/4 3/3 0/2");
        second.Place(-1, 0, Field);
        // Touches one field at (-1, 0) and two forests, so it brings one star and makes the field
        // area grow from 1 to 2.
        second.Put(-1, 1, Field);
        second.Game.Play(0.4f);
        second.Panel.ShouldBe("+1 3/3 +1");

        second.Confirm();
        // The area goal counts the tile at once while its star is still flying, so the level is
        // not complete until that star lands.
        second.Game.Step(2);
        (second.Progress, second.Session.IsComplete.Value).ShouldBe(("3/4 3/3 2/2", false));
        second.Game.StepUntil(() => second.Session.IsComplete.Value);
        second.Progress.ShouldBe("4/4 3/3 2/2");
    }

    [Fact]
    public void Stars_alone_do_not_win_and_neither_does_leaving_with_points_in_flight()
    {
        using var level = new GoalsFixture("CollectStars 1, MatchCoverType 5 Forest");
        level.Session.SetResource(SessionResourceTypes.Stars, 100);
        level.Place(0, 0, Forest);
        level.Put(1, 0, Forest);
        // No step follows before the exit, so the point of this tile is still in flight when the
        // level is left.
        level.Confirm();
        level.Life.Manager.ExitToMainMenu("");
        level.Game.StepUntilInRealTime(() => level.Life.Manager.GameState.Value == GameStates.MainMenu);

        GameModel.Progress.ShouldBe(0);
        (level.Goals.Goals.Count, level.Goals.AnyGoalInProcess.Value).ShouldBe((0, false));
        Level first = level.Life.World.Require<LevelsManager>().GetOrCreateLevel(LevelTypes.Main, 0)!;
        // Continuing counts the point that was in flight: 100 + 1 stars and 1 match. A fresh start
        // shows zeros from the same level.
        level.Goals.PreviewGoals(first, isContinue: true).Select(goal => goal.CurrentProgress.Value).ShouldBe([101, 1]);
        level.Goals.PreviewGoals(first, isContinue: false).Select(goal => goal.CurrentProgress.Value).ShouldBe([0, 0]);
    }

    [Theory]
    [InlineData("MatchCoverType 1 Forest")]
    [InlineData("CollectStars 1")]
    public void The_point_of_the_last_tile_wins_before_a_revive_is_offered(string goal)
    {
        using var level = new GoalsFixture(goal);
        level.Place(0, 0, Forest);
        // The next tile is the last one, so without the win the level would have run out of tiles.
        // The one match it makes is enough for either goal.
        level.Session.SetResource(SessionResourceTypes.Tiles, 1);
        level.Place(1, 0, Forest);

        (level.Session.State.Value, level.Life.Manager.IsReviveInProcess).ShouldBe((Session.States.Win, false));
    }

    /// <summary>
    /// All tiles are forest, so each match is also one star and 20 of either are reached together.
    /// The pause is the time between moves, and at 0.1 seconds new points set off while earlier
    /// ones are still flying.
    /// </summary>
    [Theory]
    [InlineData("CollectStars 20", 0.7f)]
    [InlineData("CollectStars 20", 0.1f)]
    [InlineData("MatchCoverType 20 Forest", 0.7f)]
    [InlineData("MatchCoverType 20 Forest", 0.1f)]
    [InlineData("CollectStars 5, MatchCoverType 20 Forest", 0.1f)]
    [InlineData("CollectStars 20, MultiStarsCollect 2 2, AreaCoverType 5 Forest", 0.1f)]
    public void Who_never_waits_for_the_stars_wins_as_soon_as_those_that_are_enough_have_landed(string goals, float pause)
    {
        const float LongestFlight = 2;
        using var level = new GoalsFixture(goals);
        level.Session.SetResource(SessionResourceTypes.Tiles, 200);
        int wins = 0, stars = 0;
        level.Session.OnSessionCompletedAsObservable().Subscribe(_ => wins++);
        double? enoughAt = null;
        foreach (HexCoord place in HexCoord.AreaRing(HexCoord.Zero, 8).Prepend(HexCoord.Zero))
        {
            if (level.Session.IsComplete.Value)
                break;

            level.Put(place.Q, place.R, Forest);
            // Must be read between Put and Confirm, since it is the reward of the pending tile.
            // The sum runs ahead of the session's own count, which grows only as stars land.
            stars += level.Session.CurrentReward.Value;
            level.Confirm();
            // Keeps the first moment at which enough stars are on their way. Later tiles add to
            // the sum but do not move it.
            if (stars >= 20)
                enoughAt ??= level.Game.Runtime.Clock.Time;
            level.Game.Play(pause);
        }

        (level.Game.Runtime.Clock.Time - enoughAt!.Value).ShouldBeLessThan(LongestFlight);
        // Stars beyond the needed 20 may still be flying at the win. They must all be counted,
        // none may be left moving, and the win must be announced once.
        level.Game.StepUntil(() => level.Life.Manager.GameState.Value == GameStates.LevelResults);
        (wins, level.Session.GetResourceCount(SessionResourceTypes.Stars), level.Session.GetMovingResourceReactiveProperty(SessionResourceTypes.Stars).Value)
            .ShouldBe((1, stars, 0));
    }

    [Fact]
    public void An_area_counts_tiles_never_falls_and_is_lit_for_its_cover_or_on_a_tap()
    {
        using var level = new GoalsFixture("AreaCoverType 9 Field");
        var goal = (AreaCoverTypeGoal)level.Goals.Goals[0];
        level.Place(0, 0, Field);
        level.Place(1, 0, Forest);
        level.Place(2, 0, Field);
        // (1, 1) touches the field at (2, 0) but not the one at (0, 0), so the greatest area has 2
        // tiles, not 3.
        level.Place(1, 1, Field);
        level.Progress.ShouldBe("2/9");

        // Holding a tile of the goal's cover lights the area. Two joined hexes have 12 - 2 = 10
        // outer edges.
        level.Hold(Field);
        (goal.GetBiggestArea().Count, Outline()).ShouldBe((2, 10));
        // Each of the two tiles is filled with six triangles of three indices, 36 in all.
        level.Life.World.Require<GridAreaHighlight>().MeshFilter.Mesh!.Indices.Length.ShouldBe(12 * 3);
        level.Hold(Forest);
        (goal.FieldIndicationActive.Value, Outline()).ShouldBe((false, 0));
        level.Game.Play(1);
        level.Game.Tap(level.Life.World.Require<GoalItemUI>().GetItemTransform());
        (goal.FieldIndicationActive.Value, Outline()).ShouldBe((true, 10));

        // Joins the lone field at (0, 0) to the pair: 1 + 2 + 1 = 4 tiles, a gain of 2 over the
        // counted 2.
        level.Put(0, 1, Field);
        level.Game.Play(0.4f);
        level.Panel.ShouldBe("+2");
        level.Confirm();
        // Taking out (1, 1) splits the area, leaving (0, 0) with (0, 1) and (2, 0) alone. The
        // greatest area falls to 2 while the goal keeps its 4.
        level.Life.Board.SelectGameHex(level.Life.Board.StartGridPosition + new HexCoord(1, 1));
        level.Life.Board.RemoveCurrentHex(isRemoving: true);
        (level.Progress, goal.GetBiggestArea().Count).ShouldBe(("4/9", 2));

        int Outline() => level.Life.World.FindAll<HexAreaEdge>().Count;
    }

    [Fact]
    public void The_pointer_of_a_lit_area_makes_way_for_the_pending_tile_and_leads_back_to_the_area()
    {
        using var level = new GoalsFixture("AreaCoverType 9 Field");
        for (int q = 0; q < 3; q++)
            level.Place(q, 0, Field);
        level.Game.Play(1);
        level.Put(1, 1, Field);
        level.Game.Play(1);
        AreaGoalTargetPointerOnScreen pointer = level.Life.World.FindAll<AreaGoalTargetPointerOnScreen>().ShouldHaveSingleItem();
        pointer.VisualRoot.IsActive.ShouldBeFalse();
        level.Life.Manager.CancelGameHexManipulation();
        pointer.VisualRoot.IsActive.ShouldBeTrue();

        // Moves the view far enough that the area leaves the screen. The tap must then bring the
        // focus to (1, 0), the middle of the three tiles.
        level.Life.Manager.SetFocusPosition(new Vector3(40, 0, 0));
        level.Game.StepUntil(() => pointer.IsOffScreen);
        level.Game.Play(1);
        level.Game.Tap(pointer.VisualRoot);
        level.Life.Manager.FocusPosition.Value.ShouldBe((level.Life.Board.StartGridPosition + new HexCoord(1, 0)).WorldPosition());

        level.Hold(Forest);
        // Inactive objects are searched too, so the pointer has to be gone here, whereas a pending
        // tile only hides it.
        level.Life.World.FindAll<AreaGoalTargetPointerOnScreen>(includeInactive: true).ShouldBeEmpty();
    }

    [Fact]
    public void Building_on_after_the_win_hides_the_panel_until_the_next_level()
    {
        // The setting ends with a comma because the fixture puts it in front of its own entries.
        using var level = new GoalsFixture("CollectStars 5", "\"game_stay_on_level_mode_enabled_from_level\": 1,");
        level.Goals.DebugCompleteAllGoals();
        level.Game.StepUntil(() => level.Session.State.Value == Session.States.Continued, seconds: 0.1f);
        level.Game.Play(2);
        level.Panel.ShouldBe("");

        level.Life.Manager.StartLevel(LevelTypes.Main, 1, "");
        // The session is read anew on each step, since starting a level replaces it and a kept
        // reference would stay with level 0.
        level.Game.StepUntilInRealTime(() => level.Session is { Id: 1, State.Value: Session.States.Game }, seconds: 0.1f);
        level.Game.Play(1);
        // The settings name goals for level 0 alone, so level 1 shows a single star goal with its
        // own ScoreToWin.
        level.Panel.ShouldBe($"0/{level.Session.ScoreToWin}");
    }

    [Fact]
    public void Tooltips_present_the_goals_side_by_side_and_tell_of_one_that_is_reached()
    {
        using var level = new GoalsFixture("CollectStars 90, MatchCoverType 1 Forest, CollectStars 95");
        level.Game.Play(2.2f);
        Rect[] boxes = [.. Tooltips().Select(tooltip => tooltip.Box.Canvas!.Node.RectOf(tooltip.Box))];
        boxes.Length.ShouldBe(3);
        // Three boxes make two neighbouring pairs. In each, the earlier goal's box must lie wholly
        // above the later one's, with no overlap in height.
        boxes.Zip(boxes.Skip(1)).ShouldAllBe(pair => pair.First.Min.Y > pair.Second.Max.Y);
        Tooltips()[0].Text.Text.ShouldBe("Collect 90 stars.");
        // The opening tooltips have to be gone first, or the single one expected below could not
        // be told from them.
        level.Game.StepUntil(() => Tooltips().Count == 0);

        level.Place(0, 0, Forest);
        level.Place(1, 0, Forest);
        level.Game.Play(1.2f);
        Tooltips().ShouldHaveSingleItem().Text.Text.ShouldBe("Goal reached!");
        level.Game.Tap(level.Life.World.Require<GoalItemUI>().GetItemTransform());
        level.Game.Play(5);
        Tooltips().ShouldHaveSingleItem().Text.Text.ShouldStartWith("Collect");

        List<Tooltip> Tooltips() => level.Life.World.FindAll<Tooltip>();
    }

    [Theory]
    [InlineData(720, 1280, UISetTypes.Contemporary)]
    [InlineData(800, 600, UISetTypes.Classic)]
    public void The_tooltips_cover_neither_a_goal_nor_the_way_to_the_reward_and_come_one_after_another_where_room_is_short(
        int width, int height, UISetTypes skin)
    {
        using var level = new GoalsFixture("MultiStarsCollect 12 3, MatchCoverType 1 Forest", $""" "game_ui_set_type": {(int)skin}, """);
        level.Game.Runtime.Screen.Set(width, height);
        HudLayout hud = level.Life.World.Require<HudLayout>();
        UiNode[] goals = [.. level.Life.World.FindAll<GoalItemUI>().Select(item => (UiNode)item.Object)];
        HashSet<string> told = [];
        // Samples ten seconds in steps of 0.1, because tooltips may come one after another and a
        // single look could miss one or an overlap.
        for (int i = 0; i < 100; i++)
        {
            level.Game.Play(0.1f);
            foreach (Tooltip tooltip in level.Life.World.FindAll<Tooltip>())
            {
                told.Add(tooltip.Text.Text);
                Rect box = tooltip.Box.Canvas!.Node.RectOf(tooltip.Box);
                hud.ShownPieces.Where(piece => piece.Canvas!.Node.RectOf(piece).Overlaps(box)).Select(piece => piece.Name).ShouldBeEmpty();
                // The goal's rectangle is taken in the arrow's own space, so the distance of its
                // centre from zero is the distance from the arrow. The text starting with Earn
                // belongs to the first goal, the other to the second.
                UiNode nearest = goals.MinBy(goal => tooltip.Arrow.RectOf(goal).Center.Length())!;
                if (tooltip.Arrow.IsActive)
                    nearest.ShouldBe(goals[tooltip.Text.Text.StartsWith("Earn", StringComparison.Ordinal) ? 0 : 1]);
            }
        }

        told.Count.ShouldBe(2);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_goal_whose_tooltip_gave_way_to_a_lesson_still_tells_that_it_is_reached(bool isAboutGoal)
    {
        using var level = new GoalsFixture("CollectStars 90, MatchCoverType 1 Forest", $"{Newcomer.LessonsOn}, ", static store => Newcomer.KnowsAllBut(store));
        level.Game.Runtime.Screen.Set(720, 1280);
        // Two kinds of lesson are tried. One is a bare step that is added here and left running,
        // the other is about the goal and is read to its end before any tile is placed.
        if (!isAboutGoal)
            level.Life.World.Require<TutorialController>().AddStep(StepTemplate.Of<WaitingStep>());
        level.Game.Play(6);
        if (isAboutGoal)
            new Newcomer(level.Game).ReadOn();
        level.Place(0, 0, Forest);
        level.Place(1, 0, Forest);
        level.Game.Play(1.2f);
        level.Life.World.FindAll<Tooltip>().ShouldHaveSingleItem().Text.Text.ShouldBe("Goal reached!");
    }

    [Fact]
    public void The_pause_has_room_for_the_stars_of_a_won_level_beside_their_bar_and_the_tick()
    {
        using var level = new GoalsFixture("CollectStars 230");
        PopupManager popups = level.Life.World.Require<PopupManager>();
        // The popup is laid out once with no stars collected, so the second opening must find room
        // for the longer text.
        popups.Open<PausePopup>();
        level.Game.Play(1);
        popups.CloseLast();
        level.Game.Play(1);
        level.Session.SetResource(SessionResourceTypes.Stars, 230);
        level.Session.IsComplete.Value = true;
        popups.Open<PausePopup>();
        level.Game.Play(1);

        Label stars = level.Life.World.Require<PausePopup>().Object.GetAllInChildren<Label>().Single(label => label.Text == "230/230");
        // The width must hold the whole text, and a height under two font sizes means that it has
        // not wrapped onto a second line.
        stars.Node.Size.X.ShouldBeGreaterThanOrEqualTo(stars.PreferredWidth);
        stars.Node.Size.Y.ShouldBeLessThan(2 * stars.FontSize);
    }

    [Fact]
    public void A_stone_that_the_last_tile_opens_counts_for_its_area()
    {
        using var level = new GoalsFixture("AreaCoverType 2 Forest");
        // The stone copies the tile beside it. The last forest at (0, 0) opens it at (1, 0) as
        // forest, giving an area of 2, and the level must be won rather than offer a revive.
        HexCoverData stone = level.Life.World.Require<MysticManager>().GenerateMysticHexCoverData(MysticActivationResultType.Copy, 6, 1, target: null);
        level.Life.Board.PlaceHex(level.Life.Board.StartGridPosition + new HexCoord(1, 0), stone, 0, HexStates.Mystic);
        level.Session.SetResource(SessionResourceTypes.Tiles, 1);
        level.Place(0, 0, Forest);

        (level.Session.State.Value, level.Life.Manager.IsReviveInProcess).ShouldBe((Session.States.Win, false));
    }

    [Theory]
    [InlineData("placed", "3/9")]
    [InlineData("taken back", "2/9")]
    [InlineData("killed", "2/9")]
    public void A_stone_that_opens_while_the_next_tile_is_pending_counts_without_that_tile(string then, string expected)
    {
        DirectoryInfo left;
        using (var level = new GoalsFixture("AreaCoverType 9 Forest"))
        {
            var stones = level.Life.World.Require<MysticManager>();
            var forest = MysticTargetCoverData.CreateFrom(EmptyBoardFixture.Tile((Forest, 6)).ToCoverData());
            foreach (HexCoord place in (HexCoord[])[new(1, 0), new(1, -1)])
            {
                HexCoverData stone = stones.GenerateMysticHexCoverData(MysticActivationResultType.Custom, 6, 1, forest);
                level.Life.Board.PlaceHex(level.Life.Board.StartGridPosition + place, stone, 0, HexStates.Mystic);
            }

            level.Put(0, 0, Field);
            level.Confirm();
            // This tile is pending before the stones have opened. Once they have, it touches both,
            // hence the reward of 2.
            level.Put(2, -1, Forest);
            level.Game.StepUntil(() => !stones.AnyMysticInProcess.Value);
            (level.Progress, level.Session.CurrentReward.Value).ShouldBe(("1/9", 2), "The tile lies beside both.");

            if (then == "placed")
                level.Confirm();
            else if (then == "taken back")
                level.Life.Manager.CancelGameHexManipulation();
            level.Life.Play(() => level.Life.Saves.SaveCurrentLocation(force: true));
            // While the tile is pending the progress reads 1/9 although the opened stones touch
            // each other. Killed in that state, the live number has not caught up, so just the
            // resumed game is checked for 2.
            if (then != "killed")
                level.Progress.ShouldBe(expected);
            left = level.Life.LeaveBehind();
        }

        using GoalsFixture resumed = GoalsFixture.After(left, "");
        resumed.Progress.ShouldBe(expected);
    }

    [Fact]
    public void A_closed_area_is_not_the_greatest()
    {
        using var level = new GoalsFixture("AreaCoverType 9 Field");
        level.Place(0, 0, Field);
        // Six forests close the single field in. It cannot grow any more, so holding a field has
        // no area to point to.
        foreach (HexCoord around in HexCoord.Zero.Neighbors())
            level.Place(around.Q, around.R, Forest);
        level.Hold(Field);

        ((AreaCoverTypeGoal)level.Goals.Goals[0]).GetBiggestArea().ShouldBeEmpty();
    }

    [Fact]
    public void A_big_move_counts_once_from_its_number_of_stars_on()
    {
        using var level = new GoalsFixture("MultiStarsCollect 3 2");
        level.Place(0, 0, Field);
        level.Place(1, 0, Field);
        level.Progress.ShouldBe("0/3");
        // Touches both fields and brings two stars, which is the number asked for, so the move
        // counts as 1 and not as 2. The single star of the tile before was too few.
        level.Place(0, 1, Field);

        level.Goals.Goals[0].ExportSaveData().ShouldBe(new GoalSaveData(GoalType.MultiStarsCollect, 1, 3, "2"));
    }

    /// <summary>
    /// Goals that cannot be used are dropped, with or without an error, and if none is left the
    /// level asks for its 30 stars. Water is expected to be played as Forest.
    /// </summary>
    [Theory]
    [InlineData("", null, "CollectStars30")]
    [InlineData("Dummy 1, MatchCoverType 5 Water", null, "MatchCoverTypeForest5")]
    [InlineData("MatchCoverType 5 Lava", "Goal MatchCoverType \"Lava\" of Main level 0 is left out", "CollectStars30")]
    [InlineData("AreaCoverType 5 Town, CollectStars 7", "Goal AreaCoverType \"Town\" of Main level 0 is left out", "CollectStars7")]
    [InlineData("MultiStarsCollect 5 many", "Goal MultiStarsCollect \"many\"", "CollectStars30")]
    [InlineData("MultiStarsCollect 5 7", "Goal MultiStarsCollect \"7\"", "CollectStars30")]
    [InlineData("GetProductionIncome 3, FinishSuperTiles 1, CollectStars 7", null, "CollectStars7")] // Both are switched off.
    [InlineData("Unknown 1", "Unsupported goal type: Unknown", "CollectStars30")]
    public void A_level_with_bad_goals_can_still_be_won(string goals, string? error, string played)
    {
        using var level = new GoalsFixture(goals);
        if (error != null)
            level.Game.ExpectErrors(error);
        level.Goals.Goals.ShouldHaveSingleItem().GetGoalTextId().ShouldBe(played);

        level.Goals.DebugCompleteAllGoals();
        level.Session.State.Value.ShouldBe(Session.States.Win);
    }

    [Theory]
    [InlineData("CollectStars 1, MatchCoverType 5 Forest", 2)]
    [InlineData("CollectStars 9", 0)]
    public void The_pause_shows_every_goal_where_stars_are_not_all(string goals, int cards)
    {
        using var level = new GoalsFixture(goals);
        level.Place(0, 0, Forest);
        level.Place(1, 0, Forest);

        // The second round shows that reopening the pause neither doubles the cards nor loses
        // them. In the first row the star goal is already reached and still has its card.
        for (int time = 0; time < 2; time++)
        {
            level.Game.Tap("pause");
            level.Game.Play(0.5f);
            level.Life.World.FindAll<GoalTargetItem>().Count.ShouldBe(cards);
            (level.Game.Find("PausePopup").GetInChildren<LevelProgressHorizontalIndicator>() != null).ShouldBe(cards == 0);
            level.Game.Tap("Close");
            level.Game.Play(0.5f);
        }
    }

    [Fact]
    public void A_save_from_before_the_goals_gets_the_levels_own_and_keeps_its_stars()
    {
        DirectoryInfo left;
        using (var before = new KillableGame())
        {
            before.Play(before.Place);
            before.Session.SetResource(SessionResourceTypes.Stars, 7);
            before.Play(before.Saves.SaveProgress);
            // The game is saved first, then its record is read back, stripped of its goals and
            // written under the same key.
            string key = Session.GetSessionSaveKey(before.Session.Guid);
            SessionData record = before.Saves.LoadLastGame(out _)!;
            record.GoalsSaveData = null;
            before.Play(() => before.Store.SetText(key, Json.Write(record)));
            left = before.LeaveBehind();
        }

        using GoalsFixture level = GoalsFixture.After(left, "CollectStars 5, MatchCoverType 1 Forest");
        (level.Session.Turn.Value, level.Progress, level.Session.IsComplete.Value).ShouldBe((1, "7/5 0/1", false));
        // The 7 stars already exceed the 5 asked for and stay uncapped, so the match made by these
        // two tiles is all that is missing.
        level.Place(1, 0, Forest);
        level.Place(2, 0, Forest);
        level.Session.IsComplete.Value.ShouldBeTrue();
    }

    [Fact]
    public void Switched_off_in_a_level_the_stars_win_it()
    {
        using var level = new GoalsFixture("AreaCoverType 9 Field");
        level.Place(0, 0, Field);
        level.Hold(Field);
        level.Goals.SetEnable(false, devLockState: false);
        (level.Panel, level.Life.World.FindAll<HexAreaEdge>().Count).ShouldBe(("", 0));

        // With goals off, the unreached area goal no longer counts, and 30 stars are what this
        // level needs.
        level.Life.Manager.AddScoreInWorldPos(Vector3.Zero, 30);
        level.Game.StepUntil(() => level.Session.IsComplete.Value);
    }

    [Fact]
    public void A_win_reports_each_goal()
    {
        using var level = new GoalsFixture("CollectStars 2, MatchCoverType 3 Forest");
        level.Goals.DebugCompleteAllGoals();
        level.Game.Step();

        // The file holds one JSON object per line. Filtering comes before parsing, which also
        // drops an empty last line that would not parse.
        IEnumerable<string> events = level.Game.Runtime.PlayerData.ReadText("analytics.jsonl")!.Split('\n')
            .Where(line => line.Contains("\"goal_"))
            .Select(JObject.Parse)
            .Select(sent => $"{sent["name"]} {sent["extra1"]}");
        // The order matters: both goals for one event name, then both for the next, six events in
        // all.
        events.ShouldBe(
            from name in new[] { "goal_acquired", "goal_achieved", "goal_at_win" }
            from goal in new[] { "CollectStars2", "MatchCoverTypeForest3" }
            select $"{name} {goal}");
    }

    /// <summary>
    /// Starts itself as soon as it is initialised and has no code that ends it, so it can hold the
    /// place of a lesson for as long as a test needs.
    /// </summary>
    private sealed class WaitingStep : TutorialStep
    {
        public override bool CanStartStep() => true;

        protected override void OnInitializeStep() => TryToStartStep();
    }
}
