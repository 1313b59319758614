/*
 * Measures saving and resuming on a board of 1,000 tiles that Lay places directly, without playing
 * turns. Lay loads the game scene with preferences in a temporary folder, fills the board, saves
 * it and reads the record back. That record serves both the bare JSON baseline and GoOn, while the
 * two saving benchmarks write the current game.
 */
using System.IO.Compression;
using System.Text;
using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Engines;
using Newtonsoft.Json;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Storage;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Scenes;

namespace Oskavel.Bench;

/// <summary>
/// Saves a level with a board of 1,000 tiles and goes on with it. Beside the saving, the same record as bare JSON with gzip: at
/// most twice its time. A save in the background costs the game a small part of a frame. Going on takes less than two seconds.
/// </summary>
[MemoryDiagnoser]
[SimpleJob(RunStrategy.Monitoring, launchCount: 1, warmupCount: 5, iterationCount: 20)]
public class SavingLevels
{
    private const int Tiles = 1000;

    private readonly string _folder = Directory.CreateTempSubdirectory("oskavel-bench-").FullName;
    private Runtime _runtime = null!;
    private Preferences _preferences = null!;
    private SaveManager _saves = null!;
    private GameManager _manager = null!;
    private SessionData _record = null!;

    [GlobalSetup]
    public void Lay()
    {
        // Kept in a field as well, because End disposes the preferences itself, after the runtime
        // that uses them and before the folder is deleted.
        _runtime = new Runtime { Preferences = _preferences = Preferences.Open(Path.Combine(_folder, "preferences.db")) };
        World world = _runtime.World;
        world.Define(GameScene.Name, GameScene.Contents);
        world.Load(GameScene.Name);
        _saves = world.Require<SaveManager>();
        _manager = world.Require<GameManager>();
        // The scene must have finished loading before the board is touched; this steps frames
        // until it has.
        PlayUntilLoaded();

        GridBehaviour board = world.Require<GridBehaviour>();
        // A hexagon of radius 20 has 1,261 cells with its centre, enough for Take to find 1,000.
        foreach (HexCoord place in HexCoord.AreaRing(HexCoord.Zero, 20).Prepend(HexCoord.Zero).Take(Tiles))
            board.PlaceHex(place, Tile(place), sextantRotation: place.Q, HexStates.Active);
        board.UpdateAllBoundCells();
        _saves.SaveCurrentLocation(force: true);
        // Must follow the forced save, which writes the record that is read here.
        _record = _saves.LoadLastGame(out _)!;
    }

    [GlobalCleanup]
    public void End()
    {
        _runtime.Dispose();
        _preferences.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    [Benchmark(Baseline = true)]
    public long BareJsonWithGzip()
    {
        using var packed = new MemoryStream();
        // The inner block ends before the length is read, since GZipStream writes its last bytes
        // only when disposed. Without leaveOpen that would close the stream, and Length would
        // throw.
        using (var gzip = new GZipStream(packed, CompressionLevel.Optimal, leaveOpen: true))
            gzip.Write(Encoding.UTF8.GetBytes(JsonConvert.SerializeObject(_record)));
        return packed.Length;
    }

    [Benchmark]
    public void Save() => _saves.SaveCurrentLocation(force: true);

    /// <summary>
    /// A forced save before each iteration, not measured. With an iteration setup, BenchmarkDotNet
    /// calls the benchmark once per iteration by default, so each background save follows a forced
    /// one.
    /// </summary>
    [IterationSetup(Target = nameof(SaveInBackground))]
    public void FinishWriting() => _saves.SaveCurrentLocation(force: true);

    [Benchmark]
    public void SaveInBackground() => _saves.SaveInBackground();

    [Benchmark]
    public void GoOn()
    {
        Task start = _manager.StartSavedLevel(_record, isSpectating: false, CancellationToken.None);
        _runtime.StepUntil(() => start.IsCompleted);
        // A task is also completed when it has failed or was cancelled, so the state is checked
        // lest a failed start pass for a fast one.
        if (_manager.GameState.Value != GameStates.Game)
            throw new InvalidOperationException("The level has not begun.");
    }

    private static HexCoverData Tile(HexCoord place)
    {
        // Makes one place in seven water: Q 1 and R 3 give 7, so water, while Q 1 and R 0 give 1,
        // so field. Between neighbours the sum changes by 1 or 2, so no two water tiles touch.
        CoverTypes first = (place.Q + 2 * place.R) % 7 == 0 ? CoverTypes.Water : CoverTypes.Field;
        // The forest has the first piece's pattern turned by three of the six sextants, which puts
        // it on the opposite side.
        return new HexCoverData(BiomeTypes.Standard, CoverRarityTypes.Common, CoverShapeTypes.Solid,
            [Piece(first, HexExt.GetBytePattern(3)), Piece(CoverTypes.Forest, HexExt.RotatePattern(HexExt.GetBytePattern(3), 3))]);
    }

    private static CoverElement Piece(CoverTypes cover, byte pattern) => new()
    {
        BiomeType = BiomeTypes.Standard,
        CoverType = cover,
        CoverName = $"{cover}_111000",
        Pattern = pattern,
    };

    private void PlayUntilLoaded() => _runtime.StepUntil(() => _manager.IsGameLoaded.Value);
}
