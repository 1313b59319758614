/*
 * Gives the benches an OpenGL 3.3 core context without showing a window. The constructor leaves
 * the context current on its thread, and Gl is valid until Dispose.
 */
using SDL;
using Silk.NET.OpenGL;
using static SDL.SDL3;

namespace Oskavel.Bench;

/// <summary>A hidden window to draw into. It still needs a desktop or a virtual screen.</summary>
internal sealed unsafe class HiddenWindow : IDisposable
{
    private readonly SDL_Window* _window;
    private readonly SDL_GLContextState* _context;

    public HiddenWindow(int width, int height)
    {
        SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO);
        // SDL reads these attributes when it creates the window and the context, so they must be
        // set before.
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        _window = SDL_CreateWindow("Bench", width, height, SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_HIDDEN);
        _context = SDL_GL_CreateContext(_window);
        // Catches a failed window too, as no context can be made for a null window.
        if (_context == null)
            throw new InvalidOperationException(SDL_GetError());
        Gl = GL.GetApi(name => SDL_GL_GetProcAddress(name));
    }

    public GL Gl { get; }

    public void Dispose()
    {
        SDL_GL_DestroyContext(_context);
        SDL_DestroyWindow(_window);
        SDL_Quit();
    }
}
