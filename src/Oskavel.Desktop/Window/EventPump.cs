/*
 * Translates SDL's events into the game's input queue and app events. Run, called for each frame,
 * first passes the game's wishes to the window, then empties SDL's queue through Handle, which
 * leaves what isn't input to HandleWindow. Wait does the same after a short sleep. The mouse is
 * pointer 0 and fingers count from 1; both report positions through Move, in pixels from the
 * bottom left, which relies on the screen having been measured.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Input;
using SDL;
using static SDL.SDL3;

namespace Oskavel.Desktop.Window;

/// <summary>
/// Hands the game what happened to the window and what the player did, in order of arrival, before each frame. The window
/// system counts from the top left, the game from the bottom left: y is flipped here.
/// </summary>
internal sealed unsafe class EventPump
{
    private readonly Runtime _runtime;
    private readonly GameWindow _window;
    /// <summary>
    /// From SDL's finger to the game's pointer number, while the finger is down.
    /// </summary>
    private readonly Dictionary<SDL_FingerID, int> _fingers = [];
    /// <summary>
    /// The last position pushed for each pointer, by which Move drops repeats.
    /// </summary>
    private readonly Dictionary<int, Vector2> _positions = [];
    /// <summary>
    /// What each physical key meant when it was last pressed.
    /// </summary>
    private readonly Dictionary<SDL_Scancode, Key> _keys = [];
    /// <summary>
    /// The scale that the next pinch event is compared with. On a Mac it stays 1.
    /// </summary>
    private float _pinch = 1;

    public EventPump(Runtime runtime, GameWindow window)
    {
        _runtime = runtime;
        _window = window;
        // Comes first, because flipping y needs the screen's height.
        window.Measure(runtime.Screen);
        Clipboard.Current.Connect(static () => SDL_GetClipboardText() ?? "", static text => SDL_SetClipboardText(text));
        Browser.Current.Connect(static address => SDL_OpenURL(address));
    }

    private InputQueue Input => _runtime.Input;

    public void Run()
    {
        // Nothing is polled any more once the desktop is gone; the game is only asked to quit.
        if (_window.HasLostDesktop)
        {
            _runtime.Events.RequestQuit();
            return;
        }

        _window.AcceptText(Input.IsTextWanted);
        GameWindow.KeepAwake(_runtime.Screen.StaysAwake);
        SDL_Event happened;
        while (SDL_PollEvent(&happened))
            Handle(happened);
    }

    /// <summary>Sleeps until something happens, for a tenth of a second at most.</summary>
    public void Wait()
    {
        // Given null, SDL leaves the event in its queue, so Run still finds it.
        SDL_WaitEventTimeout(null, 100);
        Run();
    }

    private void Handle(in SDL_Event happened)
    {
        switch (happened.Type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION when IsMouse(happened.motion.which):
                MoveMouse(happened.motion.x, happened.motion.y);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP
                when IsMouse(happened.button.which):
                Vector2 position = MoveMouse(happened.button.x, happened.button.y);
                PointerPhase phase = happened.button.down ? PointerPhase.Pressed : PointerPhase.Released;
                // MoveMouse has already pushed any move, so the press or release happens where the
                // game knows the pointer to be.
                Input.Push(new PointerEvent(phase, position, Button: ButtonOf(happened.button.Button)));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL when IsMouse(happened.wheel.which):
                position = MoveMouse(happened.wheel.mouse_x, happened.wheel.mouse_y);
                Vector2 turn = new Vector2(happened.wheel.x, happened.wheel.y) * PointerEvent.WheelNotch;
                Input.Push(new PointerEvent(PointerPhase.Scrolled, position, Scroll: turn));
                break;
            case SDL_EventType.SDL_EVENT_PINCH_BEGIN:
                _pinch = 1;
                break;
            // The logarithm in Pinch needs a scale above 0.
            case SDL_EventType.SDL_EVENT_PINCH_UPDATE when happened.pinch.scale > 0:
                Pinch(happened.pinch.scale);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN or SDL_EventType.SDL_EVENT_FINGER_MOTION
                or SDL_EventType.SDL_EVENT_FINGER_UP or SDL_EventType.SDL_EVENT_FINGER_CANCELED
                when IsTouchScreen(happened.tfinger.touchID):
                Touch(happened.tfinger);
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN or SDL_EventType.SDL_EVENT_KEY_UP:
                Strike(happened.key);
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                Input.Push(PtrToStringUTF8(happened.text.text) ?? "");
                break;
            default:
                // Also reached by mouse and touch events that a condition above turned away;
                // HandleWindow ignores types it doesn't list.
                HandleWindow(happened.Type);
                break;
        }
    }

    private void HandleWindow(SDL_EventType type)
    {
        AppEvents app = _runtime.Events;
        switch (type)
        {
            case SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED or SDL_EventType.SDL_EVENT_QUIT:
                app.RequestQuit();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                app.Focus(true);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                // Without focus the window may not hear of a key or button being let go, so all
                // are released now, before the game learns of the loss.
                Input.ReleaseAll();
                app.Focus(false);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED:
                Input.ReleaseAll();
                app.Pause(true);
                break;
            // A minimised window can come back maximised, so either event ends the pause.
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED or SDL_EventType.SDL_EVENT_WINDOW_MAXIMIZED:
                app.Pause(false);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED or SDL_EventType.SDL_EVENT_WINDOW_SAFE_AREA_CHANGED
                or SDL_EventType.SDL_EVENT_WINDOW_DISPLAY_SCALE_CHANGED:
                _window.Measure(_runtime.Screen);
                break;
        }
    }

    /// <summary>
    /// Goes from window units to pixels, then flips y. With a density of 2 and a screen 1200 high,
    /// a y of 100 becomes 200 and then 1000.
    /// </summary>
    private Vector2 MoveMouse(float x, float y)
    {
        Vector2 position = FromTop(new Vector2(x, y) * _window.PixelDensity);
        Move(0, position);
        return position;
    }

    private void Move(int pointer, Vector2 position)
    {
        // A press or a turn of the wheel often comes without movement, and then no move is pushed.
        if (_positions.TryGetValue(pointer, out Vector2 last) && last == position)
            return;

        _positions[pointer] = position;
        Input.Push(new PointerEvent(PointerPhase.Moved, position, pointer));
    }

    /// <param name="scale">How many times as far apart the fingers are: on a Mac as at the last event, elsewhere as at the first.</param>
    private void Pinch(float scale)
    {
        // As on a touch screen, where a notch is worth a centimetre.
        const float NotchesToDouble = 4;
        // Equal ratios give equal notches, in or out: from 1 to 2 is 4 notches, from 2 to 4 again
        // 4, and from 2 to 1 it is -4.
        float notches = MathF.Log2(scale / _pinch) * NotchesToDouble;
        // Elsewhere the scale counts from the start of the pinch, so the last one is kept to get
        // the change since then. On a Mac it already is that change.
        if (!OperatingSystem.IsMacOS())
            _pinch = scale;
        // Pinches happen at the mouse, or at (0, 0) before it has first moved.
        Input.Push(new PointerEvent(
            PointerPhase.Pinched, _positions.GetValueOrDefault(0), Scroll: new Vector2(0, notches * PointerEvent.WheelNotch)));
    }

    private void Touch(in SDL_TouchFingerEvent touch)
    {
        // SDL gives touches as fractions of the window, so the screen's size turns them into
        // pixels.
        Vector2 position = FromTop(new Vector2(touch.x, touch.y) * new Vector2(_runtime.Screen.Width, _runtime.Screen.Height));
        if (!_fingers.TryGetValue(touch.fingerID, out int finger))
        {
            // A finger whose press wasn't seen is ignored until it is put down again.
            if (touch.type != SDL_EventType.SDL_EVENT_FINGER_DOWN)
                return;
            // Takes the lowest free number: with 1 and 3 down, the next finger is 2.
            finger = 1;
            while (_fingers.ContainsValue(finger))
                finger++;
            _fingers[touch.fingerID] = finger;
        }

        // Pushed before the press or release below; for a motion this is all there is to do.
        Move(finger, position);
        if (touch.type == SDL_EventType.SDL_EVENT_FINGER_MOTION)
            return;

        Input.Push(new PointerEvent(
            touch.type switch
            {
                SDL_EventType.SDL_EVENT_FINGER_DOWN => PointerPhase.Pressed,
                SDL_EventType.SDL_EVENT_FINGER_UP => PointerPhase.Released,
                _ => PointerPhase.Cancelled,
            },
            position, finger));
        if (touch.type != SDL_EventType.SDL_EVENT_FINGER_DOWN)
        {
            // Frees the number. Without its old position, the next finger to get it pushes a move
            // even if it lands on the same spot.
            _fingers.Remove(touch.fingerID);
            _positions.Remove(finger);
        }
    }

    // A key is let go as what it was pressed as, also where the keyboard's layout was switched meanwhile.
    private void Strike(in SDL_KeyboardEvent struck)
    {
        // Repeats keep the first meaning, and are pushed below as further presses of that key. The
        // entry stays after the release, until the next press replaces it.
        if (struck.down && !struck.repeat)
            _keys[struck.scancode] = KeyMap.KeyOf(struck.key);
        if (_keys.GetValueOrDefault(struck.scancode) is not Key.Unknown and Key key)
            Input.Push(new KeyEvent(key, struck.down));
    }

    private Vector2 FromTop(Vector2 pixels) => new(pixels.X, _runtime.Screen.Height - pixels.Y);

    /// <summary>False for mouse events that the system synthesises from touches.</summary>
    private static bool IsMouse(SDL_MouseID source) => source != SDL_TOUCH_MOUSEID;

    /// <summary>False for a touch pad, whose fingers move the mouse.</summary>
    private static bool IsTouchScreen(SDL_TouchID source) =>
        SDL_GetTouchDeviceType(source)
            is not (SDL_TouchDeviceType.SDL_TOUCH_DEVICE_INDIRECT_ABSOLUTE or SDL_TouchDeviceType.SDL_TOUCH_DEVICE_INDIRECT_RELATIVE);

    /// <summary>
    /// SDL numbers left 1, middle 2 and right 3. The game has left as 0 and right as 1, so the
    /// middle button can keep its 2.
    /// </summary>
    private static int ButtonOf(SDLButton button) => button switch
    {
        SDLButton.SDL_BUTTON_LEFT => 0,
        SDLButton.SDL_BUTTON_RIGHT => 1,
        _ => (int)button,
    };
}
