using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Oskavel.Desktop.Window;

/// <summary>
/// X11 reports each mouse button twice: from the device, and from the pointer that the device moves. SDL takes the second
/// report for the same press as long as the button is still down. A window manager that looks at clicks first delays the
/// pointer's reports until after a short click, which then counts as two. So one of each pair is dropped here.
/// With Alt or Super held, a window manager often keeps the click, to move the window, and only the device reports it. Such a
/// click counts when the pointer reports it too.
/// </summary>
internal static unsafe class X11Clicks
{
    private const int GenericEvent = 35, ButtonPress = 4, ButtonRelease = 5;
    private const int FirstOfWheel = 4;
    private const int Alt = 1 << 3, Super = 1 << 6;
    private const int MostSingles = 32;

    private static readonly List<Button> Singles = [];
    private static bool _waitsForPointer;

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
        // SDL hears of the wheel from the device alone.
        if (button.Device == button.Source && button.Number < FirstOfWheel)
        {
            if (cookie->Kind == ButtonPress)
                _waitsForPointer = (button.Modifiers & (Alt | Super)) != 0;
            if (_waitsForPointer)
                return false;
        }

        // The numbers can differ: buttons may be exchanged for the left hand only where the pointer reports them.
        int twin = Singles.FindIndex(other =>
            other.Kind == button.Kind && other.Time.Value == button.Time.Value && other.Source == button.Source
            && other.Device != button.Device);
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
        public int Number;
        public CULong Root, Window, Child;
        public double RootX, RootY, X, Y;
        public int Flags;
        public nint ButtonCount, Buttons, ValueCount, ValueMask, Values;
        public int BaseModifiers, LatchedModifiers, LockedModifiers, Modifiers;
    }
#pragma warning restore CS0649
}
