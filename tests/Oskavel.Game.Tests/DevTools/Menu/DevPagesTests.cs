/*
 * Works the developer menu's real pages in a running level and checks what they change in the
 * session, the wallet, the progress, the saves and the picture. The fixture starts the first
 * level, and its Click, Enter and Choose open a page by its path and use the row with the given
 * label. A control that refuses says why in Message. Whatever starts a level goes through
 * AwaitLevel, because the new session arrives only some frames later.
 */
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Input;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Menu;
using Oskavel.Game.DevTools.Menu.Debugging;
using Oskavel.Game.DevTools.Menu.Widgets;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Flow.Shell;
using Oskavel.Game.Flow.Updates;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Endless;
using Oskavel.Game.Tests.Scenes;
using R3;

namespace Oskavel.Game.Tests.DevTools.Menu;

public sealed class DevPagesTests : DevMenuFixture
{
    [Fact]
    public void Without_developer_mode_nothing_of_it_exists()
    {
        // The fixture's game runs in developer mode, so this needs a second game with default
        // options.
        using var player = new TestGame();
        World world = player.StartGame();
        player.Strike(Key.Backquote, Key.F1, Key.F2);
        world.Require<DevToolsLoader>().Object.Children.ShouldBeEmpty();
        // Inactive objects are searched too, so a console that is merely hidden would be found.
        world.Find<DebugConsole>(includeInactive: true).ShouldBeNull();
    }

    [Fact]
    public void The_keys_open_the_menu_and_escape_climbs_out_of_it_before_it_reaches_the_game()
    {
        int reachedGame = 0;
        World.Require<InputManager>().OnBackEscAsObservable().Subscribe(_ => reachedGame++);
        Game.Strike(Key.Backquote);
        Game.Tap(Menu.Object.GetAllInChildren<DevMenuButton>().First(button => button.Node.Name == "Game").Node);
        Game.Runtime.Preferences.GetText("SelectedNode").ShouldBe("Game");
        Game.Tap("Text field");

        // Four presses go one step each: out of the text field, from the page to the root, out of
        // the menu, and only then to the game.
        Game.Strike(Key.Escape);
        Menu.SelectedNode.Value.Name.ShouldBe("Game");
        Game.Strike(Key.Escape);
        Menu.SelectedNode.Value.Name.ShouldBe("Root");
        Game.Strike(Key.Escape);
        (Menu.ContentIsVisible.Value, reachedGame).ShouldBe((false, 0));
        Game.Strike(Key.Escape);
        reachedGame.ShouldBe(1);
    }

    [Fact]
    public void Any_main_level_is_started_filled_won_and_lost()
    {
        // Levels are typed counting from 1 but identified from 0, so 37 starts the one with Id 36
        // and sets the progress to 36.
        AwaitLevel(() => Enter("Game", "Start Level", "37"));
        (Session.LevelType, Session.Id, GameModel.Progress, Menu.ContentIsVisible.Value).ShouldBe((LevelTypes.Main, 36, 36, false));

        var board = World.Require<GridBehaviour>();
        int before = board.GetPlacedTilesCount();
        // Four clicks raise the count by three, because the last tile is still being set, as the
        // create mode shows.
        for (int i = 0; i < 4; i++)
            Click("Game", "Place Tile on Best Place");
        (board.GetPlacedTilesCount(), Manager.CreateMode.Value).ShouldBe((before + 3, CreateModes.Creating));

        Click("Game", "Lose Level");
        Game.StepUntil(() => Manager.GameState.Value == GameStates.LevelEnd);
        (Session.State.Value, Session.GetResourceCount(SessionResourceTypes.Tiles)).ShouldBe((Session.States.Lose, 0));

        AwaitLevel(() => Click("Game", "Restart Level"));
        Click("Game", "Win Level");
        Game.StepUntil(() => GameModel.Progress == 37);
    }

