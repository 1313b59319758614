/*
 * Starts a game without a window and lays a board of Tiles hexes once per parameter value. After
 * that, every measured frame is a single Step(0), so game time stands still between them. An
 * iteration makes one call, so its setup runs right before each measurement and is not timed. The
 * two setups decide what the frame meets: no save under way, or one that the worker thread has
 * just finished.
 */
using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Engines;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Storage;
using Oskavel.Game;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Generation.Generator;
using R3;

namespace Oskavel.Bench;

/// <summary>
/// The two frames that the timed save costs, without the drawing and beside an idle frame: the one that takes the record, and the
/// one that stores it after a worker thread has written it. Neither may come near the 16 milliseconds that a frame has.
/// </summary>
[MaxColumn]
[MedianColumn]
[SimpleJob(RunStrategy.Monitoring, launchCount: 1, warmupCount: 10, iterationCount: 30, invocationCount: 1)]
public class AutoSaving
{
    private const float Frame = 1f / 60;

    /// <summary>Long enough for the worker thread to write the largest board.</summary>
    private static readonly TimeSpan WritingTime = TimeSpan.FromMilliseconds(200);

    private readonly string _folder = Directory.CreateTempSubdirectory("oskavel-bench-").FullName;
    private Runtime _runtime = null!;
    private Preferences _preferences = null!;
    private SaveManager _saves = null!;
    private int _saved;

    [Params(100, 1000)]
    public int Tiles { get; set; }

    [GlobalSetup]
    public void Lay()
    {
        // The store is opened here and kept in a field, because End closes it itself after the
        // runtime.
        _runtime = new Runtime { Preferences = _preferences = Preferences.Open(Path.Combine(_folder, "preferences.db")) };
        OskavelGame.Start(_runtime);
        World world = _runtime.World;
        _runtime.StepUntil(() => world.Find<GameManager>()?.GameState.Value == GameStates.Game, Frame);

        GridBehaviour board = world.Require<GridBehaviour>();
        TileGenerator generator = world.Require<TileGenerator>();
        // A hex area of radius 20 has 3 * 20 * 21 = 1,260 cells around its centre, so 1,000 can be
        // taken.
        foreach (HexCoord place in HexCoord.AreaRing(HexCoord.Zero, 20).Take(Tiles))
            board.PlaceHex(place, generator.Generate()!, sextantRotation: 0, HexStates.Active);
        board.UpdateAllBoundCells();
        // Lets 120 / 60 = 2 seconds of game time pass, so that what follows the laying is not
        // measured.
        for (int frame = 0; frame < 120; frame++)
            _runtime.Step(Frame);
        _saves = world.Require<SaveManager>();
        _saves.OnSessionSavedAsObservable().Subscribe(_ => _saved++);
    }

    [GlobalCleanup]
    public void End()
    {
        // The folder goes last, since the preferences file in it is open until then.
        _runtime.Dispose();
        _preferences.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    [IterationSetup(Targets = [nameof(IdleFrame), nameof(FrameThatTakesTheRecord)])]
    public void FinishWriting()
    {
        // The previous iteration may have left a save being written. The wait lets it end, and the
        // step takes in its result outside the measurement.
        Thread.Sleep(WritingTime);
        _runtime.Step(0);
    }

    [Benchmark(Baseline = true)]
    public void IdleFrame() => _runtime.Step(0);

    [Benchmark]
    public void FrameThatTakesTheRecord()
    {
        // With a delay of 0 the save starts inside the step, as a timer's would.
        _runtime.Timers.After(0, _saves.SaveInBackground);
        _runtime.Step(0);
    }

    [IterationSetup(Target = nameof(FrameThatStoresIt))]
    public void Write()
    {
        _saved = 0;
        FrameThatTakesTheRecord();
        Thread.Sleep(WritingTime);
    }

    [Benchmark]
    public void FrameThatStoresIt()
    {
        _runtime.Step(0);
        // Without a save stored in this step, an idle frame would have been measured.
        if (_saved == 0)
            throw new InvalidOperationException("The level was not written in time.");
    }
}
