/*
 * Tests the lessons that introduce kinds of goals: when they appear, what they block and how they
 * let go. WithLessons starts a level with the tutorial on and the features' own lessons already
 * done, so that these do not get in the way. Tests then wait for the tutorial's current step,
 * close it through Dismiss and set up the board and hand for the follow-up lesson.
 */
using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Levels.Goals.Lessons;
using Oskavel.Game.Levels.Goals.Views;
using Oskavel.Game.Scenes;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Tutorial.Overlays;
using Oskavel.Game.Ui.Framework.Tooltips;

namespace Oskavel.Game.Tests.Levels.Goals;

public sealed class GoalLessonsTests
{
    private const CoverTypes Field = CoverTypes.Field;

    [Theory]
    [InlineData("MatchCoverType 7 Forest", nameof(MatchingCoverTypeGoalTutorialStep))]
    [InlineData("AreaCoverType 7 Field", nameof(AreaCoverTypeGoalTutorialStep))]
    [InlineData("MultiStarsCollect 7 2", nameof(MultiStarsCollectTutorialStep))]
    public void A_new_kind_of_goal_is_introduced_once_the_panel_has_shown_it(string goal, string lesson)
    {
        using GoalsFixture level = WithLessons($"CollectStars 99, {goal}");
        TutorialController tutorial = level.Life.World.Require<TutorialController>();
        level.Game.Play(0.5f);
        // Half a second in, the panel is still showing the goals, and a lesson at this point would
        // come too early.
        tutorial.CurrentStep.Value.ShouldBeNull();
        level.Game.StepUntil(() => tutorial.CurrentStep.Value != null);
        TutorialTextBox box = tutorial.CurrentStep.Value!.CurrentTextBox!;
        box.MainText.Text.ShouldContain("7");

        level.Game.Play(1);
        // This early tap must not end the lesson; Dismiss waits for the skip button and taps
        // again.
        level.Game.Tap(box.Panel);
        tutorial.CurrentStep.Value!.StepName.ShouldBe(lesson);
        Dismiss(level);
        tutorial.IsStepCompleted(lesson).ShouldBeTrue();
        tutorial.CurrentStep.Value.ShouldBeNull();
        // The goals on the panel must be back at their normal size once the lesson is over.
        level.Life.World.FindAll<GoalItemUI>().ShouldAllBe(item => item.GetItemTransform().LocalScale == Vector3.One);
    }

    [Fact]
    public void No_tooltip_speaks_beside_the_lesson_on_a_goal_or_repeats_it_afterwards()
    {
        using GoalsFixture level = WithLessons("CollectStars 99, MultiStarsCollect 7 2");
        level.Game.Runtime.Screen.Set(720, 1280);
        TutorialController tutorial = level.Life.World.Require<TutorialController>();
        level.Game.StepUntil(() => tutorial.CurrentStep.Value != null);
        level.Game.Play(1);
        level.Life.World.FindAll<Tooltip>().ShouldBeEmpty();
        Dismiss(level);
        // Looks every tenth of a second for five seconds, so that a tooltip that shows up briefly
        // is caught too.
        for (int i = 0; i < 50; i++)
        {
            level.Game.Play(0.1f);
            level.Life.World.FindAll<Tooltip>().ShouldBeEmpty();
        }
    }

    [Fact]
    public void The_lit_area_is_explained_when_the_hand_can_make_it_grow()
    {
        using GoalsFixture level = WithLessons("AreaCoverType 7 Field");
        TutorialController tutorial = level.Life.World.Require<TutorialController>();
        Dismiss(level);
        // With Forest in the hand the Field area cannot grow, so no lesson may come; changing the
        // hand to Field is what brings it.
        level.Hold(CoverTypes.Forest);
        level.Place(0, 0, Field);
        tutorial.CurrentStep.Value.ShouldBeNull();

        level.Hold(Field);
        tutorial.CurrentStep.Value.ShouldBeOfType<AreaCoverTypeGoalSecondTutorialStep>();
        // The board lies in the X and Z plane, so those two make the hex position. The view must
        // rest on a free place at the edge of the board.
        HexCoord looksAt = HexCoord.AtPosition(new Vector2(level.Life.Manager.FocusPosition.Value.X, level.Life.Manager.FocusPosition.Value.Z));
        level.Life.Board.BoundHexes.ContainsKey(looksAt).ShouldBeTrue();
        Dismiss(level);
        // Moving the focus must work again afterwards, which shows that the lesson no longer holds
        // the view.
        level.Life.Manager.SetFocusPosition(Vector3.UnitX);
        level.Life.Manager.FocusPosition.Value.ShouldBe(Vector3.UnitX);
    }

    [Fact]
    public void The_first_big_move_is_held_until_it_is_placed()
    {
        using GoalsFixture level = WithLessons("MultiStarsCollect 7 2");
        TutorialController tutorial = level.Life.World.Require<TutorialController>();
        Dismiss(level);
        level.Place(0, 0, Field);
        level.Place(1, 0, Field);
        tutorial.CurrentStep.Value.ShouldBeNull();

        // Put leaves the tile waiting for confirmation, unlike Place above, and this is the state
        // the lesson appears in.
        level.Put(0, 1, Field);
        Dismiss(level);
        (tutorial.CancelButtonDisabled.Value, level.Life.Manager.TileRotationEnabled.Value).ShouldBe((true, false));
        level.Game.Play(0.6f);
        new Player(level.Game).Confirm();
        tutorial.IsStepCompleted(nameof(MultiStarsCollectSecondTutorialStep)).ShouldBeTrue();
        (tutorial.CancelButtonDisabled.Value, level.Life.Manager.TileRotationEnabled.Value).ShouldBe((false, true));
    }

    /// <summary>
    /// The settings text ends in a comma because it is joined to further settings. A stored 1 under
    /// a step's key marks that step as completed.
    /// </summary>
    private static GoalsFixture WithLessons(string goals) => new(goals, "\"game_feature_tutorial_enabled\": 1,", static store =>
    {
        foreach (ITemplate<TutorialStep> other in GameScene.Features.SelectMany(feature => feature.TutorialSteps))
            store.SetInt(TutorialController.GetStepKeyName(other.Name), 1);
    });

    /// <summary>
    /// Waits for a lesson if none is open yet, and until its skip button is active, since an
    /// earlier tap would not close it. The steps after the tap let the tutorial move on before the
    /// caller looks at it.
    /// </summary>
    private static void Dismiss(GoalsFixture level)
    {
        TutorialController tutorial = level.Life.World.Require<TutorialController>();
        level.Game.StepUntil(() => tutorial.CurrentStep.Value?.CurrentTextBox?.SkipButton.Object.IsActive == true);
        level.Game.Step();
        level.Game.Tap(tutorial.CurrentStep.Value!.CurrentTextBox!.Panel);
        level.Game.Step(2);
    }
}
