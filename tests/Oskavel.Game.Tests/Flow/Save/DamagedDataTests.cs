/*
 * Prepares a full disk, a ruined database, unreadable records or nulls in remote settings, starts
 * the game on them and checks both the screen and the error log. Most checks on the log expect a
 * single message, so repeated reports fail as well. Restart carries a data folder from one game to
 * the next, which lets a test follow a problem over several runs. Directories placed where SQLite
 * needs files stand for a disk without room.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Storage;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Endless;
using Oskavel.Game.Levels.LevelMap;
using Oskavel.Game.Tests.Levels.LevelMap;
using Oskavel.Game.Tests.Scenes;
using Oskavel.Game.Tests.Tutorial;
using Oskavel.Game.Ui.Screens;
using Oskavel.Game.Ui.Screens.StartLevel;

namespace Oskavel.Game.Tests.Flow.Save;

/// <summary>What the player sees and what is logged when the disk is full, or stored values or settings are damaged.</summary>
public sealed class DamagedDataTests : IDisposable
{
    private const float Moment = 0.8f;

    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("oskavel-");
    private TestGame _game = new();

    private World World => _game.Runtime.World;
    private GameManager Manager => World.Require<GameManager>();
    private string StorePath => Path.Combine(_folder.FullName, GameStart.StoreFile);
    /// <summary>
    /// Searches the text of the labels in the world, so it tells what the player can read and not
    /// merely what the store reports.
    /// </summary>
    private bool IsWarned => World.FindAll<Label>().Any(label => label.Text.Contains("can't be saved"));

    public void Dispose()
    {
        _game.Dispose();
        _folder.Delete(recursive: true);
    }

    [Fact]
    public void A_disk_that_is_full_at_the_start_is_told_on_the_map_and_keeps_what_is_played_once_it_has_room()
    {
        // The earlier store must be closed before the directory is made, as the database is still
        // needed with its progress of 2.
        using (Preferences earlier = Preferences.Open(StorePath))
            earlier.SetInt(GameKeys.Progress, 2);
        Directory.CreateDirectory($"{StorePath}-wal"); // SQLite can't make its log, as on a full disk.
        Restart();
        Manager.GameState.Value.ShouldBe(GameStates.MainMenu);
        _game.Play(Moment);
        IsWarned.ShouldBeTrue();
        _game.TakeErrors().ShouldHaveSingleItem().ShouldContain("can't be stored");

        Directory.Delete($"{StorePath}-wal");
        // Eleven steps of one second give the game time to find that the store can be written
        // again, before the level is started.
        _game.Step(11, seconds: 1);
        Manager.StartLevel(LevelTypes.Main, 2, "");
        _game.StepUntilInRealTime(() => Manager.GameState.Value == GameStates.Game);
        _game.Step(2);
        IsWarned.ShouldBeFalse();
        string played = Manager.Session.Value!.Guid;

        Restart();
        // The same Guid after a restart proves that the session reached the disk, and that the
        // game didn't just begin a new one.
        Manager.Session.Value.ShouldNotBeNull().Guid.ShouldBe(played);
    }

    [Fact]
    public void A_new_player_on_a_full_disk_is_warned_where_no_lesson_hides_it()
    {
        // A directory in place of the database itself keeps the store from being opened at all,
        // whereas the test above blocks only its log.
        Directory.CreateDirectory(StorePath);
        _game.StartFirstLevel(new StartConditions { DataFolder = _folder.FullName, AsShipped = true });
        _game.ExpectErrors("can't be stored");
        var newcomer = new Newcomer(_game);
        newcomer.ActUntil(() => IsWarned);
        // The warning has to come when no lesson step is active, and it must still be there after
        // some further play.
        newcomer.Step.ShouldBeNull();
        _game.Play(7);
        IsWarned.ShouldBeTrue();
        // This delete is not recursive, so it also fails if anything was written into the
        // directory.
        Directory.Delete(StorePath);
    }

    [Theory]
    [InlineData(true, "The game goes on from its copy", 2)]
    [InlineData(false, "The game starts from the beginning", 0)]
    public void A_damaged_store_is_explained_until_the_player_has_closed_the_notice(bool hasCopy, string explanation, int progress)
    {
        using (Preferences earlier = Preferences.Open(StorePath))
            earlier.SetInt(GameKeys.Progress, 2);
        // Overwrites the whole database with text that isn't SQLite's format. The copy beside it
        // stays, unless the row asks for its removal.
        File.WriteAllText(StorePath, new string('x', 5000));
        if (!hasCopy)
            File.Delete($"{StorePath}.copy");

        Restart();
        _game.TakeErrors().ShouldHaveSingleItem().ShouldContain("was damaged");
        GameModel.Progress.ShouldBe(progress);
        _game.Play(Moment);
        World.Find<ConfirmPopup>().ShouldNotBeNull();

        // The notice was not closed in the first run, so it must show again, although the damage
        // was already dealt with there. Only "Yes" ends it, which the third start checks.
        Restart();
        _game.Play(Moment);
        World.FindAll<Label>().ShouldContain(label => label.Text.Contains(explanation));
        World.FindAll<Label>().ShouldContain(label => label.Text.Contains("preferences.db.damaged"));
        _game.Tap("Yes");
        _game.Play(Moment);

        Restart();
        _game.Play(Moment);
        World.Find<ConfirmPopup>().ShouldBeNull();
    }

    [Theory]
    [InlineData("{ broken")]
    [InlineData("""{ "GenData": { "Rule": { "Sectors": [null] } } }""")] // It can be read, but not brought up to date.
    [InlineData("""{ "Id": 2147483647 }""")] // All levels before it would be made.
    public void A_level_whose_record_was_set_aside_is_offered_as_a_new_one(string record)
    {
        // The level's own save is intact and points to the session by its GUID. Only the session
        // record behind that GUID is bad.
        var saved = new SessionInfo { GUID = "broken", LevelType = LevelTypes.Main, LevelId = 1, Score = 15, TilesLeft = 9 };
        Restart(store =>
        {
            store.SetInt(GameKeys.Progress, 1);
            store.SetInt(Level.GetLevelStateKey(LevelTypes.Main, 1), (int)LevelStates.Unlocked);
            store.SetText(Level.GetLevelSaveKey(LevelTypes.Main, 1), Json.Write(saved));
            store.SetText(Session.GetSessionSaveKey(saved.GUID), record);
            // Names the broken session as the current one too, so the start tries to load it, and
            // still only one error may be logged.
            store.SetText("Save", saved.GUID);
        });
        _game.TakeErrors().ShouldHaveSingleItem().ShouldContain("can't be read");

        // The score of 15 in the level's save must not survive as progress, since there is no
        // session left to continue.
        Level level = World.Require<LevelsManager>().GetOrCreateLevel(LevelTypes.Main, 1)!;
        (level.CanContinue, level.CompletionPercent.Value).ShouldBe((false, 0));
        _game.Play(2);
        _game.TapLevel(1);
        _game.StepUntil(() => World.Find<StartLevelPopupBase>() != null);
        World.FindAll<Label>().ShouldNotContain(label => label.Text == "Continue");
    }

    [Fact]
    public void An_endless_land_whose_record_was_set_aside_leaves_the_list()
    {
        _game.StartGame(new StartConditions { Stored = store => store.SetText(Session.GetSessionSaveKey("broken"), "{ broken") });
        LocationsManager lands = World.Require<LocationsManager>();
        // Puts the land on the list under the GUID whose record is broken. Loading it then has to
        // return null and also take it off the list.
        lands.OnSessionSaved(new SessionInfo { GUID = "broken", LevelType = LevelTypes.Endless });

        World.Require<SaveManager>().LoadSessionByGuid("broken").ShouldBeNull();
        lands.Saves.ShouldBeEmpty();
        _game.TakeErrors().ShouldHaveSingleItem();
    }

    [Theory]
    [InlineData(2_000_000_000)]
    [InlineData(-5)]
    public void An_impossible_progress_is_counted_anew_from_the_levels_that_are_complete(int stored)
    {
        _game.Launch(new StartConditions
        {
            Stored = store =>
            {
                store.SetInt(GameKeys.Progress, stored);
                for (int id = 0; id < 3; id++)
                    store.SetInt(Level.GetLevelStateKey(LevelTypes.Main, id), (int)LevelStates.Complete);
            },
        });

        // Levels 0, 1 and 2 are stored as complete, so the recount gives 3 and level 3 is the next
        // one unlocked.
        GameModel.Progress.ShouldBe(3, "the map would lay out levels without end");
        _game.TakeErrors().ShouldHaveSingleItem().ShouldContain($"{stored}");
        _game.StepUntilInRealTime(() => World.Find<GameManager>() is { IsGameLoaded.Value: true });
        World.Require<LevelsManager>().GetLevelState(LevelTypes.Main, 3).ShouldBe(LevelStates.Unlocked);
    }

    /// <summary>
    /// A list that holds nothing but null is reported as unreadable. Nulls beside usable entries or
    /// inside them are tolerated without a message.
    /// </summary>
    [Theory]
    [InlineData("game_score_manager_score_level_data", "[null]", true)]
    [InlineData("game_score_manager_score_level_data", """[{ "LevelType": "Main", "RewardsConfiguration": [null] }]""", false)]
    [InlineData("game_score_manager_score_level_data", """[{ "LevelType": "Main", "RewardsConfiguration": null }]""", false)]
    [InlineData("game_chunk_queue", "[null]", true)]
    [InlineData("game_chunk_queue", """[{ "VisualName": "@landscape", "LevelNodes": null }, null]""", false)]
    [InlineData("game_progress_unlocks", "[null]", true)]
    [InlineData("game_progress_unlocks", """[{ "Progress": 1, "Keys": null }]""", false)]
    [InlineData("game_level_manager_biome_configurations", "[null]", true)]
    [InlineData("game_level_manager_biome_configurations", "@biomes", false)]
    [InlineData("game_level_manager_configuration_data", "@levels", false)]
    public void Nulls_in_remote_lists_cost_neither_the_map_nor_the_level(string key, string text, bool isUnreadable)
    {
        LevelsManagerConfig authored = ConfigAssets.Get<LevelsManagerConfig>();
        string levels = Json.Write(authored.Configuration)
            .Replace("\"coverTypesOverride\":[]", "\"coverTypesOverride\":null")
            .Replace("\"LevelRulesData\":[]", "\"LevelRulesData\":null");
        string biomes = Json.Write(authored.BiomeConfigurations).Replace("[{", "[null,{");
        text = text.Replace("@landscape", authored.ChunkQueue[0].VisualName).Replace("@levels", levels).Replace("@biomes", biomes);
        // Guards the replacements: if the authored data no longer held the patterns searched for,
        // the row would test nothing.
        text.ShouldContain("null");

        _game.StartFirstLevel(new StartConditions
        {
            Settings = $"\"{key}\": {Json.Write(text)}",
            Stored = store => store.SetInt(GameKeys.Progress, 1),
        });
        World.Require<Map>().GetLevelItem(LevelTypes.Main, 1).ShouldNotBeNull();
        Manager.StartLevel(LevelTypes.Main, 1, "");
        _game.StepUntilInRealTime(() => Manager.GameState.Value == GameStates.Game);

        // Distinct allows the same message to be logged more than once, but no other message
        // beside it.
        _game.TakeErrors().Distinct().ShouldBe(isUnreadable ? [$"{key} can't be read: It lists nothing but null."] : []);
    }

    /// <summary>Quits the running game and starts another on the same data folder.</summary>
    private void Restart(Action<Preferences>? stored = null)
    {
        // The quit event comes before Dispose, so the old game ends as when a player closes it.
        // The folder is kept, unlike in Dispose, and the new game opens the same store.
        _game.Runtime.Events.Quit();
        _game.Dispose();
        _game = new TestGame();
        _game.StartFirstLevel(new StartConditions { DataFolder = _folder.FullName, Stored = stored });
    }
}