    /// <summary>
    /// The third text is a number but too large for an int. 2000000000 would fit and is refused all
    /// the same. Comparing the session as well shows that no other level was started.
    /// </summary>
    [Theory]
    [InlineData("Game/Hard", "Add hard", "many", "whole number")]
    [InlineData("Game/Hard", "Add hard", "-", "whole number")]
    [InlineData("Game/Hard", "Add hard", "99999999999", "whole number")]
    [InlineData("Game", "Start Level", "0", "Levels count from 1")]
    [InlineData("MainMenu", "Set progress to level ", "2000000000", "Levels count from 1")]
    public void Bad_input_gets_a_message_and_changes_nothing(string tabName, string label, string text, string message)
    {
        (int, int, Session) before = (Amount(GameResourceTypes.HardCurrency), GameModel.Progress, Session);
        Enter(tabName, label, text);
        Message.ShouldContain(message);
        (Amount(GameResourceTypes.HardCurrency), GameModel.Progress, Session).ShouldBe(before);
    }

    [Fact]
    public void Amounts_and_the_progress_never_fall_below_zero()
    {
        // More is taken than there is, here and with 3 tiles less 5, and both amounts must stop at
        // 0.
        Enter("Game/Hard", "Add hard", "-5000");
        Amount(GameResourceTypes.HardCurrency).ShouldBe(0);
        Session.SetResource(SessionResourceTypes.Tiles, 3);
        Click("Game/Tiles", "-5 Tiles");
        Session.GetResourceCount(SessionResourceTypes.Tiles).ShouldBe(0);

        // Reaching level 9 means a progress of 8, with the level of index 7, the eighth,
        // completed. Unlike "Start Level", this row accepts 0 and leaves the first level unlocked.
        Enter("MainMenu", "Set progress to level ", "9");
        (GameModel.Progress, World.Require<LevelsManager>().GetLevelCompleted(LevelTypes.Main, 7)).ShouldBe((8, true));
        Enter("MainMenu", "Set progress to level ", "0");
        (GameModel.Progress, World.Require<LevelsManager>().GetLevelState(LevelTypes.Main, 0)).ShouldBe((0, LevelStates.Unlocked));
    }

    [Fact]
    public void Count_labels_follow_the_wallet()
    {
        Click("Game/Boosters", "Reset all");
        Click("Game/Boosters", "+10 all");
        Enter("Game/Boosters/Stash", "Add Stash", "2");
        // 10 from the common button and 2 from the stash's own row make 12, while the hint booster
        // stays at 10.
        Row("Game/Boosters/Stash", "Label").RequireInChildren<Label>().Text.ShouldBe("Stash Count: 12");
        Amount(GameResourceTypes.HintBooster).ShouldBe(10);
    }

    [Fact]
    public void An_endless_land_is_started_and_continued()
    {
        var lands = World.Require<LocationsManager>();
        lands.SetEnable(false, devLockState: false);
        Click("Features/Endless", "Continue Last");
        Message.ShouldBe("LocationsManager is switched off.");
        lands.SetEnable(true, devLockState: false);

        Choose("Features/Endless", "Difficulty", "Hard");
        AwaitLevel(() => Click("Features/Endless", "Start New"));
        (Session.LevelType, Session.Difficulty, Session.Biome.Value).ShouldBe((LevelTypes.Endless, DifficultyTypes.Hard, BiomeTypes.Standard));
        Click("Game", "Place Tile on Best Place");
        // This settles the tile just placed, so that the save holds a finished move.
        Manager.ApplyGameHexManipulation();
        Click("Game", "Save Current Session");
        string land = Session.Guid;

        // Another level is played in between, so that "Continue Last" has to go back to the saved
        // land and not just to the latest session.
        AwaitLevel(() => Click("Game/TestLevel", "Start test Level"));
        AwaitLevel(() => Click("Features/Endless", "Continue Last"));
        Session.Guid.ShouldBe(land);
    }

