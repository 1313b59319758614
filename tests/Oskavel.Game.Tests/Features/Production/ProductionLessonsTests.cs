/*
 * Follows the production lessons through play: the first building is dealt, its placement is
 * explained, then its ring and finally its first reward. The lessons share state with the game
 * that the tests watch throughout, namely the pause of the generator, the disabled cancel button
 * and the held reward. Each test opens only the lessons it needs through the completedSteps of the
 * fixture, and most call EarnFiveStars to set them off. The main concern is that whatever a lesson
 * holds is released again, whether it is completed, interrupted, switched off or left behind with
 * its level.
 */
using System.Numerics;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Features.Production;
using Oskavel.Game.Features.Production.Lessons;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Tutorial.Overlays;
using Oskavel.Game.Ui.Framework;

namespace Oskavel.Game.Tests.Features.Production;

public sealed class ProductionLessonsTests
{
    private const string Spawn = nameof(ProductionSimpleSpawnTutorialStep);
    private const string Placement = nameof(ProductionSimplePlacementTutorialStep);

    [Fact]
    public void Level_12_deals_the_first_building_shows_its_slot_and_lets_the_generator_go_on()
    {
        // Level ids count from zero, so id 10 is level 11. There the generator is already paused,
        // but the spawn lesson isn't completed before level 12.
        using var level = new ProductionFixture(levelId: 10, completedSteps: []);
        var lessons = level.World.Require<TutorialController>();
        var player = new Player(level.Game);
        EarnFiveStars(level);
        (lessons.IsStepCompleted(Spawn), level.Productions.IsGenerationDisabled).ShouldBe((false, true));

        level.Start(11);
        EarnFiveStars(level);
        // The building and a matching common tile are put at the end of the hand, so the tiles
        // before them have to be placed before the placement lesson can begin.
        level.Hand.Tiles.TakeLast(2).Select(tile => (tile.TileType, tile.Elements.Single().CoverType))
            .ShouldBe([(CoverRarityTypes.Production, CoverTypes.Forest), (CoverRarityTypes.Common, CoverTypes.Forest)]);
        // Stops as soon as a lesson begins. The limit of 10 turns keeps a lesson that never comes
        // from looping forever, and the type check below then fails.
        for (int turn = 0; turn < 10 && lessons.CurrentStep.Value == null; turn++)
        {
            player.PlaceWell();
            level.Game.Play(1);
        }

        TutorialStep step = lessons.CurrentStep.Value.ShouldBeOfType<ProductionSimplePlacementTutorialStep>();
        step.GetBlackout().VisualRoot.IsActive.ShouldBeTrue("the tile of which it speaks is lit");
        step.CurrentTextBox!.Hide();
        level.Game.Play(2);
        // Single also checks that the lesson leaves exactly one slot active.
        player.Tap(level.Board.BoundHexes.Single(slot => slot.Value.State == BoundHex.States.Active).Key);
        level.Game.Play(1);
        (lessons.CancelButtonDisabled.Value, level.Productions.IsGenerationDisabled).ShouldBe((true, true));
        // Cancelling and generating stay locked while the building is only pending. The
        // confirmation completes the step and releases both.
        player.Confirm();

        (step.Completed, lessons.CancelButtonDisabled.Value, level.Productions.IsGenerationDisabled).ShouldBe((true, false, false));
        level.Game.Play(3);
        TutorialTextBox box = lessons.CurrentStep.Value.ShouldBeOfType<ProductionSimpleRingTutorialStep>().CurrentTextBox!;
        // The covers of a text box are fractions of the screen, so the point in pixels is divided
        // by the screen size. Less Z is nearer to the viewer, so this is a spot just in front of
        // the building.
        Vector2 frontOfBuilding = player.PointOf(level.Productions.Productions.Single().WorldPos - Vector3.UnitZ) / new Vector2(1280, 720);
        (box.Covers.Panel.Contains(frontOfBuilding) || box.Covers.Portrait.Contains(frontOfBuilding)).ShouldBeFalse();
        box.Hide();
        player.PlaceWell();
    }

    [Fact]
    public void The_lesson_makes_way_for_a_tile_that_comes_before_the_building_and_begins_again()
    {
        using var level = new ProductionFixture(completedSteps: []);
        var lessons = level.World.Require<TutorialController>();
        var player = new Player(level.Game);
        EarnFiveStars(level);
        TestGame.RepeatUntil(() => lessons.CurrentStep.Value is ProductionSimplePlacementTutorialStep, () => player.PlaceWell(), 10, "the lesson");
        lessons.CurrentStep.Value!.CurrentTextBox!.Hide();
        level.Game.Play(2);

        // The new head pushes the building back from being the current tile. The lesson must let
        // go of the cancel button, or the player would be locked out of undoing an ordinary
        // placement.
        level.Hand.AddTileToHead(level.Hand.Generator.GenerateCommon());
        (lessons.CurrentStep.Value, lessons.CancelButtonDisabled.Value).ShouldBe((null, false));
        // Uses up the inserted tile, so the building is current again and the lesson starts anew.
        player.PlaceWell();

        lessons.CurrentStep.Value.ShouldBeOfType<ProductionSimplePlacementTutorialStep>();
    }

