using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Silk.NET.OpenGL;
using SkiaSharp;
using Texture = Oskavel.Engine.Graphics.Texture;

namespace Oskavel.Desktop.Drawing;

/// <summary>Draws the running game: every camera's picture, first those that textures show, then those on the screen.</summary>
public sealed unsafe class Renderer : IPictureReader, IDisposable
{
    /// <summary>As many as most screens have. A slow card draws the land with no more of them.</summary>
    private const float CommonPixels = 1920 * 1080;

    private readonly GL _gl;
    private readonly Runtime _runtime;
    private readonly DrawList _list;
    private readonly GeometryPool _pool;
    private readonly MeshStore _meshes;
    private readonly TextureStore _textures;
    private readonly ShaderLibrary _shaders;
    private readonly SceneItems _items;
    private readonly SurfaceDrawing _surfaces;
    private readonly ParticleDrawing _particles;
    private readonly CanvasDrawing _canvases;
    private readonly CameraDrawing _drawing;
    private readonly FrameTargets _targets;
    private readonly CardWatch _watch;
    private readonly uint _textureFrame;
    private readonly uint _screenFrame;
    private readonly uint _screenPicture;
    private readonly List<Camera> _cameras = [];
    private (int Width, int Height) _size;

    public Renderer(GL gl, Runtime runtime)
    {
        _gl = gl;
        _runtime = runtime;
        _list = runtime.Static<DrawList>();
        _list.DrawNow = DrawNow;
        _list.PictureReader = this;

        // A software renderer gets reduced quality.
        string machine = gl.GetStringS(StringName.Renderer);
        bool isLean = machine.Contains("llvmpipe") || machine.Contains("softpipe") || machine.Contains("Software") || machine.Contains("SwiftShader");
        _pool = new GeometryPool(gl);
        _meshes = new MeshStore(_pool);
        _textures = new TextureStore(gl);
        _shaders = new ShaderLibrary(gl, runtime.Content);
        var looks = new Looks(_shaders);
        var still = new StillGeometry(_pool);
        _items = new SceneItems(_meshes, looks, still);
        _surfaces = new SurfaceDrawing(gl, _pool, _meshes, _textures);
        _particles = new ParticleDrawing(gl, _shaders, _textures, _surfaces, looks);
        _canvases = new CanvasDrawing(gl, _shaders, _textures);
        _drawing = new CameraDrawing(gl, _items, still, _surfaces, _particles, _canvases, isLean);
        _targets = new FrameTargets(gl);
        _watch = new CardWatch(gl);
        _textureFrame = gl.GenFramebuffer();
        _screenFrame = gl.GenFramebuffer();
        _screenPicture = gl.GenRenderbuffer();
    }

    /// <summary>The draw calls of the last frame.</summary>
    public int DrawCalls => _surfaces.DrawCalls + _canvases.DrawCalls;

    /// <summary>Draws a frame into the window's back buffer.</summary>
    public void Render()
    {
        _meshes.BeginFrame();
        _textures.BeginFrame();
        _targets.BeginFrame(isResized: _size != (_runtime.Screen.Width, _runtime.Screen.Height));
        _canvases.BeginFrame();
        _surfaces.DrawCalls = 0;
        FollowScene();

        Put(_list.Cameras);
        while (_cameras.Count > 0)
            DrawTarget(_cameras[0].Target);
    }

    private void DrawNow(Camera camera)
    {
        FollowScene();
        FrameTarget frame = _targets.OfSize(camera.Target!.Width, camera.Target.Height);
        _drawing.Draw(camera, frame, _list, isFirst: true);
        Keep(frame, camera.Target);
    }

    private void FollowScene()
    {
        _items.Follow(_list);
        _gl.Enable(EnableCap.DepthTest);
        _gl.DepthFunc(DepthFunction.Lequal);
        _gl.FrontFace(FrontFaceDirection.CW);
        _gl.Enable(EnableCap.Blend);
        _gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
    }

    /// <summary>Draws all cameras that share a target, one over the other.</summary>
    private void DrawTarget(RenderTexture? target)
    {
        bool isCardSlow = target == null && IsCardSlow();
        FrameTarget frame = target == null
            ? _targets.OfSize(_runtime.Screen.Width, _runtime.Screen.Height, isMultisampled: !isCardSlow)
            : _targets.OfSize(target.Width, target.Height);

        // What a later camera clears away need not be drawn.
        int first = 0;
        for (int i = 0; i < _cameras.Count; i++)
        {
            if (_cameras[i].Target == target && _cameras[i].Background != null)
                first = i;
        }

        bool isClean = false;
        int others = 0;
        for (int i = 0; i < _cameras.Count; i++)
        {
            Camera camera = _cameras[i];
            if (camera.Target != target)
            {
                _cameras[others++] = camera;
                continue;
            }

            if (i < first)
                continue;
            _list.BeforeCamera?.Invoke(camera);
            if (isCardSlow && camera.Haze > 0) // Only what shows the land has haze.
                DrawSmall(camera, frame);
            else
                _drawing.Draw(camera, frame, _list, isFirst: !isClean);
            _list.AfterCamera?.Invoke(camera);
            isClean = true;
        }

        _cameras.RemoveRange(others, _cameras.Count - others);
        if (target == null)
            Show(frame);
        else
            Keep(frame, target);
    }