    [Fact]
    public void The_switches_reach_what_they_switch_and_a_level_still_starts_on_the_green_screen()
    {
        // The switch flips whatever was set before, so the starting value is kept for the
        // comparison.
        bool wasTracking = Manager.CameraFocusEnabled;
        Click("Camera", "Camera Tracking");
        Click("Graphics", "Shadows On");
        Click("Creatives", "Disable ADs");
        Click("Creatives", "GreenScreen");
        Choose("Localization", "Language", "German");

        (Manager.CameraFocusEnabled, DrawList.Current.HasShadows).ShouldBe((!wasTracking, false));
        Game.Runtime.Preferences.GetInt("AdsMode").ShouldBe(3);
        World.Require<CameraController>().GetCamera()!.Background.ShouldBe(new Color(0, 1, 0));
        Message.ShouldBe("There are no texts in German.");
        // Restarting with the green screen still on shows that a level can be built without its
        // usual background.
        AwaitLevel(() => Click("Game", "Restart Level"));
    }

    [Fact]
    public void Outlines_come_and_go_around_all_tiles_and_around_new_ones()
    {
        Click("Game", "Place Tile on Best Place");
        // One tile is placed before the switch and one after it, so outlines must come to tiles
        // already there as well as to new ones.
        Click("Graphics", "Outline");
        Click("Game", "Place Tile on Best Place");
        CountOutlines().ShouldBe(2);
        Click("Graphics", "Outline");
        CountOutlines().ShouldBe(0);

        // Rims are counted by mesh name in the whole world, so one left behind anywhere would
        // show.
        int CountOutlines() => World.FindAll<MeshRenderer>().Count(static part => part.Mesh?.Name == "Hex rim");
    }

    [Fact]
    public void The_reports_reach_the_log_and_the_popups_open()
    {
        Click("Game", "Place Tile on Best Place");
        Click("Debug", "Log Tile structure");
        Click("Audio", "Log mixer volume");
        Click("UI/Screens", "Show What's New");
        // The popup gets half a second to appear before it is looked for.
        Game.Play(0.5f);
        World.Find<WhatsNewPopup>().ShouldNotBeNull();
        Click("UI/Screens", "Show New Biome Popup");
        Game.Play(0.5f);

        // The report on tiles is written in Russian, and the space at its end is part of what is
        // compared.
        Game.Lines.ShouldContain(line => line.Text.StartsWith("Размер сектора: ") && line.Text.EndsWith("количество: 1 "));
        Game.Lines.ShouldContain(line => line.Text == "Sound volume is: 0");
        World.Find<BiomeUnlockPopup>().ShouldNotBeNull();
    }

    [Fact]
    public void Without_a_level_the_cheats_say_so()
    {
        Manager.ExitToMainMenu("");
        // Leaving takes some frames, and the cheats must not be tried while the old session is
        // still there.
        Game.StepUntilInRealTime(() => Manager.Session.Value == null);
        (string, string)[] cheats =
        [
            ("Game", "Win Level"), ("Game", "Lose Level"), ("Game", "Restart Level"), ("Game", "Place Tile on Best Place"),
            ("Game/Score", "+5 Score"), ("Game/Tiles", "+1 Tiles"), ("Game/Keys", "-1 Keys"),
        ];
        foreach ((string tabName, string label) in cheats)
        {
            // Without clearing, the answer to the cheat before could pass for this one's.
            Menu.ShowMessage("");
            Click(tabName, label);
            // The label is passed along so that a failure names the cheat.
            Message.ShouldBe("No level is running.", label);
        }
    }

    [Fact]
    public void Reset_progress_leaves_no_level_and_no_progress_behind()
    {
        // A completed level and a settled tile make sure that there is something to wipe.
        Click("MainMenu", "Complete Current Level");
        Click("Game", "Place Tile on Best Place");
        Manager.ApplyGameHexManipulation();
        Click("", "Reset Progress");
        // The reset only asks to quit. The test then quits itself and looks afterwards, since
        // anything saved on the way out would bring the old progress back.
        Game.Runtime.Events.QuitRequested.ShouldBeTrue();
        Game.Runtime.Events.Quit();

        Game.Runtime.Preferences.Has(GameKeys.Progress).ShouldBeFalse();
        World.Require<SaveManager>().LoadLastGame(out _).ShouldBeNull();
    }

    private static int Amount(GameResourceTypes type) => GameModel.GetGameResourceParam(type, 0).Value;
}
