using Newtonsoft.Json.Linq;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Storage;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Art;
using Oskavel.Game.Core;
using Oskavel.Game.Flow;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Flow.Sounds;
using Oskavel.Game.Levels;
using Oskavel.Game.PublisherSdk;
using Oskavel.Game.Scenes;

namespace Oskavel.Game;

/// <summary>Where the game begins.</summary>
public static class OskavelGame
{
    /// <summary>Many times what a start takes. It ends a rehearsal whose level fails to load.</summary>
    private const int MostRehearsedFrames = 1000;

    /// <summary>
    /// Throws a <see cref="ContentException"/> where content is missing or can't be read. A game that began without it would drop from the
    /// player's saves what it lists. May be called on any thread.
    /// </summary>
    public static void CheckContent(ContentFiles content)
    {
        content.Check();
        // Without these no saved level can be read, its goals lose their progress, or most features are off.
        foreach ((string file, string list) in new[]
        {
            ("config/CoversConfig.json", "BiomeConfigs"),
            ("config/GoalsManagerConfig.json", "GoalTypeInfos"),
            ("remote-config.json", "game_settings"),
        })
        {
            var record = Json.Read<JToken>(content.ReadText(file) ?? "null") as JObject;
            if (record?.GetValue(list, StringComparison.OrdinalIgnoreCase) is not { HasValues: true })
                throw new ContentException($"The game can't begin without \"{list}\" in content/{file}.");
        }
    }

    public static void Start(Runtime runtime)
    {
        SoundConfig.Prepare();
        GameDebug.Init();
        GameModel.Init();
        StoredProgress.Repair();
        QuendleApp.init();
        Sprites.SetSource(CoverIcons.Find);
        Theme.Current.ButtonMade = static button =>
            button.Object.Add<PlaySoundOnClick>(sound => sound.SoundPlacement = SoundPlacements.UI_BUTTON_CLICK);
        if (GameModel.DevModeEnabled)
            runtime.World.Kept.Add("DebugLines").Add<DebugLinesView>();

        runtime.World.Define(InitialScene.Name, InitialScene.Contents);
        runtime.World.Define(GameScene.Name, GameScene.Contents);
        runtime.World.Load(InitialScene.Name);
        GameModel.IncrLaunchesCount();
        Migration.UpdateVersion();
    }

    /// <summary>
    /// Says why nothing begins while the player's stored values can't be read yet. The real game reads them as it starts, so this is
    /// one of its own.
    /// </summary>
    public static void WaitToBegin(Runtime runtime) => Wait(runtime, "store_in_use");

    /// <summary>Says why the window is still open while the player's last changes can't be stored yet.</summary>
    public static void WaitToEnd(Runtime runtime) => Wait(runtime, "store_in_use_at_end");

    /// <summary>
    /// Starts a game of its own on the calling thread, without a window and without the player's data, and discards it at the first
    /// level. Most of a start's time goes into compiling code and preparing the JSON reader, which the real game then finds done.
    /// </summary>
    public static void Rehearse(CancellationToken token)
    {
        using var runtime = new Runtime();
        Start(runtime);
        while (!token.IsCancellationRequested
            && runtime.Clock.Frame < MostRehearsedFrames
            && runtime.World.Find<GameManager>()?.IsGameLoaded.Value != true)
            runtime.Step(0.25f);
    }

    private static void Wait(Runtime runtime, string textCode)
    {
        runtime.World.Define(InitialScene.Name, InitialScene.WaitingFor(textCode));
        runtime.World.Load(InitialScene.Name);
    }
}
