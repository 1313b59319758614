/*
 * Plays a level, leaves it in different ways, opens it again through its start window and compares
 * the land with a description taken before leaving. Start sets up the game and the level under
 * test, Build changes and saves the land, and LeaveAndReturn does the round trip. Steps are plain
 * strings that Do carries out, either as a tap on a button or as a restart of the whole game. A
 * restart replaces _run, so code here must read the field afresh and not hold on to its objects.
 */
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using Oskavel.Game.Monetization;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Tests.Flow.Save;
using Oskavel.Game.Tests.Scenes;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Screens.StartLevel;

namespace Oskavel.Game.Tests.Levels;

/// <summary>Whatever the player has built in a level lies stored, and the level's window on the map leads back to it.</summary>
public sealed class StoredLandTests : IDisposable
{
    /// <summary>
    /// Kill and Quit are handled by Do itself; the other two are button texts that it taps.
    /// </summary>
    private const string Kill = "Kill", Quit = "Quit", ToTheMap = "To the map", KeepBuilding = "Keep building";

    private KillableGame _run = null!;
    private LevelTypes _type;
    private int _id;

    public void Dispose() => _run.Dispose();

    [Theory]
    [InlineData(LevelTypes.Main, 0, UISetTypes.Contemporary)]
    [InlineData(LevelTypes.Main, 2, UISetTypes.Classic)]
    [InlineData(LevelTypes.Main, 10, UISetTypes.Contemporary)]
    [InlineData(LevelTypes.Extra, 2, UISetTypes.Contemporary)]
    [InlineData(LevelTypes.Extra, 9, UISetTypes.Classic)]
    [InlineData(LevelTypes.Bonus, 2, UISetTypes.Classic)]
    [InlineData(LevelTypes.Bonus, 9, UISetTypes.Contemporary)]
    [InlineData(LevelTypes.Predefined, 2, UISetTypes.Contemporary)]
    [InlineData(LevelTypes.Predefined, 9, UISetTypes.Classic)]
    public void A_level_that_was_left_is_opened_from_the_map_as_it_was(LevelTypes type, int progress, UISetTypes skin)
    {
        Start(type, progress, $""" "game_ui_set_type": {(int)skin}, "game_feature_ui_unlocks_enabled": 0, {StartConditions.BuildingOnFrom(0)} """);
        // An unfinished level comes back by itself after a kill, so that way still needs the pause
        // menu to reach the map.
        foreach (string[] way in new[] { ["pause", "Menu"], new[] { Kill, "pause", "Menu" } })
            BuildLeaveAndReturn("Continue", way);

        _run.Play(() => _run.Session.SetComplete(isWin: true));
        _run.Game.Play(6);
        // No building in between, so this checks the land exactly as the win left it. From now on
        // the window offers "Keep building" instead of "Continue".
        LeaveAndReturn(KeepBuilding, "Take it", ToTheMap);
        // With the level won, a kill or quit alone is enough: the next start lands on the map.
        foreach (string[] way in new[] { ["End level", ToTheMap], ["pause", "Menu"], [Kill], new[] { "End level", KeepBuilding, Quit } })
            BuildLeaveAndReturn(KeepBuilding, way);

        if (type == LevelTypes.Bonus)
            return; // It is played only once.

        // Each round restarts the won level first, so the land compared is a new one and must be
        // kept just like the first.
        foreach (string[] way in new[] { ["End level", ToTheMap], ["pause", "Menu"], new[] { Kill } })
        {
            Do("pause");
            Do("Restart");
            Do("Yes");
            BuildLeaveAndReturn(KeepBuilding, way);
        }
    }

    [Theory]
    [InlineData(LevelTypes.Main)]
    [InlineData(LevelTypes.Extra)]
    [InlineData(LevelTypes.Predefined)]
    public void Of_a_lost_level_nothing_is_kept_that_could_not_be_opened(LevelTypes type)
    {
        Start(type, progress: 2);
        Build();
        // Taken before the loss, because the session must be looked up by its id once it is gone.
        string lost = _run.Session.Guid;
        _run.Play(() => _run.Manager.TryLoseGame(_run.Session, Session.LoseReason.Default));
        _run.Game.Play(10);
        Do("Decline");
        // Declining the offer after the loss gives the level up. Its save has to be gone, and the
        // window offers "Play", which begins at turn 0.
        _run.Saves.LoadSessionByGuid(lost).ShouldBeNull();
        OpenFromMap("Play");
        _run.Session.Turn.Value.ShouldBe(0);
    }

    /// <summary>
    /// Main levels use progress as their id, so the player's current level is played. Other types
    /// play their level 0, and there progress only says how far the player has come on the main
    /// road.
    /// </summary>
    private void Start(LevelTypes type, int progress, string settings = "")
    {
        (_type, _id) = (type, type == LevelTypes.Main ? progress : 0);
        _run = new KillableGame(
            store =>
            {
                store.SetInt(GameKeys.Progress, progress);
                store.SetInt(GameKeys.Monetization.AdsMode, (int)AdsModes.Off);
            },
            settings: settings);
        new Player(_run.Game).StartLevel(_type, _id);
    }

    private void BuildLeaveAndReturn(string button, params string[] way)
    {
        // Building first makes the land differ from the one in the previous round, so an old save
        // could not pass for the new one.
        Build();
        LeaveAndReturn(button, way);
    }

    private void Build()
    {
        // After a return or restart the board may not be ready yet, and placing a tile needs the
        // game state and bound hexes.
        _run.Game.StepUntil(() => _run.Manager.GameState.Value == GameStates.Game && _run.Board.BoundHexes.Count > 0);
        _run.Play(_run.Place);
        _run.Game.Play(4);
        _run.Saves.SaveProgress(); // As it does every few seconds.
    }

    private void LeaveAndReturn(string button, params string[] way)
    {
        // Described before the first step, since a restart on the way disposes the game it is read
        // from.
        string land = _run.Describe();
        foreach (string step in way)
            Do(step);
        OpenFromMap(button);
        // The steps are given as the message, because several ways run within one test case.
        _run.Describe().ShouldBe(land, string.Join(", ", way));
    }

    private void OpenFromMap(string button)
    {
        // Also proves that the steps before really ended on the map.
        _run.Manager.GameState.Value.ShouldBe(GameStates.MainMenu);
        Level level = _run.World.Require<LevelsManager>().GetOrCreateLevel(_type, _id)!;
        // The window is opened directly with the level's data and not by a tap on the map, so it
        // works the same for each level type.
        _run.World.Require<PopupManager>().Open<StartLevelPopupBase, StartLevelPopupArgs>(StartLevelPopupArgs.Of(level, _run.Saves));
        _run.Game.Play(1);
        Do(button);
        _run.Game.StepUntilInRealTime(() => _run.Manager.GameState.Value == GameStates.Game);
    }

    private void Do(string step)
    {
        if (step is Kill or Quit)
        {
            // Quit lets the game hear that it is closing; Kill gives it no such chance to save.
            if (step == Quit)
                _run.Game.Runtime.Events.Quit();
            // The stored files must be taken over before the old game is disposed, and the new
            // game starts from them.
            DirectoryInfo left = _run.LeaveBehind();
            _run.Dispose();
            _run = KillableGame.After(left);
        }
        else
        {
            _run.Game.Tap(step);
        }

        _run.Game.Play(6);
    }
}
