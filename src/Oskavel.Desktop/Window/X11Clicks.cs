using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Oskavel.Desktop.Window;

/// <summary>
/// X11 reports each mouse button twice: from the device, and from the pointer that the device moves. SDL takes the second
/// report for the same press as long as the button is still down. A window manager that looks at clicks first delays the
/// pointer's reports until after a short click, which then counts as two. So one of each pair is dropped here.
/// </summary>
internal static unsafe class X11Clicks
{
    private const int GenericEvent = 35, ButtonPress = 4, ButtonRelease = 5;
    private const int MostSingles = 32;

    private static readonly List<Button> Singles = [];

    public static void Watch()
    {
        if (SDL_GetCurrentVideoDriver() == "x11")
            SDL_SetX11EventHook(&Accept, 0);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool Accept(nint state, nint happened)
    {
        var cookie = (Cookie*)happened;
        if (cookie->Type != GenericEvent || cookie->Kind is not (ButtonPress or ButtonRelease) || cookie->Data == null)
            return true;

        Button button = *cookie->Data;
        int twin = Singles.FindIndex(other =>
            other.Kind == button.Kind && other.Time.Value == button.Time.Value && other.Source == button.Source
            && other.Detail == button.Detail && other.Device != button.Device);
        if (twin >= 0)
        {
            Singles.RemoveAt(twin);
            return false;
        }

        if (Singles.Count == MostSingles)
            Singles.RemoveAt(0);
        Singles.Add(button);
        return true;
    }

#pragma warning disable CS0649 // The window system fills these.
    private struct Cookie
    {
        public int Type;
        public CULong Serial;
        public int IsSent;
        public nint Display;
        public int Extension;
        public int Kind;
        public uint Number;
        public Button* Data;
    }

    private struct Button
    {
        public int Type;
        public CULong Serial;
        public int IsSent;
        public nint Display;
        public int Extension;
        public int Kind;
        public CULong Time;
        public int Device;
        public int Source;
        public int Detail;
    }
#pragma warning restore CS0649
}
