using BenchmarkDotNet.Attributes;
using Oskavel.Desktop.Drawing;
using Oskavel.Engine.App;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Features.BoardEffects;
using Oskavel.Game.Features.BoardEffects.Kinds;
using Oskavel.Game.Flow.Shell;

namespace Oskavel.Bench;

/// <summary>
/// A resting frame of a level with 500 effect cells, beside one without any. It opens a window, so it needs a desktop or a virtual
/// screen.
/// </summary>
[MemoryDiagnoser]
public class EffectDrawing
{
    private const int MostDrawCalls = 200;
    private const int FramesUntilAllIsStill = 120;

    private HiddenWindow _window = null!;
    private Runtime _runtime = null!;
    private Renderer _renderer = null!;

    [Params(0, 500)]
    public int Cells { get; set; }

    [GlobalSetup]
    public void Lay()
    {
        _window = new HiddenWindow(1280, 720);
        _runtime = new Runtime();
        _renderer = new Renderer(_window.Gl, _runtime);
        OpenLevel.Start(_runtime);
        Model model = _runtime.World.Require<BoardEffectsManager>().Controller.Value!.Model;
        model.FromSaveData(new SaveData(HexCoord.AreaRing(HexCoord.Zero, 14).Take(Cells).Select((place, index) => new Hex(place, EffectOf(index)))));
        _runtime.World.Require<CameraController>().GetCamera()!.FieldOfView = 100; // Shows every cell.
        for (int frame = 0; frame < FramesUntilAllIsStill; frame++)
            DrawFrame();
        Console.WriteLine($"// {_renderer.DrawCalls} draw calls");
        if (_renderer.DrawCalls > MostDrawCalls)
            throw new InvalidOperationException($"The board takes {_renderer.DrawCalls} draw calls.");
    }

    [GlobalCleanup]
    public void Close()
    {
        _renderer.Dispose();
        _runtime.Dispose();
        _window.Dispose();
    }

    [Benchmark]
    public void DrawFrame()
    {
        _runtime.Step(1f / 60);
        _renderer.Render();
    }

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
