using Newtonsoft.Json.Linq;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Storage;
using Oskavel.Engine.Ui;
using Oskavel.Game.Art;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Tools.Validation;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Migrations;
using Oskavel.Game.PublisherSdk;
using Oskavel.Game.Scenes;

namespace Oskavel.Game.Tests.Scenes;

/// <summary>The one place where tests start the game. Every other fixture calls it.</summary>
internal static class GameStart
{
    public const string StoreFile = "preferences.db";
    public const string SettingsFile = "remote-config.json";

    /// <summary>Starts the whole game as the program does, and plays no frame.</summary>
    public static World Launch(this TestGame game, StartConditions? conditions = null)
    {
        Apply(game, conditions ?? new StartConditions());
        OskavelGame.Start(game.Runtime);
        return game.Runtime.World;
    }

    /// <summary>Starts the whole game and plays until its scene has started.</summary>
    public static World StartGame(this TestGame game, StartConditions? conditions = null)
    {
        World world = game.Launch(conditions);
        game.StepUntil(() => world.Scene.Name == GameScene.Name);
        game.Step();
        return world;
    }

    /// <summary>Starts the whole game and plays until the loading screen has gone: a new player sees the first level then.</summary>
    public static World StartFirstLevel(this TestGame game, StartConditions? conditions = null)
    {
        World world = game.StartGame(conditions);
        GameManager manager = world.Require<GameManager>();
        game.StepUntilInRealTime(() => manager.IsGameLoaded.Value);
        game.Step(); // What shows then starts in the next frame.
        return world;
    }

    /// <summary>Loads the game's scene without the loading screen, for tests of single managers. They have woken but not started.</summary>
    /// <param name="prepare">Gets each object of the scene before it wakes.</param>
    public static World LoadGameScene(this TestGame game, StartConditions? conditions = null, Action<SceneObject>? prepare = null)
    {
        Apply(game, conditions ?? new StartConditions());
        Sprites.SetSource(CoverIcons.Find);
        QuendleApp.init();
        game.StepUntil(() => Quendle.isInitialized);

        World world = game.Runtime.World;
        world.Define(GameScene.Name, [.. GameScene.Contents.Select(create => (Func<SceneObject>)(() =>
        {
            SceneObject created = create();
            prepare?.Invoke(created);
            return created;
        }))]);
        world.Load(GameScene.Name);
        return world;
    }

    private static void Apply(TestGame game, StartConditions conditions)
    {
        Runtime runtime = game.Runtime;
        if (conditions.DataFolder != null)
        {
            runtime.PlayerData = new PlayerData(conditions.DataFolder);
            runtime.Preferences = game.Own(Preferences.Open(runtime.PlayerData.PathOf(StoreFile)));
        }

        if (conditions.Window is (int width, int height))
            runtime.Screen.Set(width, height);
        GameDebug.LogsEnabled = true; // The start reads this switch from the store, which may be another one by now.
        runtime.World.SceneLoaded += _ => runtime.World.Find<ValidatorLoader>()?.Enabled = conditions.RunsValidator;
        runtime.World.SceneLoaded += _ => runtime.World.Find<MigrationManager>()?.Enabled = conditions.RunsMigrations;
        conditions.Stored?.Invoke(runtime.Preferences);
        WriteSettings(runtime.PlayerData, conditions);
    }

    /// <summary>Settings that the player's file holds already win over the common ones, and lose to the test's own.</summary>
    private static void WriteSettings(PlayerData data, StartConditions conditions)
    {
        string common = conditions.AsShipped ? "" : StartConditions.CommonSettings;
        if (common == "" && conditions.Settings == "")
            return;

        JObject file = Parse(common);
        file.Merge(JObject.Parse(data.ReadText(SettingsFile) ?? "{}"));
        file.Merge(Parse(conditions.Settings));
        File.WriteAllText(data.PathOf(SettingsFile), file.ToString());

        static JObject Parse(string settings) => JObject.Parse($$"""{ "game_settings": { {{settings}} } }""");
    }
}