    /// <summary>
    /// The third value is how far the slot lies behind the focus. At 1.5 it can be seen and the
    /// view must stay where it is. At 5 on a wide screen, or 12 on a tall one, the lesson has to
    /// move the view.
    /// </summary>
    [Theory]
    [InlineData(1280, 720, 1.5f, false)]
    [InlineData(1280, 720, 5, true)]
    [InlineData(720, 1280, 1.5f, false)]
    [InlineData(720, 1280, 12, true)]
    public void The_slot_is_clear_of_the_text_box_and_the_view_goes_elsewhere_only_to_find_it(int width, int height, float slotBehindFocus, bool moves)
    {
        using var level = new ProductionFixture(completedSteps: []);
        // The screen gets its size before the lesson begins, so that the text box is laid out for
        // it.
        level.Game.Runtime.Screen.Set(width, height);
        var lessons = level.World.Require<TutorialController>();
        var player = new Player(level.Game);
        EarnFiveStars(level);
        TestGame.RepeatUntil(() => lessons.CurrentStep.Value is ProductionSimplePlacementTutorialStep, () => player.PlaceWell(), 10, "the lesson");
        // Asks the board for the best slot of the current tile. The check for the Active state
        // further down confirms that the lesson has chosen the same one.
        level.Board.GetBestBoundHexPositionForTile(level.Hand.GetCurrentTile(), out HexCoord slot, out _, out _, 1, level.Board.GetClaimedSlots());
        Vector3 focus = slot.WorldPosition() - Vector3.UnitZ * slotBehindFocus;
        level.Manager.SetFocusPosition(focus);
        level.Game.Play(2);
        TutorialTextBox box = lessons.CurrentStep.Value!.CurrentTextBox!;
        box.Hide();
        level.Game.Play(3);

        level.Board.GetBoundHex(slot)!.State.ShouldBe(BoundHex.States.Active);
        // The box was hidden three seconds ago and is expected to be showing again, so its covers
        // are compared with the slot while it is really on the screen.
        Vector2 seen = player.PointOf(slot.WorldPosition()) / new Vector2(width, height);
        (box.IsHidden, box.Covers.Panel.Contains(seen), box.Covers.Portrait.Contains(seen)).ShouldBe((false, false, false));
        (level.Manager.FocusPosition.Value != focus).ShouldBe(moves);
        Vector3.Distance(level.Manager.FocusPosition.Value, slot.WorldPosition()).ShouldBeGreaterThan(1, "it isn't put in the middle");
    }

    /// <summary>
    /// Three ways in which a pause could stay behind: lessons are off, the placement lesson is
    /// already completed though the spawn lesson isn't, and the level is started again while the
    /// pause is on.
    /// </summary>
    [Fact]
    public void Generation_is_never_left_paused()
    {
        using (var withoutLessons = new ProductionFixture())
            withoutLessons.Productions.IsGenerationDisabled.ShouldBeFalse();

        using (var explained = new ProductionFixture(completedSteps: [Placement]))
        {
            EarnFiveStars(explained);
            explained.Productions.IsGenerationDisabled.ShouldBeFalse();
        }

        using var left = new ProductionFixture(completedSteps: []);
        EarnFiveStars(left);
        left.Productions.IsGenerationDisabled.ShouldBeTrue();
        // The pause comes with the five points and not with the start, so a fresh level generates
        // again although its lessons are still open.
        left.Start(11);
        left.Productions.IsGenerationDisabled.ShouldBeFalse();
    }

    [Theory]
    [InlineData("dismissed")]
    [InlineData("stopped")]
    [InlineData("switched off")]
    public void The_first_reward_waits_for_its_lesson_however_that_ends(string end)
    {
        // Every production lesson but the one about the reward is completed, so nothing else can
        // come up before it.
        using var level = new ProductionFixture(completedSteps: [Spawn, Placement, nameof(ProductionSimpleRingTutorialStep)]);
        var lessons = level.World.Require<TutorialController>();
        level.PlaceBuildingAboutToPay();
        level.Place(2);
        level.Game.Play(4);
        TutorialStep step = lessons.CurrentStep.Value.ShouldBeOfType<ProductionSimpleRewardTutorialStep>();
        // The reward is booked but held back: Tiles already includes it, and the arrived count is
        // one short until the lesson ends.
        level.ArrivedTiles.ShouldBe(level.Tiles - 1);
        ProductionSimple building = level.Productions.RewardedProductionSimple.Value.ShouldNotBeNull();
        Vector3 seen = level.World.Require<CameraController>().GetCamera()!.WorldToViewport(building.WorldPos);
        Vector2 start = level.World.Require<UIManager>().UiWorldPosToViewPortPos(building.RewardPos);
        Vector2.Distance(start, new Vector2(seen.X, seen.Y)).ShouldBeLessThan(0.25f); // The tile will fly from the building.

        if (end == "dismissed")
            step.CurrentTextBox!.Hide();
        else if (end == "stopped")
            step.StopStep();
        else
            lessons.SetEnable(false, devLockState: false);

        // The tile must arrive in all three cases, but only a dismissed text completes the lesson.
        // After the other two it stays uncompleted.
        level.Game.StepUntil(() => level.ArrivedTiles == level.Tiles);
        (step.Completed, step.Started, level.Productions.RewardInProgress.Value).ShouldBe((end == "dismissed", false, false));
    }

    /// <summary>
    /// Places one tile and adds 5 points, then lets the game step so that the lessons can react.
    /// </summary>
    private static void EarnFiveStars(ProductionFixture level)
    {
        level.Place(0);
        level.Manager.AddScore(5);
        level.Game.Step(2);
    }
}
