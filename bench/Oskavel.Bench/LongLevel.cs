/*
 * Measures the two halves of a turn in a running game, each with the one frame that follows it.
 * Play starts a session that can't be won and fills the board by the same PutDown and Confirm that
 * are measured later. The two depend on each other: PutDown leaves a pending tile, and Confirm
 * needs one. Rest and Try therefore bring the game into the right state before each iteration,
 * outside the measured time.
 */
using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Engines;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Game;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Goals;

namespace Oskavel.Bench;

/// <summary>
/// The longest frames of a turn, with everything but the drawing: the one in which a tile is put down, and the one in which it
/// is confirmed. Also after 300 tiles, neither may come near the 16 milliseconds that a frame has.
/// </summary>
[MaxColumn]
[SimpleJob(RunStrategy.Monitoring, launchCount: 1, warmupCount: 30, iterationCount: 60, invocationCount: 1)]
public class LongLevel
{
    private const float Frame = 1f / 60;

    private Runtime _runtime = null!;
    private GameManager _manager = null!;
    private GridBehaviour _board = null!;
    private TilesHand _hand = null!;

    [Params(30, 300)]
    public int Tiles { get; set; }

    [GlobalSetup]
    public void Play()
    {
        _runtime = new Runtime();
        OskavelGame.Start(_runtime);
        World world = _runtime.World;
        _runtime.StepUntil(() => world.Find<GameManager>()?.GameState.Value == GameStates.Game, Frame);
        _manager = world.Require<GameManager>();
        _board = world.Require<GridBehaviour>();
        _hand = world.Require<TilesHand>();

        world.Require<GoalsManager>().SetEnable(false, devLockState: false); // The first level's goal would end the play.
        Level level = world.Require<LevelsManager>().GetOrCreateLevel(LevelTypes.Main, 7)!;
        // The board takes up to 300 tiles here, and the 30 warmup and 60 measured iterations put
        // down one more each, so 1000 leaves plenty.
        var setup = new SessionSetup { Biome = level.Biome, GenerationRule = level.Data.GenRule, Tiles = 1000, ScoreToWin = int.MaxValue };
        Task start = _manager.StartSession(setup, CancellationToken.None);
        // The start needs frames to go on, so they are stepped until its task is completed.
        _runtime.StepUntil(() => start.IsCompleted, Frame);
        Stepping.RepeatUntil(() => _board.GetPlacedTilesCount() >= Tiles, () =>
        {
            PutDown();
            Confirm();
        });
    }

    [GlobalCleanup]
    public void End() => _runtime.Dispose();

    /// <summary>
    /// Confirms the tile that the last PutDown left pending, then lets 30 frames, half a second,
    /// pass so that its aftermath stays out of the measured frame.
    /// </summary>
    [IterationSetup(Target = nameof(PutDown))]
    public void Rest()
    {
        if (_manager.CreateMode.Value != CreateModes.None)
            Confirm();
        Step(30);
    }

    /// <summary>
    /// The search for the best place is part of the measured time. The hand must have a current
    /// tile.
    /// </summary>
    [Benchmark]
    public void PutDown()
    {
        HexCoverData tile = _hand.GetCurrentTile()!;
        _board.GetBestBoundHexPositionForTile(tile, out HexCoord place, out _, out int rotation);
        _manager.CreateHex(place.WorldPosition(), tile, rotation, isMoving: false);
        Step(1);
    }

    /// <summary>
    /// Rest comes first because a tile may still be pending; the ten frames then keep the work of
    /// putting down apart from that of confirming.
    /// </summary>
    [IterationSetup(Target = nameof(Confirm))]
    public void Try()
    {
        Rest();
        PutDown();
        Step(10);
    }

    [Benchmark]
    public void Confirm()
    {
        _manager.ApplyGameHexManipulation();
        Step(1);
    }

    private void Step(int frames)
    {
        for (int i = 0; i < frames; i++)
            _runtime.Step(Frame);
    }
}
