using System.Runtime.InteropServices;
using Oskavel.Engine.App;
using SDL;
using Silk.NET.OpenGL;
using SkiaSharp;
using Svg.Skia;
using static SDL.SDL3;

namespace Oskavel.Desktop.Window;

/// <summary>The window on the player's desktop, with its OpenGL context.</summary>
internal sealed unsafe class GameWindow : IDisposable
{
    private readonly SDL_Window* _window;
    private readonly SDL_GLContextState* _context;

    /// <param name="isEnlarged">Whether the size grows with all else that the desktop shows larger, as on most laptops.</param>
    public GameWindow(string title, int width, int height, bool isEnlarged)
    {
        SDL_SetAppMetadata(title, null, title.ToLowerInvariant());
        // Touches arrive as such, a pen as a mouse; neither a second time as the other.
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
        SDL_SetHint(SDL_HINT_PEN_TOUCH_EVENTS, "0");
        SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1");
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
            throw new NoWindowException($"The game needs a desktop to open its window on. ({SDL_GetError()})");

        X11Clicks.Watch();
        float scale = isEnlarged ? Enlargement(width, height) : 1;
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        _window = SDL_CreateWindow(
            title, (int)MathF.Round(width * scale), (int)MathF.Round(height * scale),
            SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY);
        _context = _window == null ? null : SDL_GL_CreateContext(_window);
        if (_context == null)
        {
            string reason = SDL_GetError() ?? "";
            Dispose();
            throw new NoWindowException(
                $"The game draws with OpenGL 3.3, which this machine does not offer. A newer graphics driver may help. ({reason})");
        }

        Gl = GL.GetApi(name => SDL_GL_GetProcAddress(name));
        SDL_GL_SetSwapInterval(1);
    }

    public GL Gl { get; }

    /// <summary>Shows a system message box, for errors that the game itself can't display.</summary>
    public static void ShowMessage(string title, string text) =>
        SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, text, null);

    /// <summary>Pixels for each unit that the window system counts mouse positions in.</summary>
    public float PixelDensity => SDL_GetWindowPixelDensity(_window);

    public void Measure(Screen screen)
    {
        int width, height;
        if (!SDL_GetWindowSizeInPixels(_window, &width, &height) || width < 1 || height < 1)
            return;

        SDL_Rect safe;
        float density = PixelDensity;
        Engine.Numerics.Rect? safeArea = SDL_GetWindowSafeArea(_window, &safe)
            ? new Engine.Numerics.Rect(safe.x * density, height - (safe.y + safe.h) * density, safe.w * density, safe.h * density)
            : null;
        screen.Set(width, height, 96f * SDL_GetWindowDisplayScale(_window), safeArea);
    }

    public void AcceptText(bool accept)
    {
        if (accept == SDL_TextInputActive(_window))
            return;
        if (accept)
            SDL_StartTextInput(_window);
        else
            SDL_StopTextInput(_window);
    }

    public static void KeepAwake(bool staysAwake)
    {
        if (staysAwake != SDL_ScreenSaverEnabled())
            return;
        if (staysAwake)
            SDL_DisableScreenSaver();
        else
            SDL_EnableScreenSaver();
    }

    /// <summary>
    /// Whether the Wayland desktop has ended, as at a logout. Then events must not be asked for, nor a picture shown: SDL and libdecor
    /// would try for ever to take an event that came before the end.
    /// </summary>
    public bool HasLostDesktop
    {
        get
        {
            nint desktop = SDL_GetPointerProperty(SDL_GetGlobalProperties(), SDL_PROP_GLOBAL_VIDEO_WAYLAND_WL_DISPLAY_POINTER, 0);
            return desktop != 0 && WaylandError(desktop) != 0;
        }
    }

    /// <summary>Swaps the buffers to show what was drawn.</summary>
    public void Show()
    {
        if (!HasLostDesktop)
            SDL_GL_SwapWindow(_window);
    }

    /// <summary>Sets the window's icon from an SVG file.</summary>
    public void SetIcon(Stream svg)
    {
        const int Size = 128;
        using var drawing = new SKSvg();
        if (drawing.Load(svg) is not { } icon)
            return;

        using var picture = new SKBitmap(new SKImageInfo(Size, Size, SKColorType.Rgba8888, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(picture))
        {
            canvas.Scale(Size / icon.CullRect.Width, Size / icon.CullRect.Height);
            canvas.DrawPicture(icon);
        }

        SDL_Surface* surface = SDL_CreateSurfaceFrom(Size, Size, SDL_PIXELFORMAT_RGBA32, picture.GetPixels(), picture.RowBytes);
        SDL_SetWindowIcon(_window, surface);
        SDL_DestroySurface(surface);
    }

    public void Dispose()
    {
        Gl?.Dispose();
        if (_context != null)
            SDL_GL_DestroyContext(_context);
        if (_window != null)
            SDL_DestroyWindow(_window);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }

    /// <summary>How many times larger the desktop shows things, as far as it has room for such a window. At least 1.</summary>
    private static float Enlargement(int width, int height)
    {
        const float ShareOfRoom = 0.9f;
        SDL_DisplayID display = SDL_GetPrimaryDisplay();
        SDL_Rect room;
        if (!SDL_GetDisplayUsableBounds(display, &room))
            return 1;

        float largest = ShareOfRoom * MathF.Min((float)room.w / width, (float)room.h / height);
        return MathF.Max(1, MathF.Min(SDL_GetDisplayContentScale(display), largest));
    }

    [DllImport("libwayland-client.so.0", EntryPoint = "wl_display_get_error")]
    private static extern int WaylandError(nint desktop);
}
