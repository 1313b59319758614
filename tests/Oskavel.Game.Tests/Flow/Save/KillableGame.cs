using Microsoft.Data.Sqlite;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Storage;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Generation;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Levels;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Tests.Scenes;

namespace Oskavel.Game.Tests.Flow.Save;

/// <summary>
/// One run of the program on a player's own data. It can be killed at any moment: what lies in the file system then is all
/// that the next run gets.
/// </summary>
public sealed class KillableGame : IDisposable
{
    private readonly DirectoryInfo _folder;
    private bool _isSecondCopy;

    public KillableGame(Action<Preferences>? prepare = null, bool asShipped = false, string settings = "")
        : this(Directory.CreateTempSubdirectory("oskavel-"), prepare, asShipped, settings)
    {
    }

    private KillableGame(DirectoryInfo folder, Action<Preferences>? prepare, bool asShipped = false, string settings = "")
    {
        _folder = folder;
        Game.StartFirstLevel(new StartConditions { DataFolder = folder.FullName, Stored = prepare, AsShipped = asShipped, Settings = settings });
        Store = Game.Runtime.Preferences;
    }

    public TestGame Game { get; } = new();
    public Preferences Store { get; }
    public World World => Game.Runtime.World;
    public GameManager Manager => World.Require<GameManager>();
    public SaveManager Saves => World.Require<SaveManager>();
    public GridBehaviour Board => World.Require<GridBehaviour>();
    public TilesHand Hand => World.Require<TilesHand>();
    public Session Session => Manager.Session.Value!;

    /// <summary>A run in which the player has just entered an endless land.</summary>
    public static KillableGame InEndlessLand()
    {
        var run = new KillableGame(store => store.SetInt(GameKeys.Progress, 1));
        GenerationRule rule = run.World.Require<LevelsManager>().GetOrCreateLevel(LevelTypes.Main, 1)!.Data.GenRule;
        run.Manager.StartNewEndless(DifficultyTypes.Normal, rule, BiomeTypes.Standard);
        run.Game.StepUntilInRealTime(() => run.Manager.GameState.Value == GameStates.Game, seconds: 0.25f);
        return run;
    }

    public static KillableGame After(DirectoryInfo left, bool asShipped = false, Action<Preferences>? prepare = null) => new(left, prepare, asShipped);

    /// <summary>Copies the store of a running game, as it lies in the file system now, into a new folder. The caller deletes that.</summary>
    public static DirectoryInfo CopyStore(DirectoryInfo folder)
    {
        DirectoryInfo copy = Directory.CreateTempSubdirectory("oskavel-");
        File.Copy(FileIn(folder), FileIn(copy));
        File.Copy($"{FileIn(folder)}-wal", $"{FileIn(copy)}-wal");
        if (File.Exists($"{FileIn(folder)}.copy"))
            File.Copy($"{FileIn(folder)}.copy", $"{FileIn(copy)}.copy");
        return copy;
    }

    /// <summary>Describes all state that must survive a restart.</summary>
    public string Describe() => Describe(
        Session.Guid, Session.Turn.Value, Session.GetResourceCount(SessionResourceTypes.Stars),
        Session.GetResourceCount(SessionResourceTypes.Tiles), Hand.GetTilesData(), Board.ExportGridData());

    /// <summary>The same of what the next run would begin with.</summary>
    public string Describe(DirectoryInfo left) => Read(left, (_, saved) =>
        Describe(saved.Guid, saved.Turn, saved.Score, saved.Tiles, saved.GenData!.Covers, saved.Grid));

    /// <summary>Looks into what was left behind, without another run.</summary>
    public T Read<T>(DirectoryInfo left, Func<Preferences, SessionData, T> read)
    {
        using Preferences store = Game.Runtime.Preferences = Preferences.Open(FileIn(left));
        T found = read(store, Saves.LoadLastGame(out _)!);
        Game.Runtime.Preferences = Store;
        return found;
    }

    /// <summary>Everything in the player's store.</summary>
    public IReadOnlyList<(string Name, string Value)> ReadValues()
    {
        using var connection = new SqliteConnection($"Data Source={FileIn(_folder)};Pooling=False");
        connection.Open();
        using SqliteCommand command = connection.CreateCommand();
        command.CommandText = "SELECT name, value FROM preferences";
        using SqliteDataReader rows = command.ExecuteReader();
        List<(string Name, string Value)> values = [];
        while (rows.Read())
            values.Add((rows.GetString(0), $"{rows[1]}"));
        return values;
    }

    /// <summary>Puts the current tile where it earns most.</summary>
    public void Put() => new Player(Game).PutBest();

    public void Place()
    {
        Put();
        Manager.ApplyGameHexManipulation();
    }

    /// <summary>Does something inside a frame, where the game does everything.</summary>
    public void Play(Action action)
    {
        Game.Runtime.Timers.After(0, action);
        Game.Step(2);
    }

    /// <summary>What a process leaves behind that is killed now.</summary>
    public DirectoryInfo LeaveBehind()
    {
        DirectoryInfo left = CopyStore(_folder);
        foreach (FileInfo settings in _folder.GetFiles(GameStart.SettingsFile))
            settings.CopyTo(Path.Combine(left.FullName, settings.Name));
        return left;
    }

    /// <summary>A value in the copy that the store keeps of itself; null when it isn't there yet.</summary>
    public object? ReadCopy(string name)
    {
        string copy = $"{FileIn(_folder)}.copy";
        if (!File.Exists(copy))
            return null;

        using var connection = new SqliteConnection($"Data Source={copy};Mode=ReadOnly;Pooling=False");
        connection.Open();
        using var command = new SqliteCommand("SELECT value FROM preferences WHERE name = $name", connection);
        command.Parameters.AddWithValue("$name", name);
        return command.ExecuteScalar();
    }

    /// <summary>Starts the program once more while this one runs.</summary>
    public KillableGame StartSecondCopy() => new(_folder, prepare: null) { _isSecondCopy = true };

    public void Dispose()
    {
        Game.Dispose();
        if (!_isSecondCopy)
            _folder.Delete(recursive: true);
    }

    private static string Describe(params object?[] parts) => Json.Write(parts);

    private static string FileIn(DirectoryInfo folder) => Path.Combine(folder.FullName, GameStart.StoreFile);
}
