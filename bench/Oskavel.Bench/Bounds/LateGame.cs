using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Storage;
using Oskavel.Game;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Tools.Autoplay;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Goals;
using Oskavel.Game.Scenes;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Bench.Bounds;

/// <summary>The game as it ships, without a window, for a player who knows every lesson and has won 49 levels, or other ones.</summary>
internal sealed class LateGame : IDisposable
{
    public const int Level = 50;

    private const float LongFrame = 0.25f;

    private readonly DirectoryInfo? _temporary;
    private readonly Preferences _preferences;

    /// <param name="folder">The player's data folder, which stays. By default it is a temporary one.</param>
    /// <param name="level">The player's next level, counted from 1.</param>
    public LateGame(string? folder = null, int level = Level)
    {
        _temporary = folder == null ? Directory.CreateTempSubdirectory("oskavel-") : null;
        Runtime.PlayerData = new PlayerData(folder ?? _temporary!.FullName);
        Runtime.Preferences = _preferences = Preferences.Open(Runtime.PlayerData.PathOf("preferences.db"));
        Runtime.LogSink.Written += PrintError;
        _preferences.SetInt(GameKeys.Progress, level - 1);
        _preferences.SetInt(GameKeys.Monetization.SoftBagCharge, 2);
        foreach (Type lesson in typeof(TutorialStep).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(TutorialStep))))
            _preferences.SetInt($"TutorialCompleted_{lesson.Name}", 1);

        OskavelGame.Start(Runtime);
        Runtime.StepUntil(() => World.Find<GameManager>()?.IsGameLoaded.Value == true, LongFrame);
        Runtime.Random.Seed(1); // Only now, because loading takes any number of frames.
        Manager = World.Require<GameManager>();
        World.Require<LevelsManager>().UnlockLevelsUpTo(level - 1);
        Settle();
    }

    public Runtime Runtime { get; } = new();

    public World World => Runtime.World;

    public GameManager Manager { get; }

    /// <summary>Starts a main level, counted from 1, and lets the bot play so many turns of it.</summary>
    public void Play(int level, int turns)
    {
        StartLevel(level);
        PlayOn(turns);
    }

    public void StartLevel(int level)
    {
        Session? before = Manager.Session.Value;
        Manager.StartLevel(LevelTypes.Main, level - 1, "");
        Runtime.StepUntil(() => Manager.Session.Value != before && Manager.GameState.Value == GameStates.Game, LongFrame);
    }

    /// <summary>Lets the bot play until the level has had so many turns, and waits until all is at rest.</summary>
    /// <param name="isAtRandom">Places tiles at random slots in place of the best ones.</param>
    public void PlayOn(int turns, bool isAtRandom = false)
    {
        AutoPlay bot = AutoPlay.Create(new AutoPlaySettings { Intelligence = isAtRandom ? 0 : 1 }, GameScene.CreateBotMoves());
        Runtime.StepUntil(() => bot.IsStopped || Manager.GetSessionTurnCount() >= turns, LongFrame);
        bot.StartSafeDestroy();
        Settle();
    }

    /// <summary>Starts an empty level that has no end, with the tiles and rules of level 50.</summary>
    /// <returns>The covers of its tiles.</returns>
    public List<CoverTypes> StartOpenLevel(LevelTypes type = LevelTypes.Main)
    {
        LevelData level = World.Require<LevelsManager>().GetOrCreateLevel(LevelTypes.Main, Level - 1)!.Data;
        World.Require<GoalsManager>().SetEnable(false, devLockState: false); // Reaching the goals would end the play.
        var setup = new SessionSetup
        {
            LevelType = type,
            Id = Level - 1,
            Biome = BiomeTypes.Standard,
            GenerationRule = level.GenRule,
            Tiles = 100_000,
            ScoreToWin = int.MaxValue,
        };
        Task start = Manager.StartSession(setup, CancellationToken.None);
        Runtime.StepUntil(() => start.IsCompleted, LongFrame);
        return [.. level.GenRule.GetCoversList()];
    }

    public void Show(MainMenuStates window)
    {
        if (Manager.GameState.Value != GameStates.MainMenu)
            Manager.ExitToMainMenu("");
        Runtime.StepUntil(() => Manager.GameState.Value == GameStates.MainMenu, LongFrame);
        Settle();
        World.Require<MainMenuManager>().SetState(window);
        Settle();
    }

    /// <summary>Closes every popup that opens, until none has been open for so many seconds.</summary>
    public void Settle(float seconds = 10)
    {
        var popups = World.Require<PopupManager>();
        float calm = 0;
        Stepping.RepeatUntil(() => calm >= seconds, () =>
        {
            popups.CloseLast();
            calm = popups.IsBusy ? 0 : calm + LongFrame;
            Runtime.Step(LongFrame);
        });
    }

    public void Dispose()
    {
        Runtime.Dispose();
        _preferences.Dispose();
        _temporary?.Delete(recursive: true);
    }

    private static void PrintError(LogLine line)
    {
        if (line.Level >= LogLevel.Error)
            Console.Error.WriteLine(line.Text);
    }
}
