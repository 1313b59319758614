using System.Numerics;
using Oskavel.Desktop.Drawing;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Storage;
using Oskavel.Game.Core;
using SkiaSharp;

namespace Oskavel.Desktop.Tests.Drawing;

/// <summary>A game of a test's own, with a camera and the pictures that it draws.</summary>
internal sealed class DrawnGame : IDisposable
{
    private readonly HiddenContext? _context;
    private readonly Renderer _renderer;
    private SKBitmap? _picture;

    public DrawnGame(ContentFiles? content = null, bool isCardSlow = false)
    {
        Assert.SkipUnless(HiddenContext.IsAvailable, "Drawing without a screen needs libEGL.so.1 (libegl1).");
        _context = new HiddenContext(isCardSlow);
        Runtime = new Runtime();
        Runtime.Screen.Set(160, 90);
        Runtime.LogSink.Written += line => Lines.Add(line);
        GameDebug.LogsEnabled = true;
        if (content != null)
            Runtime.Content = content;
        _renderer = new Renderer(_context.Gl, Runtime);
    }

    public Runtime Runtime { get; }
    public Scene Scene => Runtime.World.Scene;
    public List<LogLine> Lines { get; } = [];
    public int DrawCalls => _renderer.DrawCalls;

    /// <summary>Those that exist on the GPU. Their names count up from 1.</summary>
    public int FrameBuffers => Enumerable.Range(1, 1000).Count(name => _context!.Gl.IsFramebuffer((uint)name));

    /// <summary>
    /// An orthographic view of what lies 10 in front of it, 16 wide and 9 high, so that a unit is a tenth of the picture.
    /// </summary>
    public Camera AddCamera(Color background) => Scene.Add("Camera").Add<Camera>(camera =>
    {
        camera.Object.Position = new Vector3(0, 0, -10);
        camera.IsOrthographic = true;
        camera.OrthographicSize = 4.5f;
        camera.Background = background;
    });

    public MeshRenderer AddBox(Vector3 center, Vector3 size, Color color)
    {
        var builder = new MeshBuilder { Color = color };
        builder.Box(new Vector3(0, -size.Y / 2, 0), size);
        SceneObject box = Scene.Add("Box");
        box.Position = center;
        return box.Add<MeshRenderer>(renderer => renderer.Mesh = builder.Build());
    }

    /// <summary>Draws frames without looking at them.</summary>
    public void Play(int frames)
    {
        for (int i = 0; i < frames; i++)
        {
            Runtime.Step(1f / 60);
            _renderer.Render();
        }
    }

    public void Draw(int frames = 1)
    {
        Play(frames);
        _picture?.Dispose();
        _picture = SKBitmap.Decode(_renderer.ReadPicture());
    }

    /// <summary>The colour at a point that counts from the middle of the picture, in world units of <see cref="AddCamera"/>.</summary>
    public Color At(float x, float y)
    {
        float unit = _picture!.Height / 9f;
        SKColor pixel = _picture.GetPixel((int)(_picture.Width / 2f + x * unit), (int)(_picture.Height / 2f - y * unit));
        return new Color(pixel.Red / 255f, pixel.Green / 255f, pixel.Blue / 255f);
    }

    public SKColor[] Pixels => _picture!.Pixels;

    public void Dispose()
    {
        _picture?.Dispose();
        _renderer.Dispose();
        Runtime.Dispose();
        _context?.Dispose();
        Lines.Where(line => line.Level >= LogLevel.Error).ShouldBeEmpty();
    }
}
