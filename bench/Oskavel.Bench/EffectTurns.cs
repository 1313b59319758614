using BenchmarkDotNet.Attributes;
using Oskavel.Engine.App;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Features.BoardEffects;
using Oskavel.Game.Features.BoardEffects.Kinds;

namespace Oskavel.Bench;

/// <summary>
/// The end of a turn on a board with counting effects, without the drawing. The lower bound visits each cell once and does nothing.
/// </summary>
[MemoryDiagnoser]
public class EffectTurns
{
    private Runtime _runtime = null!;
    private BoardEffectsController _effects = null!;

    [Params(50, 500)]
    public int Cells { get; set; }

    [GlobalSetup]
    public void Lay()
    {
        _runtime = new Runtime();
        OpenLevel.Start(_runtime);
        var manager = _runtime.World.Require<BoardEffectsManager>();
        manager.SetEnable(true, devLockState: false);
        _effects = manager.Controller.Value!;
        foreach (HexCoord place in HexCoord.AreaRing(HexCoord.Zero, 14).Skip(6).Take(Cells))
            _effects.Model.CreateEffect(place, new BoundBlockEffect(int.MaxValue, 1));
        _runtime.Step(1);
    }

    [GlobalCleanup]
    public void End() => _runtime.Dispose();

    [Benchmark(Baseline = true)]
    public int VisitCells() => _effects.Model.Hexes.Values.Sum(hex => hex.Effects.Count);

    [Benchmark]
    public void EndTurn() => _effects.OnTurnCompleted();
}
