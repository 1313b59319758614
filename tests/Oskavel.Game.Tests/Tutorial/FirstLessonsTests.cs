/*
 * Plays the tutorial as a new player would and checks when each lesson comes, what it allows and
 * when it counts as known. Newcomer follows the lessons and does what they ask, Player acts on the
 * board directly, and both drive the same TestGame. Some tests run the whole tutorial as shipped.
 * Others call StartWith, which stores all lessons but the named ones as known, and then wait for
 * the one under test or add a step of their own. A game must be started before either helper is
 * used.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Flow.Shell;
using Oskavel.Game.Levels;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Tests.Scenes;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Tutorial.Overlays;
using Oskavel.Game.Tutorial.Steps;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Tooltips;
using Oskavel.Game.Ui.Screens.Hud.Controls;
using Oskavel.Game.Ui.Screens.MainMenu;
using R3;

namespace Oskavel.Game.Tests.Tutorial;

public sealed class FirstLessonsTests : IDisposable
{
    private readonly TestGame _game = new();
    private readonly Newcomer _newcomer;
    private readonly Player _player;

    /// <summary>
    /// Both helpers take the game before it is started. xUnit creates the class anew for each test
    /// case, so no lesson learnt in one case is known in the next.
    /// </summary>
    public FirstLessonsTests() => (_newcomer, _player) = (new Newcomer(_game), new Player(_game));

    /// <summary>
    /// Asked of the runtime at each use, because no game has been started yet when the constructor
    /// runs.
    /// </summary>
    private World World => _game.Runtime.World;

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(UISetTypes.Contemporary, 1280, 720)]
    [InlineData(UISetTypes.Contemporary, 720, 1280)]
    [InlineData(UISetTypes.Classic, 800, 450)]
    public void A_new_player_is_led_from_the_first_tile_into_the_second_level(UISetTypes skin, int width, int height)
    {
        // AsShipped matters here, as the common settings switch the tutorial off.
        _game.StartFirstLevel(new StartConditions { AsShipped = true, Settings = $"\"game_ui_set_type\": {(int)skin}", Window = (width, height) });
        // The first step has already been entered by now, and the subscription below tells of
        // later ones, so its name is put in by hand.
        List<string> shown = [_newcomer.Step!.StepName];
        _newcomer.Tutorial.OnStepEnterAsObservable().Subscribe(step => shown.Add(step.StepName));

        _newcomer.ActUntil(_newcomer.Knows<ZoomTutorialStep>);

        string[] expected =
        [
            nameof(ClickOnWorldPosTutorialStep), nameof(ConfirmTilePlacementTutorialStep), nameof(ShowTilesTutorialStep),
            nameof(RotateHexTutorialStep), nameof(GetFirstRewardTutorialStep), nameof(SaveInfoTutorialStep),
            nameof(StartNextLevelTutorialStep), nameof(ZoomTutorialStep),
        ];
        // Intersect keeps the order of the list it is called on, so this checks the order in which
        // the steps first appeared. Repeats and steps that are not expected do not matter: A, X,
        // A, B passes for A, B.
        shown.Distinct().Intersect(expected).ShouldBe(expected);
        // Levels count from 0, so 1 is the second.
        _player.Session.Id.ShouldBe(1);
        World.Require<CameraController>().Zoom.Value.ShouldBeGreaterThan(0);
        _newcomer.ShouldBeFree();
    }

    [Fact]
    public void The_board_gives_way_to_the_text_box_so_that_the_tile_in_focus_is_seen_with_its_neighbours()
    {
        _game.StartFirstLevel(new StartConditions { AsShipped = true, Window = (1280, 720) });
        _newcomer.ActUntil(() => _newcomer.Step is RotateHexTutorialStep);
        _newcomer.Wait(2);

        Camera camera = World.Require<GameCamera>().Camera;
        // Each neighbour's offset from the origin is added to the place in focus. The highest of
        // the six on the screen must stay below the lower edge of the text box, by at least 0.05
        // of the screen's height.
        Enumerable.Range(0, 6)
            .Select(side => _player.Manager.FocusPosition.Value + new HexCoord(0, 0).Neighbor(side).WorldPosition())
            .Max(neighbour => camera.WorldToViewport(neighbour).Y)
            .ShouldBeLessThan(_newcomer.Step!.CurrentTextBox!.Covers.Panel.Y - 0.05f);
    }

    [Fact]
    public void At_the_first_tap_the_next_words_take_the_place_of_those_that_go()
    {
        _game.StartFirstLevel(new StartConditions { AsShipped = true });
        _newcomer.Wait(3);
        string hello = _newcomer.Words!;

        // The first lesson leaves one slot open; the check fails if there are more.
        _player.Tap(_player.Board.BoundHexes.Keys.ShouldHaveSingleItem());
        // A moment without words does not end the wait. It takes new words, not just the end of
        // the old ones.
        _game.StepUntil(() => _newcomer.Words is { } words && words != hello);

        // One active box, already more than half opaque, means that the old message is not still
        // fading out beside the new one.
        TutorialTextBox seen = World.FindAll<TutorialTextBox>().Where(static box => box.VisualRoot.IsActive).ShouldHaveSingleItem();
        (seen.MainText.Text, seen.Touches.Alpha > 0.5f).ShouldBe((_newcomer.Words, true));
    }

    [Fact]
    public void The_marked_slot_is_the_only_one_until_the_tile_is_put_down_and_placing_it_there_completes_the_step()
    {
        StartWith();
        _player.PlaceWell();
        // StartWith has marked the built-in lessons as known, so the test adds its own. PlaceWell
        // has brought the session to turn 1, at which this step begins.
        _newcomer.Tutorial.AddStep(StepTemplate.Of(() => new ClickOnWorldPosTutorialStep { StepName = "Second", TurnToStartStep = 1 }));
        _newcomer.Wait(1.5f);
        HexCoord marked = _player.Board.BoundHexes.Keys.ShouldHaveSingleItem();

        _newcomer.Act();
        _player.Pending.ShouldNotBeNull().GridPos.ShouldBe(marked);
        // Six slots are the six sides of the one tile that is placed for good.
        _player.Board.BoundHexes.Count.ShouldBe(6, "No slots lie around a tile that may still be taken back.");
        _newcomer.ShouldBeFree();

        _player.Cancel();
        _game.Step(3);
        // Taking the tile back reopens the lesson, as the step is not completed before the tile is
        // confirmed.
        _newcomer.Step.ShouldNotBeNull();
        _newcomer.ActUntil(() => _player.Session.Turn.Value == 2);
        _newcomer.Tutorial.IsStepCompleted("Second").ShouldBeTrue();
    }

    [Fact]
    public void Turning_is_shown_once_for_each_tile_that_needs_it_and_never_where_tiles_cannot_turn()
    {
        StartWith(""" "game_tutorial_rotation_repeat_count": 2 """, nameof(RotateHexTutorialStep));
        // Forest on all sides. This first tile is confirmed, and the later ones are put down
        // beside it.
        PutDown("111111", HexCoord.Zero);
        _newcomer.Step.ShouldBeNull("A tile of one cover needs no turn.");
        _player.Confirm();

        // The one forest side, at index 3, is the side that touches the first tile. "100000" below
        // has its forest on the far side and has to be turned.
        PutDown("000100", new HexCoord(1, 0));
        _newcomer.Step.ShouldBeNull("It fits as it is.");
        _player.Cancel();
        // Forest lies on sides 1 to 4, and a turn by one in either direction still leaves forest
        // on side 3.
        PutDown("011110", new HexCoord(1, 0), turn: 1);
        _newcomer.Step.ShouldBeNull("Turned back, it would earn no more.");
        // The lesson hides the confirm bar until the tile is turned, so it must not begin while
        // turning is impossible.
        _player.Manager.SetTileRotationEnabled(false);
        PutDown("100000", new HexCoord(1, 0));
        _newcomer.Step.ShouldBeNull("Without the confirm bar the player would be stuck.");
        _player.Manager.SetTileRotationEnabled(true);

        for (int time = 0; time < 2; time++)
        {
            PutDown("100000", new HexCoord(1, 0));
            // The tile cannot be confirmed before it is turned. After Turn, the player has to be
            // free again.
            World.Require<UIManager>().ConfirmUiIsVisible.Value.ShouldBeFalse();
            _player.Turn(1);
            _game.Step(3);
            _newcomer.ShouldBeFree();
        }

        // Both repeats are used up here, yet the lesson becomes known only when a tile is
        // confirmed.
        _newcomer.Knows<RotateHexTutorialStep>().ShouldBeFalse();
        _player.Confirm();
        _newcomer.Knows<RotateHexTutorialStep>().ShouldBeTrue();
    }

    [Fact]
    public void The_first_reward_is_two_stars_and_is_paid_once()
    {
        StartWith("", nameof(GetFirstRewardTutorialStep));
        _newcomer.ActUntil(() => _newcomer.Step != null);
        _newcomer.Wait(3);
        // Kept in a variable, because the step is completed a second time below, when it may no
        // longer be the current one.
        TutorialStep step = _newcomer.Step!;
        int before = _player.Session.GetResourceCount(SessionResourceTypes.Stars);

        _newcomer.Act();
        // A second completion of the same step must add nothing: two stars in all, not four.
        step.CompleteStep();

        _player.Session.GetResourceCount(SessionResourceTypes.Stars).ShouldBe(before + 2);
    }

    [Fact]
    public void The_first_reward_speaks_of_no_goal_in_an_endless_land()
    {
        // Goals are switched on, so that it is the endless land, and not a missing feature, that
        // keeps them out of the words.
        StartWith(""" "game_feature_goals_enabled": 1 """, nameof(GetFirstRewardTutorialStep));
        StartEndlessLand();

        _newcomer.ActUntil(() => _newcomer.Step != null);

        _newcomer.Words.ShouldBe(TutorialTexts.Get("tutorial_stars"));
    }

    [Theory]
    [InlineData(false, 0, "wheel")]
    [InlineData(true, 0, "Pinch")]
    [InlineData(true, 4, null)]
    public void The_zoom_lesson_fits_the_players_hands_and_spares_those_who_zoom_already(bool usesTouch, int zooms, string? word)
    {
        StartWith(""" "game_tutorial_zoom_level": 1, "game_tutorial_zoom_tiles": 1 """, nameof(ZoomTutorialStep));
        // Stored before the lesson can begin. With 4 zooms the lesson counts as known without
        // being shown; with 0 it has to come.
        GameModel.SetIntParam(GameKeys.Camera.Game.ZoomsCount, zooms);
        // A press and its release before the lesson let the game learn whether the player uses
        // touch or a mouse, which decides between "Pinch" and "wheel".
        _game.Press(default, usesTouch ? 1 : 0);
        _game.Release(default, usesTouch ? 1 : 0);

        _game.Step();
        _newcomer.ActUntil(() => _player.Session.Turn.Value == 1);

        if (word == null)
            _newcomer.Knows<ZoomTutorialStep>().ShouldBeTrue();
        else
            _newcomer.Words.ShouldNotBeNull().ShouldContain(word);

        CameraController camera = _player.World.Require<CameraController>();
        // The same change of zoom means two things. With no lesson showing it is the player's own
        // choice and sets PlayersHeight; during the lesson it is an exercise, and PlayersHeight
        // stays null.
        camera.ChangeZoom(0.1f);
        (camera.PlayersHeight != null).ShouldBe(word == null, "a zoom that the lesson asks for leaves the view to the game");
        if (word != null)
        {
            // Moves the lesson on to its second message, about the buttons, which must then be
            // usable.
            camera.SetZoom(0);
            _newcomer.ActUntil(() => _newcomer.Words == TutorialTexts.Get("tutorial_zoom_buttons"));
            _newcomer.Wait(1);
            World.FindAll<ZoomButton>().ShouldAllBe(button => button.Require<Button>().IsInteractable);
        }

        _newcomer.ActUntil(_newcomer.Knows<ZoomTutorialStep>);
        // After the lesson, a zoom counts as the player's own in each of the three cases.
        camera.ChangeZoom(0.1f);
        camera.PlayersHeight.ShouldNotBeNull();
    }

    [Fact]
    public void A_frozen_tile_is_explained_and_the_words_stay_for_three_seconds()
    {
        StartWith();
        _newcomer.Tutorial.AddStep(StepTemplate.Of<RotationDisableTileFocusTutorialStep>());
        HexCoverData tile = Tile("111000");
        // Set before the tile goes to the head of the hand, where the lesson looks for a tile that
        // cannot turn.
        tile.HexState = HexStates.RotationDisable;
        _player.Hand.AddTileToHead(tile);

        // At 2.5 seconds an action must not dismiss the words; half a second later, at three
        // seconds, it must.
        _newcomer.Wait(2.5f);
        _newcomer.Act();
        _newcomer.Words.ShouldNotBeNull();
        _newcomer.Wait(0.5f);
        _newcomer.Act();
        _newcomer.Knows<RotationDisableTileFocusTutorialStep>().ShouldBeTrue();
    }

    [Theory]
    [InlineData("a goal")]
    [InlineData("a tile")]
    [InlineData("a tile without a tooltip")]
    public void A_click_on_what_is_lit_continues_the_message(string lit)
    {
        StartWith(""" "game_feature_goals_enabled": 1 """, lit == "a goal" ? nameof(GetFirstRewardTutorialStep) : "");
        if (lit != "a goal")
        {
            // Common stands for a tile with a tooltip, MatchingReward for one without. Both are
            // frozen, so that the added lesson lights them up.
            CoverRarityTypes kind = lit == "a tile" ? CoverRarityTypes.Common : CoverRarityTypes.MatchingReward;
            _newcomer.Tutorial.AddStep(StepTemplate.Of<RotationDisableTileFocusTutorialStep>());
            _player.Hand.AddTileToHead(new HexCoverData(BiomeTypes.Standard, kind, CoverShapeTypes.Solid, Tile("111000").Elements) { HexState = HexStates.RotationDisable });
        }

        _newcomer.ActUntil(() => _newcomer.Step != null);
        _newcomer.Read();
        TutorialStep step = _newcomer.Step!;
        // The centre of the light is given in fractions of the screen, and the product gives
        // pixels: (0.5, 0.5) on 1280 by 720 becomes (640, 360). The tap has to go to the message
        // and must not open the tooltip of what lies beneath.
        _game.Tap(step.GetBlackout().Light!.Value.Center * new Vector2(_game.Runtime.Screen.Width, _game.Runtime.Screen.Height));
        _game.Step();

        (step.Completed, World.FindAll<Tooltip>().Count).ShouldBe((true, 0));
    }

    [Fact]
    public void A_line_on_the_screen_comes_at_its_number_of_tiles_and_ends_by_itself()
    {
        StartWith();
        _newcomer.Tutorial.AddStep(StepTemplate.Of(() => new ShowOnScreenTextTutorialStep { HexCount = 2, Text = "Well done", Duration = 2 }));

        _newcomer.ActUntil(() => _newcomer.Step != null);
        // The same number as HexCount: the line comes with the second tile, not before.
        _player.Session.Turn.Value.ShouldBe(2);
        World.Require<OnScreenTextDisplayManager>().TextLabel.Text.ShouldBe("Well done");

        // As long as the Duration, and without any action by the player.
        _newcomer.Wait(2);
        _newcomer.Knows<ShowOnScreenTextTutorialStep>().ShouldBeTrue();
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_way_to_the_next_level_is_shown_when_its_button_has_arrived_and_again_after_an_interruption(bool readsOn)
    {
        StartWith(""" "game_stay_on_level_mode_enabled_from_level": 1 """, nameof(NextLevelTutorialStep));
        // The first round leaves the lesson unfinished, and starting level 1 interrupts it. The
        // second round proves that it comes again.
        for (int level = 0; level < 2; level++)
        {
            _player.Manager.StartLevel(LevelTypes.Main, level, "");
            _newcomer.Wait(6);
            // Six seconds into the level there is still no lesson, for the level has not been won.
            _newcomer.Step.ShouldBeNull();
            _player.Session.SetComplete(isWin: true);
            _player.StepUntil(() => _newcomer.Step is NextLevelTutorialStep);
        }

        // With false, the player ends the level while the lesson is still showing, and that too
        // must make it known.
        if (readsOn)
            _newcomer.ActUntil(_newcomer.Knows<NextLevelTutorialStep>);
        _newcomer.Wait(1);
        _game.Tap("End level");
        _newcomer.Await(GameStates.LevelResults);
        _newcomer.Knows<NextLevelTutorialStep>().ShouldBeTrue();
    }

    [Fact]
    public void The_tab_of_the_endless_lands_is_shown_once_there_is_one()
    {
        StartWith("", nameof(LocationsButtonTutorialStep));
        // Set after the start and before the return to the map, where the lesson is to find the
        // tab.
        GameModel.SetIntParam(GameKeys.Progress, 12);
        StartEndlessLand();
        _newcomer.ActUntil(() => _player.Session.Turn.Value == 1);
        _player.Manager.ExitToMainMenu("");
        _newcomer.Await(GameStates.MainMenu);

        _newcomer.ActUntil(_newcomer.Knows<LocationsButtonTutorialStep>);

        World.Require<MainMenuManager>().State.Value.ShouldBe(MainMenuStates.Endless);
    }

    [Fact]
    public void A_lesson_that_begins_behind_the_loading_screen_fades_in_when_the_player_has_seen_the_map()
    {
        StartWith("", nameof(LocationsButtonTutorialStep));
        StartEndlessLand();
        _newcomer.ActUntil(() => _player.Session.Turn.Value == 1);
        _player.Manager.ExitToMainMenu("");
        _game.StepUntilInRealTime(() => _newcomer.Step != null);
        Group lesson = _newcomer.Step!.Object.Child("Visuals")!.Require<Group>();

        // Proves that the lesson began while the loading screen was still in front; otherwise the
        // next check would mean nothing.
        LoadingManager.Instance.Camera.Enabled.ShouldBeTrue();
        // Ends at whichever comes first, the loading camera going off or the lesson becoming
        // visible. An alpha of 0 afterwards shows that the camera was first.
        _game.StepUntilInRealTime(() => !LoadingManager.Instance.Camera.Enabled || lesson.Alpha > 0);
        lesson.Alpha.ShouldBe(0);
        _newcomer.Wait(1);
        lesson.Alpha.ShouldBe(1);
    }

    [Fact]
    public void Nobody_is_held_on_the_map_before_a_level_that_is_locked()
    {
        // The progress alone unlocks no level.
        _game.StartFirstLevel(new StartConditions { Settings = Newcomer.LessonsOn, Stored = store => store.SetInt(GameKeys.Progress, 20) });
        _newcomer.Wait(5);

        // Confirms that the level really is locked, since a player who is free before an open
        // level would prove nothing.
        World.Require<LevelsManager>().GetLevelState(LevelTypes.Main, 20).ShouldBe(LevelStates.Locked);
        _newcomer.ShouldBeFree();
    }

    [Fact]
    public void A_setting_that_is_changed_during_a_lesson_holds_after_it()
    {
        StartWith("", nameof(ClickOnWorldPosTutorialStep));
        // Changed while the lesson runs. If the lesson put back the value it found at its start,
        // tracking would be on again afterwards.
        GameModel.SetBoolParam(GameKeys.CameraTrackingEnabled, false);

        _newcomer.ActUntil(_newcomer.Knows<ClickOnWorldPosTutorialStep>);

        _player.Manager.CameraFocusEnabled.ShouldBeFalse();
    }

    [Fact]
    public void The_map_tab_bounces_while_it_is_asked_to()
    {
        StartWith();
        _player.Manager.ExitToMainMenu("");
        _newcomer.Await(GameStates.MainMenu);
        UiNode icon = World.Require<NavigationPanel>().GetTab(MainMenuStates.Map)!.Image.Node;
        MainMenuManager menu = World.Require<MainMenuManager>();

        menu.SetMapButtonBounce(true);
        // Waits until the icon is well enlarged, so that the bounce is stopped halfway and the
        // exact scale of 1 must come from a reset.
        _game.StepUntil(() => icon.LocalScale.X > 1.25f);
        menu.SetMapButtonBounce(false);
        _game.Step(2);

        icon.LocalScale.X.ShouldBe(1);
    }

    [Fact]
    public void A_frame_with_a_lesson_showing_allocates_nothing()
    {
        // The long save interval keeps an automatic save, which would allocate, out of the
        // measured frames.
        _game.StartFirstLevel(new StartConditions { Settings = $""" {Newcomer.LessonsOn}, "game_tutorial_zoom_level": 1, "game_save_auto_inerval": 9999 """ });
        Canvas layer = _newcomer.Tutorial.Require<Canvas>();
        HashSet<string> measured = [];
        TestGame.RepeatUntil(_newcomer.Knows<ZoomTutorialStep>, () =>
        {
            // Add returns false for a message that has been measured, so each is measured once.
            // Messages are told apart by their first twelve characters, and a shorter one would
            // make the range throw.
            if (_newcomer.Words is { } words && measured.Add(words[..12]))
            {
                // Gives the message time to finish appearing before its frames are measured.
                _newcomer.Wait(4);
                TestGame.MemoryTaken(PaintFrames).ShouldBe(0, words);
            }

            _newcomer.Act();
        }, limit: 200);

        void PaintFrames()
        {
            for (int frame = 0; frame < 30; frame++)
            {
                _game.Step();
                // Read so that building the layer's geometry is measured as well; the result is
                // not needed.
                _ = layer.Vertices;
            }
        }
    }

    /// <summary>
    /// Stores each lesson that is not named as known. Without names no built-in lesson gets in the
    /// way, and the test can add steps of its own. Further settings follow the ones that switch the
    /// lessons on, in the form of StartConditions.Settings.
    /// </summary>
    private void StartWith(string settings = "", params string[] lessons) => _game.StartFirstLevel(new StartConditions
    {
        Settings = $"{Newcomer.LessonsOn},{settings}",
        Stored = store => Newcomer.KnowsAllBut(store, lessons),
    });

    /// <summary>
    /// Needs a running session, whose generation rule it takes over. The session may be null during
    /// the change, so the wait asks for the new level type first and for the state of play after
    /// that.
    /// </summary>
    private void StartEndlessLand()
    {
        _player.Manager.StartNewEndless(DifficultyTypes.Normal, _player.Session.GenerationRule, BiomeTypes.Standard);
        _game.StepUntilInRealTime(() => _player.Manager.Session.Value?.LevelType == LevelTypes.Endless);
        _newcomer.Await(GameStates.Game);
    }

    /// <summary>Forest on some sides, field on the others.</summary>
    private HexCoverData Tile(string forest)
    {
        // The complement of the forest, side by side: "100000" gives "011111".
        string field = string.Concat(forest.Select(side => side == '1' ? '0' : '1'));
        PredefinedHexData[] pieces = [new() { CoverType = CoverTypes.Field, Pattern = field }, new() { CoverType = CoverTypes.Forest, Pattern = forest }];
        // A cover without any side is left out. For "111111" the field would be "000000", so the
        // generator gets the forest alone.
        return _player.Hand.Generator.Generator.GeneratePredefineTile([.. pieces.Where(piece => piece.Pattern.Contains('1'))])!;
    }

    /// <summary>
    /// Leaves the tile pending, for the caller to confirm or cancel. The turn is set before the
    /// tile enters the hand, so the lesson judges it as already turned. The last wait gives a
    /// lesson time to appear, without which a check that none came would pass too early.
    /// </summary>
    private void PutDown(string forest, HexCoord place, int turn = 0)
    {
        HexCoverData tile = Tile(forest);
        tile.SextantRotation = turn;
        _player.Hand.AddTileToHead(tile);
        _newcomer.Wait(1);
        _player.Tap(place);
        _player.Pending.ShouldNotBeNull();
        _newcomer.Wait(1);
    }
}
