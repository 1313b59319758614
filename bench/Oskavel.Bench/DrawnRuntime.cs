using Oskavel.Desktop.Drawing;
using Oskavel.Engine.App;

namespace Oskavel.Bench;

/// <summary>A runtime that is drawn into a hidden window.</summary>
internal sealed class DrawnRuntime : IDisposable
{
    private const int MostDrawCalls = 200;
    private const int FramesUntilAllIsStill = 120;

    private readonly HiddenWindow _window = new(1280, 720);
    private readonly Renderer _renderer;

    public DrawnRuntime() => _renderer = new Renderer(_window.Gl, Runtime);

    public Runtime Runtime { get; } = new();

    public void DrawFrame()
    {
        Runtime.Step(1f / 60);
        _renderer.Render();
    }

    /// <summary>Waits until the graphics driver has drawn all that it was given.</summary>
    public void Finish() => _window.Gl.Finish();

    /// <summary>Draws until the renderer has merged what stands still. Throws if a frame then takes too many draw calls.</summary>
    public void Settle()
    {
        for (int frame = 0; frame < FramesUntilAllIsStill; frame++)
            DrawFrame();
        Console.WriteLine($"// {_renderer.DrawCalls} draw calls");
        if (_renderer.DrawCalls > MostDrawCalls)
            throw new InvalidOperationException($"The board takes {_renderer.DrawCalls} draw calls.");
    }

    public void Dispose()
    {
        _renderer.Dispose();
        Runtime.Dispose();
        _window.Dispose();
    }
}
