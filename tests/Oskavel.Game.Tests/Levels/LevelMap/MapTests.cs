/*
 * Drives the level map through simulated input and checks what it then shows: scroll position,
 * opened popups, roads, level looks and growth. The fixture begins inside a level, so the
 * constructor leaves for the main menu and lets four seconds pass before a test starts. Tests then
 * change progress or level states through GameModel or Manager, advance the game with Step or
 * Play, and read the result from the shared map. Simulated time matters, because looks and tweens
 * change only as the game is advanced.
 */
using System.Numerics;
using Oskavel.Engine.Input;
using Oskavel.Engine.Tweens;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Flow.Shell;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Configuration;
using Oskavel.Game.Levels.LevelMap;
using Oskavel.Game.Tests.Ui.Screens;
using Oskavel.Game.Ui.Framework.Tooltips;

namespace Oskavel.Game.Tests.Levels.LevelMap;

public sealed class MapTests : FirstLevelFixture
{
    private static readonly Vector2 Middle = new(300, 400);

    private readonly Map _map;

    public MapTests()
    {
        // Inactive objects are included because the map is looked up before the game has left the
        // level for the main menu.
        _map = World.Require<Map>(includeInactive: true);
        Manager.ExitToMainMenu("");
        Game.Play(4);
    }

    /// <summary>
    /// The map's scroll position as one number, which the scrolling tests compare before and after
    /// input.
    /// </summary>
    private float Place => Manager.MapFocusPosition.Value;

    private Vector2 Screen => new(Game.Runtime.Screen.Width, Game.Runtime.Screen.Height);

    /// <summary>
    /// In these rows the road is open exactly where the parent is complete, whatever the type of
    /// the level at its end.
    /// </summary>
    [Theory]
    [InlineData(LevelTypes.Main, LevelStates.Locked, LevelStates.Locked, false)]
    [InlineData(LevelTypes.Main, LevelStates.Unlocked, LevelStates.Locked, false)]
    [InlineData(LevelTypes.Main, LevelStates.Complete, LevelStates.Unlocked, true)]
    [InlineData(LevelTypes.Extra, LevelStates.Locked, LevelStates.Locked, false)]
    [InlineData(LevelTypes.Extra, LevelStates.Complete, LevelStates.Complete, true)]
    [InlineData(LevelTypes.Bonus, LevelStates.Complete, LevelStates.Unlocked, true)]
    public void Every_level_hangs_on_a_way_that_is_open_or_closed(LevelTypes type, LevelStates parentState, LevelStates state, bool isOpen)
    {
        LevelsManager levels = World.Require<LevelsManager>();
        Level parent = levels.GetOrCreateLevel(LevelTypes.Main, 40)!, level = levels.GetOrCreateLevel(type, 41)!;
        RoadItem road = _map.RoadItem.Create(_map.Object);
        // The road is set up before the states are written, so it has to follow later changes and
        // not just read the states once.
        road.Init(level, parent, Vector3.Zero, Vector3.UnitZ);
        GameModel.SetIntParam(Level.GetLevelStateKey(LevelTypes.Main, 40), (int)parentState);
        GameModel.SetIntParam(Level.GetLevelStateKey(type, 41), (int)state);
        (road.Active.Enabled, road.Inactive.Enabled).ShouldBe((isOpen, !isOpen));
    }

    [Fact]
    public void Drags_and_the_wheel_scroll_it_between_its_ends()
    {
        float start = Place;
        // A drag over a quarter of the screen height moves the map by 15, which makes 60 for the
        // full height. The opposite drag must bring it back to the start.
        Game.Drag(Middle, Middle - new Vector2(0, 0.25f * Screen.Y));
        Place.ShouldBe(start + 15, 0.01f);
        Game.Drag(Middle, Middle + new Vector2(0, 0.25f * Screen.Y));
        Place.ShouldBe(start, 0.01f);

        // Two notches move it by 10, so one notch is worth 5. That is already enough for the
        // current level to count as off screen.
        Wheel(2);
        Place.ShouldBe(start + 10, 0.01f);
        _map.IsCurrentOnScreen.Value.ShouldBeFalse();
        // Far more notches than the map is long: the position must stop at 9 at one end and at 10
        // before the end of the last chunk at the other.
        Wheel(-100);
        Place.ShouldBe(9);
        Wheel(1000);
        Place.ShouldBe(_map.GetLastChunkEndPos().Z - 10);

        // The target button leads back to the current level, which is where the map stood at the
        // start.
        Game.Tap("target");
        Place.ShouldBe(start, 0.01f);
    }

    /// <summary>
    /// The limit between tap and drag lies between 4 and 6 percent of the screen width.
    /// </summary>
    [Theory]
    [InlineData(0.04f, true)]
    [InlineData(0.06f, false)]
    public void A_short_drag_is_still_a_tap(float way, bool isTap)
    {
        Vector2 level = Game.PointOfLevel(0);
        // The press lands beside the level and the release on it in both cases, so only the
        // distance travelled decides whether the popup opens.
        Game.Press(level + new Vector2(way * Screen.X, 0));
        Game.Move(level);
        Game.Release(level);
        Game.Play(Moment);
        Open.Length.ShouldBe(isTap ? 1 : 0);
    }

    [Fact]
    public void After_a_drag_whose_end_nobody_saw_the_next_tap_counts()
    {
        Game.Press(Middle);
        Game.Step();
        Game.Move(Middle + new Vector2(0, 200));
        Game.Step();
        // A second pointer comes and goes while the first is still dragging. The drag must not
        // stay pending after that, or the tap on level 0 below would be swallowed.
        Game.Press(Middle, pointer: 2);
        Game.Release(Middle, pointer: 2);
        Game.Release(Middle);
        Game.Play(Moment);

        Game.TapLevel(0);
        Game.Play(Moment);
        Open.ShouldBe(["StartLevelPopupClassic"]);
    }

