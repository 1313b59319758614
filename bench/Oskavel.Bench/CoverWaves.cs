/*
 * Times the confirmation of a field tile and the frames that follow it. Lay builds the field once;
 * before each iteration, Try puts down one more tile, with or without a wave, and leaves it
 * unconfirmed. Confirm then measures the confirmation, while FrameAfter has it done in its setup,
 * Place, and measures what comes next. The tiles stay, so the field grows during a run.
 */
using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Engines;
using Oskavel.Engine.App;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Features.CoverWaves;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Generation.Hand;

namespace Oskavel.Bench;

/// <summary>
/// The frames of a turn that adds a tile to a field of more than 500 triangles, without the drawing: with a wave over that field,
/// and without. Neither the frame of the confirmation nor one of those after it may take twice as long with the wave.
/// </summary>
[MedianColumn]
[MaxColumn]
[SimpleJob(RunStrategy.Monitoring, launchCount: 1, warmupCount: 30, iterationCount: 30, invocationCount: 1)]
public class CoverWaves
{
    private const float Frame = 1f / 60;
    /// <summary>
    /// At six triangles a tile this makes 504, just over the 500 that the bench asks for.
    /// </summary>
    private const int Tiles = 84;
    private const int FramesOfWave = 200;

    private Runtime _runtime = null!;
    private GameManager _manager = null!;
    private GridBehaviour _board = null!;
    private List<HexCoord> _places = [];

    [Params(false, true)]
    public bool Wave { get; set; }

    [GlobalSetup]
    public void Lay()
    {
        _runtime = new Runtime();
        _manager = OpenLevel.Start(_runtime);
        _board = _runtime.World.Require<GridBehaviour>();
        _places = [_board.StartGridPosition, .. HexCoord.AreaRing(_board.StartGridPosition, 8)];
        while (_board.GetPlacedTilesCount() < Tiles)
        {
            PutDown(isMarked: false);
            Confirm();
        }
    }

    [GlobalCleanup]
    public void End() => _runtime.Dispose();

    [IterationSetup(Target = nameof(Confirm))]
    public void Try()
    {
        // Lets an earlier wave run out first: 400 frames, or 6.7 seconds of game time.
        Step(2 * FramesOfWave);
        PutDown(Wave);
        Step(10);
    }

    [Benchmark]
    public void Confirm()
    {
        _manager.ApplyGameHexManipulation();
        Step(1);
    }

    [IterationSetup(Target = nameof(FrameAfter))]
    public void Place()
    {
        Try();
        Confirm();
    }

    /// <summary>
    /// The time is divided by the 200 frames, so the maximum column shows the slowest average, not
    /// the slowest single frame.
    /// </summary>
    [Benchmark(OperationsPerInvoke = FramesOfWave)]
    public void FrameAfter() => Step(FramesOfWave);

    private void PutDown(bool isMarked)
    {
        HexCoverData tile = PlacingTiles.Tile(CoverTypes.Field);
        if (isMarked)
            _runtime.World.Require<CoverWaveManager>().GenerateWave(force: true, tile);
        _runtime.World.Require<TilesHand>().AddTileToHead(tile);
        // The number of placed tiles picks the next place. A refused tile would leave that number
        // as it is, and without the exception Lay would loop forever.
        if (!_manager.CreateHex(_places[_board.GetPlacedTilesCount()].WorldPosition(), tile, 0, isMoving: false))
            throw new InvalidOperationException("There is no free slot for the next field.");
    }

    private void Step(int frames)
    {
        for (int i = 0; i < frames; i++)
            _runtime.Step(Frame);
    }
}