    /// <summary>
    /// Asked only in a window that is much larger than common ones. An unattended run draws the same with every card, and some drivers on a
    /// Mac crash when they are asked.
    /// </summary>
    private bool IsCardSlow()
    {
        bool isLarge = _runtime.Screen.Width * _runtime.Screen.Height > 1.5f * CommonPixels;
        if (isLarge && _runtime.Options.Frames == null && !OperatingSystem.IsMacOS())
            return _watch.Begin();

        _watch.Forget();
        return false;
    }

    /// <summary>Draws the land with fewer pixels and enlarges it. What other cameras draw over it, such as texts, stays sharp.</summary>
    private void DrawSmall(Camera camera, FrameTarget frame)
    {
        float share = MathF.Sqrt(CommonPixels / frame.Width / frame.Height);
        (int width, int height) = ((int)(frame.Width * share), (int)(frame.Height * share));
        FrameTarget small = _targets.OfSize(width, height), smooth = _targets.OfSize(width, height, isMultisampled: false);
        _drawing.Draw(camera, small, _list, isFirst: true);
        // A multisampled picture can't be enlarged.
        if (small != smooth)
            small.CopyTo(smooth.Handle);
        smooth.EnlargeTo(frame);
    }

    /// <summary>The last frame as a PNG file.</summary>
    public byte[] ReadPicture()
    {
        using var picture = new SKBitmap(_size.Width, _size.Height, SKColorType.Rgba8888, SKAlphaType.Opaque);
        _gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, _screenFrame);
        // OpenGL counts its rows from the bottom.
        for (int row = 0; row < _size.Height; row++)
        {
            _gl.ReadPixels(
                0, _size.Height - 1 - row, (uint)_size.Width, 1, PixelFormat.Rgba, PixelType.UnsignedByte,
                (void*)picture.GetAddress(0, row));
        }

        using SKData png = picture.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }

    public Texture Read(RenderTexture target)
    {
        var picture = new Texture(target.Width, target.Height, name: target.Name);
        byte[] pixels = picture.Pixels!;
        BindTextureFrame(target);
        for (int row = 0; row < target.Height; row++)
        {
            fixed (byte* first = &pixels[row * target.Width * 4])
                _gl.ReadPixels(0, target.Height - 1 - row, (uint)target.Width, 1, PixelFormat.Rgba, PixelType.UnsignedByte, first);
        }

        // The GPU holds premultiplied colours.
        for (int pixel = 0; pixel < pixels.Length; pixel += 4)
        {
            int opacity = Math.Max(1, (int)pixels[pixel + 3]);
            for (int i = pixel; i < pixel + 3; i++)
                pixels[i] = (byte)Math.Min(255, pixels[i] * 255 / opacity);
        }

        return picture;
    }

    /// <summary>Puts the cameras in the order in which they draw: those with textures first, then by their numbers.</summary>
    private void Put(List<Camera> cameras)
    {
        _cameras.Clear();
        foreach (Camera camera in cameras)
        {
            if (camera is { NeedsTarget: true, Target: null } or { IsDestroyed: true })
                continue;

            int at = _cameras.Count;
            while (at > 0 && IsLater(_cameras[at - 1], camera))
                at--;
            _cameras.Insert(at, camera);
        }

        static bool IsLater(Camera a, Camera b) => (a.Target == null) == (b.Target == null) ? a.Order > b.Order : a.Target == null;
    }

    private void Keep(FrameTarget frame, RenderTexture target)
    {
        BindTextureFrame(target);
        frame.CopyTo(_textureFrame);
        _textures.HasNewPicture(target);
    }

    private void BindTextureFrame(RenderTexture target)
    {
        _gl.BindFramebuffer(FramebufferTarget.Framebuffer, _textureFrame);
        _gl.FramebufferTexture2D(
            FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, _textures.HandleOf(target), 0);
    }

    /// <summary>Multisampling is resolved into an intermediate picture, since the window may have a different format.</summary>
    private void Show(FrameTarget frame)
    {
        if (_size != (frame.Width, frame.Height))
        {
            _size = (frame.Width, frame.Height);
            _gl.BindFramebuffer(FramebufferTarget.Framebuffer, _screenFrame);
            _gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, _screenPicture);
            _gl.RenderbufferStorage(RenderbufferTarget.Renderbuffer, InternalFormat.Rgba8, (uint)frame.Width, (uint)frame.Height);
            _gl.FramebufferRenderbuffer(
                FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, RenderbufferTarget.Renderbuffer, _screenPicture);
        }

        frame.CopyTo(_screenFrame);
        _watch.End(); // What follows may wait for the display.
        _gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, _screenFrame);
        _gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, 0);
        _gl.BlitFramebuffer(
            0, 0, frame.Width, frame.Height, 0, 0, frame.Width, frame.Height, ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
        _gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
    }

    public void Dispose()
    {
        _list.DrawNow = null;
        _list.PictureReader = null;
        _gl.DeleteFramebuffer(_textureFrame);
        _gl.DeleteFramebuffer(_screenFrame);
        _gl.DeleteRenderbuffer(_screenPicture);
        _drawing.Dispose();
        _canvases.Dispose();
        _particles.Dispose();
        _shaders.Dispose();
        _surfaces.Dispose();
        _targets.Dispose();
        _watch.Dispose();
        _textures.Dispose();
        _pool.Dispose();
    }
}