    [Fact]
    public void A_locked_level_stays_closed_and_says_what_opens_it()
    {
        // Level 1 is still locked here, so the tap may bring up only the tooltip with its
        // condition, and no popup.
        Game.TapLevel(1);
        Game.Play(Moment);
        Open.ShouldBeEmpty();
        World.Require<Tooltip>().Text.Text.ShouldContain("won level 1");
    }

    [Fact]
    public void The_next_level_opens_as_soon_as_the_player_sees_the_map()
    {
        Manager.StartLevel(LevelTypes.Main, 0, "");
        Game.Play(4);
        Session.IsComplete.Value = true;
        GameModel.SetIntParam(GameKeys.Progress, 1);
        // The map stores the state it last showed under a key of its own. It still says Locked
        // although progress has moved on, and this difference is what lets the map play the
        // opening later.
        string key = Map.GetMapLevelStateKey(LevelTypes.Main, 1);
        GameModel.GetIntParam(key, 0).Value.ShouldBe((int)LevelStates.Locked);

        Manager.ExitToMainMenu("");
        Game.StepUntil(() => Manager.GameState.Value == GameStates.MainMenu);
        // There are two moments to tell apart: first the loading screen stops hiding the game
        // while its camera still runs, then the camera goes off. The level must still look locked
        // at the first and be unlocked by the second.
        Game.StepUntil(() => !LoadingManager.Instance.HidesGame);
        Looks(1).ShouldBe("Main Locked", "it opens before the player's eyes");
        Game.StepUntil(() => !LoadingManager.Instance.Camera.Enabled);
        Looks(1).ShouldBe("Main Unlocked");
        Looks(0).ShouldBe("Main Completed");
        GameModel.GetIntParam(key, 0).Value.ShouldBe((int)LevelStates.Unlocked);
    }

    [Fact]
    public void A_level_that_was_won_looks_neither_locked_nor_started_first()
    {
        GameModel.SetIntParam(GameKeys.Progress, 1);
        // As after a game that was closed before its map showed that the level is open.
        GameModel.SetIntParam(Map.GetMapLevelStateKey(LevelTypes.Main, 1), (int)LevelStates.Locked);
        Manager.StartLevel(LevelTypes.Main, 1, "");
        Game.Play(4);
        Session.IsComplete.Value = true;
        GameModel.SetIntParam(GameKeys.Progress, 2);

        // The state is set directly instead of through ExitToMainMenu, so the looks can be checked
        // after two steps. Level 1 goes from Unlocked to Completed within a second, although the
        // map had stored it as Locked.
        Manager.SetGameState(GameStates.MainMenu);
        Game.Step(2);
        Looks(1).ShouldBe("Main Unlocked");
        Game.Play(1);
        Looks(1).ShouldBe("Main Completed");
    }

    [Fact]
    public void The_token_of_an_unlocked_level_plays_its_animation_whenever_it_is_shown_anew()
    {
        var item = (LevelItem)_map.GetLevelItem(LevelTypes.Main, 1)!;
        // The second round sets the same state again; the animation has to start anew and not only
        // on the first change.
        for (int time = 0; time < 2; time++)
        {
            item.ChangeVisualState(LevelStates.Unlocked);
            AuthoredTween unlock = item.Object.GetInChildren<LevelItemSimpleVisual>()!.UnlockTweenAnim.ShouldNotBeNull();
            Game.Step(2);
            unlock.IsPlaying.ShouldBeTrue();
            Game.Play(1);
            unlock.IsPlaying.ShouldBeFalse();
        }
    }

    [Fact]
    public void It_grows_before_the_player_and_ends_where_its_order_leads_nowhere()
    {
        // Progress 4 must already have brought level 15 onto the map, so the map is built well
        // ahead of the player.
        GameModel.SetIntParam(GameKeys.Progress, 4);
        _map.GetLevelItem(LevelTypes.Main, 15).ShouldNotBeNull();
        int chunks = _map.Chunks.Count;

        // Without main levels in the repeating chunks, no amount of new chunks can reach progress
        // 100. The map has to give up after at most 40 more and report an error, or it would grow
        // without end.
        foreach (ChunkQueueData chunk in ConfigAssets.Get<LevelsManagerConfig>().GetChunkQueueLoop())
            chunk.LevelNodes.RemoveAll(static node => node.LevelType == LevelTypes.Main);
        GameModel.SetIntParam(GameKeys.Progress, 100);
        _map.Chunks.Count.ShouldBeInRange(chunks, chunks + 40);
        Game.ExpectErrors("map ends");
    }

    /// <summary>
    /// The look is read from the name of the visual's object, such as "Main Locked", so renaming
    /// those objects breaks the tests that compare it.
    /// </summary>
    private string Looks(int level) =>
        _map.GetLevelItem(LevelTypes.Main, level)!.Object.GetInChildren<LevelItemVisualBase>()!.Object.Name;

    /// <summary>
    /// Takes notches and converts them to the event's scroll units; the step afterwards lets the
    /// game handle the pushed event before the caller looks.
    /// </summary>
    private void Wheel(float notches)
    {
        Game.Runtime.Input.Push(new PointerEvent(PointerPhase.Scrolled, Middle, Scroll: new Vector2(0, notches * PointerEvent.WheelNotch)));
        Game.Step();
    }
}
