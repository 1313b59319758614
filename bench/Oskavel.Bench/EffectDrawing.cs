using BenchmarkDotNet.Attributes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Features.BoardEffects;
using Oskavel.Game.Features.BoardEffects.Kinds;
using Oskavel.Game.Flow.Cameras;

namespace Oskavel.Bench;

/// <summary>
/// A resting frame of a level with 500 effect cells, beside one without any. It opens a window, so it needs a desktop or a virtual
/// screen.
/// </summary>
[MemoryDiagnoser]
public class EffectDrawing
{
    private DrawnRuntime _drawn = null!;

    [Params(0, 500)]
    public int Cells { get; set; }

    [GlobalSetup]
    public void Lay()
    {
        _drawn = new DrawnRuntime();
        OpenLevel.Start(_drawn.Runtime);
        Model model = _drawn.Runtime.World.Require<BoardEffectsManager>().Controller.Value!.Model;
        model.FromSaveData(new SaveData(HexCoord.AreaRing(HexCoord.Zero, 14).Take(Cells).Select((place, index) => new Hex(place, EffectOf(index)))));
        _drawn.Runtime.World.Require<CameraController>().GetCamera()!.FieldOfView = 100; // Shows every cell.
        _drawn.Settle();
    }

    [GlobalCleanup]
    public void Close() => _drawn.Dispose();

    [Benchmark]
    public void DrawFrame() => _drawn.DrawFrame();

    /// <summary>Three flags, then every other kind in turn.</summary>
    private static EffectBase EffectOf(int index) => index switch
    {
        0 or 1 => new FlagForLocksEffect(0, 3, index, index),
        2 => new FlagForLocksTurnEffect(9, 2),
        _ => (index % 12) switch
        {
            0 => new MultiplyAllEffect(2),
            1 => new TilesAddEffect(3),
            2 => new SoftAddEffect(20),
            3 => new HardAddEffect(1),
            4 => new ScoreAddEffect(15),
            5 => new TileCopyEffect(2),
            6 => new CoverTypeAddEffect(2, CoverTypes.Water),
            7 => new KeysForLocksEffect(1, index % 5),
            8 => new LockWithKeysEffect(0, 3, 0, 0),
            9 => new LockWithTurnsEffect(2),
            _ => new BoundBlockEffect(index % 9 + 1, 3),
        },
    };
}
