/*
 * Sets up OpenGL through EGL without a surface, so whoever uses Gl has to draw into frame buffers.
 * The constructor gets and initializes a display, makes a context and makes it current before it
 * loads Gl, because each step needs the one before. EGL ties a current context to the calling
 * thread, so Gl and Dispose belong on the thread that ran the constructor.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Oskavel.Desktop.Tests.Drawing;

/// <summary>OpenGL without a window or a screen, on the thread that makes it.</summary>
public sealed unsafe partial class HiddenContext : IDisposable
{
    private const string Library = "libEGL.so.1";
    private const int Surfaceless = 0x31DD, OpenGlApi = 0x30A2, End = 0x3038;

    private readonly nint _display;
    private readonly nint _context;

    /// <param name="isSlow">It answers that each picture takes it 50 ms.</param>
    public HiddenContext(bool isSlow = false)
    {
        _display = GetPlatformDisplay(Surfaceless, 0, 0);
        // BindApi has to come before CreateContext, as EGL makes a context for the API that is
        // bound on the thread.
        if (!Initialize(_display, out _, out _) || !BindApi(OpenGlApi))
            throw new NotSupportedException("This machine draws nothing without a screen.");

        // Any colours, with OpenGL 3.3 core.
        ChooseConfig(_display, [0x3040, 8, End], out nint config, 1, out _);
        _context = CreateContext(_display, config, 0, [0x3098, 3, 0x30FB, 3, 0x30FD, 1, End]);
        if (!MakeCurrent(_display, 0, 0, _context))
            throw new NotSupportedException("This machine has no OpenGL 3.3.");
        // One name is diverted to AnswerSlowly, and only when isSlow; the driver answers for the
        // other functions, so pictures are really drawn.
        Gl = GL.GetApi(name => isSlow && name == "glGetQueryObjectuiv"
            ? (nint)(delegate* unmanaged[Cdecl]<uint, int, uint*, void>)&AnswerSlowly
            : GetProcAddress(name));
    }

    public GL Gl { get; }

    /// <summary>
    /// This tells only that the library loads; the constructor can still throw
    /// NotSupportedException.
    /// </summary>
    public static bool IsAvailable => NativeLibrary.TryLoad(Library, out _);

    /// <summary>
    /// The answer is in nanoseconds: 50,000,000 are 50 ms. It ignores the question, so asking
    /// whether the result is ready also gets a nonzero answer, which means yes.
    /// </summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void AnswerSlowly(uint query, int question, uint* answer) => *answer = 50_000_000;

    public void Dispose()
    {
        Gl.Dispose();
        // Releases the context from this thread first, since EGL puts off destroying one that is
        // still current.
        MakeCurrent(_display, 0, 0, 0);
        DestroyContext(_display, _context);
    }

    [LibraryImport(Library, EntryPoint = "eglGetPlatformDisplay")]
    private static partial nint GetPlatformDisplay(int platform, nint native, nint attributes);

    [LibraryImport(Library, EntryPoint = "eglInitialize")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool Initialize(nint display, out int major, out int minor);

    [LibraryImport(Library, EntryPoint = "eglBindAPI")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool BindApi(int api);

    [LibraryImport(Library, EntryPoint = "eglChooseConfig")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool ChooseConfig(nint display, int[] attributes, out nint config, int size, out int count);

    [LibraryImport(Library, EntryPoint = "eglCreateContext")]
    private static partial nint CreateContext(nint display, nint config, nint shared, int[] attributes);

    [LibraryImport(Library, EntryPoint = "eglMakeCurrent")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool MakeCurrent(nint display, nint drawSurface, nint readSurface, nint context);

    [LibraryImport(Library, EntryPoint = "eglDestroyContext")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool DestroyContext(nint display, nint context);

    [LibraryImport(Library, EntryPoint = "eglGetProcAddress", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint GetProcAddress(string name);
}
