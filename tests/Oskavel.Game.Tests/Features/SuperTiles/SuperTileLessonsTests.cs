/*
 * Runs the tutorial steps for super tiles in a test game and checks when they start, hide their
 * text, lock the cancel button and complete. The constructor starts the game, finishes the other
 * lessons and enters the level; xUnit builds a new instance for each test, so no progress is
 * shared. The helpers follow the order of the lessons: PutDownFirstBuilding puts the tile on the
 * board, Choose picks a blueprint, FoundFirstBuilding goes on to the confirmed site, and
 * DealTileFor hands over a tile for one of its hexes. Read expects its step to be the current one,
 * so these calls cannot be swapped.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Features.SuperTiles;
using Oskavel.Game.Features.SuperTiles.Lessons;
using Oskavel.Game.Features.SuperTiles.Pointers;
using Oskavel.Game.Features.SuperTiles.Selection;
using Oskavel.Game.Levels;
using Oskavel.Game.Tests.Board;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Tests.Scenes;
using Oskavel.Game.Tests.Tutorial;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Tutorial.Overlays;
using Oskavel.Game.Ui.Framework.Hud;
using Oskavel.Game.Ui.Screens.Hud.Controls;

namespace Oskavel.Game.Tests.Features.SuperTiles;

public sealed class SuperTileLessonsTests : IDisposable
{
    private const int FirstLevel = 8;

    private readonly TestGame _game = new();
    private readonly Player _player;
    private readonly TutorialController _lessons;

    public SuperTileLessonsTests()
    {
        _game.StartFirstLevel(new StartConditions
        {
            Settings = """ "game_feature_supertiles_enabled": 1, "game_feature_tutorial_enabled": 1, "advanced_gallery_enabled": 0 """,
            Stored = store => store.SetInt(GameKeys.Progress, FirstLevel),
        });
        _player = new Player(_game);
        _lessons = _player.World.Require<TutorialController>();
        // Finishes the steps from other namespaces, so that the super tile lessons are what is
        // left to run. A lesson moved out of that namespace would be finished here too, and the
        // tests would never meet it.
        _player.World.CompleteLessons(static step => step.GetType().Namespace != typeof(DetectSuperTileSpawnTutorialStep).Namespace);

        _player.StartLevel(LevelTypes.Main, FirstLevel, seconds: 0.1f);
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void The_first_building_is_explained_and_each_fitting_tile_is_led_to_its_hex()
    {
        SuperTileModel model = FoundFirstBuilding();
        _lessons.IsStepCompleted(nameof(DetectSuperTileSpawnTutorialStep)).ShouldBeTrue();

        // The origin is left out because the super tile itself lies there. For the other hexes,
        // cancelling has to be locked after the tap and free again after the confirmation.
        foreach (HexCoord hex in model.WorldArea.Where(hex => hex != model.Origin))
        {
            TutorialStep fill = DealTileFor(model, hex);
            // Single also proves that no second hex is open: the rest have to be at Disabled or
            // below while the step leads to this one.
            _player.Board.BoundHexes.Single(slot => slot.Value.State > BoundHex.States.Disabled).Key.ShouldBe(hex);
            _player.Tap(hex);
            (fill.Started, _lessons.CancelButtonDisabled.Value).ShouldBe((true, true));
            _player.Confirm();
            (fill.Started, _lessons.CancelButtonDisabled.Value).ShouldBe((false, false));
        }

        model.IsCompleted.Value.ShouldBeTrue();
        _lessons.IsStepCompleted(nameof(SuperTileSchemeFillHandlerTutorialStep)).ShouldBeTrue();

        _game.Play(2);
        Rect[] hud = [.. _player.World.Require<HudLayout>().LastingPieces];
        foreach (HexCoord hex in _player.Board.GameHexes.Keys.Concat(_player.Board.BoundHexes.Keys))
            IsClear(hex).ShouldBeTrue($"{hex} is hidden while the building rises");
        // PlaceOf gives shares of the window, so the range for X means that in a window 1280 wide
        // the middle of the building lies between 384 and 832.
        Vector2 building = PlaceOf(HexCoordExt.MiddleOf([.. model.WorldArea]));
        building.X.ShouldBeInRange(0.3f, 0.65f);
        building.Y.ShouldBeInRange(0.4f, 0.75f);

        bool IsClear(HexCoord hex) =>
            PlaceOf(hex.WorldPosition()) is { X: > 0 and < 1, Y: > 0 and < 1 } place && !hud.Any(piece => piece.Contains(place));
        Vector2 PlaceOf(Vector3 point) => _player.PointOf(point) / new Vector2(_game.Runtime.Screen.Width, _game.Runtime.Screen.Height);
    }

    [Fact]
    public void A_level_that_is_left_while_the_finger_shows_leaves_no_lock()
    {
        SuperTileModel model = FoundFirstBuilding();
        TutorialStep fill = DealTileFor(model, model.WorldArea.Last());

        // Leaving has to stop the step without completing it and release the cancel button, or the
        // next level would begin with the lock of a lesson that no longer runs. The move at the
        // end shows that the board still takes a tile.
        _player.StartLevel(LevelTypes.Main, FirstLevel - 1, seconds: 0.1f);

        (fill.Started, fill.Completed, _lessons.CancelButtonDisabled.Value).ShouldBe((false, false, false));
        _player.PlaceWell();
    }

    [Fact]
    public void Words_go_when_what_they_ask_is_done_and_a_blueprint_that_does_not_fit_says_so()
    {
        PutDownFirstBuilding();
        TutorialStep choosing = _lessons.CurrentStep.Value.ShouldBeOfType<SuperTileSelectionTutorialStep>();
        new Newcomer(_game).Read();
        Choose();
        choosing.Completed.ShouldBeTrue();

        TutorialStep turning = _lessons.CurrentStep.Value.ShouldBeOfType<RotateSuperTileSchemeTutorialStep>();
        var buildings = _player.World.Require<SuperTilesManager>();
        Label sign = _player.World.Require<SuperTileSpawnTargetPointerOnScreen>().Object.GetInChildren<Label>()!;
        // Read before the first turn, because the sign swaps this name for the message while the
        // blueprint does not fit. The step stays started meanwhile, and a fitting rotation has to
        // bring back both its text box and the name.
        string name = sign.Text;
        TestGame.RepeatUntil(() => !buildings.IsPlacingAllowed.Value, () => _player.Turn(1), 5, "a rotation that doesn't fit");
        _game.Play(2);
        (turning.Started, turning.CurrentTextBox!.IsHidden, sign.Text).ShouldBe((true, true, Localization.LocalizeCode("super_tile_does_not_fit")));

        TestGame.RepeatUntil(() => buildings.IsPlacingAllowed.Value, () => _player.Turn(1), 5, "a rotation that fits");
        _game.Play(2);
        (turning.CurrentTextBox.IsHidden, sign.Text).ShouldBe((false, name));
        _player.World.Require<ConfirmUI>().ControlButton!.Click();
        turning.Completed.ShouldBeTrue("the button that it points to was pressed");
    }

    [Fact]
    public void A_click_beside_the_lit_buildings_continues_the_message_and_chooses_nothing()
    {
        PutDownFirstBuilding();
        TutorialStep choosing = _lessons.CurrentStep.Value.ShouldBeOfType<SuperTileSelectionTutorialStep>();
        new Newcomer(_game).Read();
        // The tap lands low on the card, at half its width and 0.95 of its height. It has to
        // complete the step, yet placing stays disallowed because no blueprint was picked.
        _game.Tap(TestGame.PointOn(_player.World.Require<CardBesideBoard>().Card, 0.5f, 0.95f));
        (choosing.Completed, _player.World.Require<SuperTilesManager>().IsPlacingAllowed.Value).ShouldBe((true, false));
    }

    /// <summary>
    /// Takes the lessons from the first super tile to the point where its hexes wait for tiles, and
    /// returns the model of the one site. The steps read on the way have to complete, so a broken
    /// lesson fails here before the calling test begins.
    /// </summary>
    private SuperTileModel FoundFirstBuilding()
    {
        PutDownFirstBuilding();
        Read<SuperTileSelectionTutorialStep>(messages: 1);
        Choose();
        Read<RotateSuperTileSchemeTutorialStep>(messages: 2);
        _player.Confirm();
        SuperTileModel model = _player.World.Require<SuperTilesManager>().SuperTiles.Single().Model;
        _game.Play(1.5f);
        SkinnedTutorialBlackout dark = _lessons.CurrentStep.Value!.GetBlackout();
        // The hole is expressed as a share of the blackout's root, and the hexes as a share of the
        // window, so the two can be compared whatever the screen size.
        Rect lit = dark.VisualRoot.RectOf(dark.Hole).In(dark.VisualRoot.Rect);
        var window = new Vector2(_game.Runtime.Screen.Width, _game.Runtime.Screen.Height);
        model.WorldArea.Where(hex => hex != model.Origin).ShouldAllBe(hex => lit.Contains(_player.PointOf(hex.WorldPosition()) / window));
        Read<PlaceSuperTilePartInSchemeTutorialStep>(messages: 2);
        return model;
    }

    private void PutDownFirstBuilding()
    {
        // Places tiles until the step about the super tile in the hand becomes current. After 30
        // turns the loop just ends, and the type check inside Read then reports the failure.
        for (int turn = 0; turn < 30 && _lessons.CurrentStep.Value is not FocusOnHandSuperTileTutorialStep; turn++)
        {
            _player.PlaceWell();
            _game.Step(5, seconds: 0.2f);
        }

        Read<FocusOnHandSuperTileTutorialStep>(messages: 1);
        // Takes the rightmost open place and moves the focus there first, so that the tap meets a
        // hex that is in view.
        HexCoord slot = _player.Board.BoundHexes.Keys.MaxBy(place => place.WorldPosition().X);
        _player.Manager.SetFocusPosition(slot.WorldPosition());
        _game.Step(5, seconds: 0.2f);
        _player.Tap(slot);
        _game.Play(0.1f);
    }

    private void Choose()
    {
        _game.Tap((UiNode)_player.World.FindAll<SuperTileSelectionPanelItem>().First().Object);
        _game.Play(0.1f);
    }

    private TutorialStep DealTileFor(SuperTileModel model, HexCoord hex)
    {
        // The six sectors all get the cover that the blueprint asks for at this hex, so the tile
        // fits in any rotation.
        _player.Hand.AddTileToHead(EmptyBoardFixture.Tile((model.GetWorldHexCoverType(hex), 6)));
        _game.Step(12, seconds: 0.2f);
        return _lessons.CurrentStep.Value.ShouldBeOfType<SuperTileSchemeFillHandlerTutorialStep>();
    }

    private void Read<TStep>(int messages)
        where TStep : TutorialStep
    {
        TStep step = _lessons.CurrentStep.Value.ShouldBeOfType<TStep>();
        // Hides the messages one after another, with a pause for the next to appear. A wrong count
        // fails either way: too few leaves the step incomplete, too many finds no visible text
        // box.
        for (int i = 0; i < messages; i++)
        {
            step.CurrentTextBox!.IsHidden.ShouldBeFalse();
            step.CurrentTextBox.Hide();
            _game.Play(0.4f);
        }

        step.Completed.ShouldBeTrue();
    }
}
