/*
 * Opens a window on a virtual screen for each test, feeds it input and compares the lines it
 * reports. Input comes by two roads: xdotool commands through `screen.Do`, which pass the window
 * manager, and the static methods of `PlayedWindow` for keys, touches, pinches and focus. `Hear`
 * waits for a line, and with that for the input before it to be worked off, so it has to stand
 * between steps that build on each other. The tests share one screen and its real pointer and
 * keys, so whatever a test holds down there it must also let go.
 */
using SDL;

namespace Oskavel.Desktop.Tests.Window;

/// <summary>Plays the real window with a real mouse and keyboard.</summary>
public class WindowTests(VirtualScreen screen) : IClassFixture<VirtualScreen>
{
    /// <summary>
    /// The search leaves its match for the later commands of the same line, which name it as %1.
    /// The anchors keep longer titles out.
    /// </summary>
    private const string Window = "search --onlyvisible --name ^Oskavel$";

    /// <summary>
    /// Places count from the lower left: 120 below the top edge of a window 720 high is 720 - 120 =
    /// 600. The last number is the button, so xdotool's button 3 arrives as 1.
    /// </summary>
    [Fact]
    public void Clicks_and_keys_arrive_once_and_in_order_however_short_and_however_slow_the_frames()
    {
        screen.Demand();
        using var window = new PlayedWindow(screen, frameTime: 200);
        // With frames this slow several clicks fall into one frame, so a window that only looked
        // at the state once per frame would lose some.
        screen.Do($"{Window} windowfocus --sync %1 mousemove --window %1 100 120 click 1 mousemove --window %1 110 120"
            + " click 3 click 1 click 1 click 4 key a key a key Escape");

        // Focusing and earlier pointer moves may report lines of their own, so the comparison
        // starts at the first known place.
        window.Hear("Escape up").SkipWhile(line => line != "0 Moved 100,600 0").ShouldBe(
        [
            "0 Moved 100,600 0", "0 Pressed 100,600 0", "0 Released 100,600 0",
            "0 Moved 110,600 0", "0 Pressed 110,600 1", "0 Released 110,600 1",
            "0 Pressed 110,600 0", "0 Released 110,600 0", "0 Pressed 110,600 0", "0 Released 110,600 0",
            "scroll 10",
            "A down", "A up", "A down", "A up", "Escape down", "Escape up",
        ]);
    }

    [Fact]
    public void What_the_window_manager_does_with_Alt_and_the_mouse_is_no_click()
    {
        screen.Demand();
        using var window = new PlayedWindow(screen, frameTime: 50);
        // The drag with Alt leaves no press behind, while the click with Super does. The final b
        // marks the end of what has to be heard.
        screen.Do($"{Window} windowfocus --sync %1 mousemove --window %1 100 120 keydown alt mousedown 1 mousemove_relative 60 60 mouseup 1 keyup alt"
            + " mousemove --window %1 100 120 keydown super click 1 keyup super key b");

        // This manager leaves clicks with Super to the program.
        window.Hear("B up").Where(line => line.Contains("Pressed") || line.Contains("Released") || line.Contains("down"))
            .ShouldBe(["LeftAlt down", "0 Pressed 100,600 0", "0 Released 100,600 0", "B down"]);
    }

    [Fact]
    public void A_held_key_is_let_go_also_after_another_layout_was_chosen()
    {
        screen.Demand();
        using var window = new PlayedWindow(screen);
        // One physical key changes its meaning while held. The release must name Q, which went
        // down, and the repeat must add no line; only the next press counts as A.
        PlayedWindow.Strike(SDL_Scancode.SDL_SCANCODE_Q, SDL_Keycode.SDLK_Q, isDown: true);
        PlayedWindow.Strike(SDL_Scancode.SDL_SCANCODE_Q, SDL_Keycode.SDLK_A, isDown: true, isRepeat: true);
        PlayedWindow.Strike(SDL_Scancode.SDL_SCANCODE_Q, SDL_Keycode.SDLK_A, isDown: false);
        PlayedWindow.Strike(SDL_Scancode.SDL_SCANCODE_Q, SDL_Keycode.SDLK_A, isDown: true);
        window.Hear("A down").Where(line => line.EndsWith("down") || line.EndsWith("up")).ShouldBe(["Q down", "Q up", "A down"]);
    }

    [Fact]
    public void Touches_arrive_with_their_place_first_and_never_as_a_mouse_too()
    {
        screen.Demand();
        using var window = new PlayedWindow(screen, frameTime: 200);
        // Touch places are fractions from the top left: 0.25, 0.25 becomes 320 and 720 - 180 =
        // 540. Finger 72 comes after 70 was lifted and takes over its number 1.
        PlayedWindow.Touch(SDL_EventType.SDL_EVENT_FINGER_DOWN, finger: 70, 0.25f, 0.25f);
        PlayedWindow.Touch(SDL_EventType.SDL_EVENT_FINGER_DOWN, finger: 71, 0.5f, 0.5f);
        PlayedWindow.Touch(SDL_EventType.SDL_EVENT_FINGER_UP, finger: 70, 0.25f, 0.25f);
        PlayedWindow.Touch(SDL_EventType.SDL_EVENT_FINGER_DOWN, finger: 72, 0.75f, 0.25f);
        PlayedWindow.Touch(SDL_EventType.SDL_EVENT_FINGER_CANCELED, finger: 71, 0.5f, 0.5f);
        PlayedWindow.Touch(SDL_EventType.SDL_EVENT_FINGER_UP, finger: 72, 0.75f, 0f);

        window.Hear("1 Released 960,720 0").Where(line => line[0] is '1' or '2').ShouldBe(
        [
            "1 Moved 320,540 0", "1 Pressed 320,540 0",
            "2 Moved 640,360 0", "2 Pressed 640,360 0",
            "1 Released 320,540 0",
            "1 Moved 960,540 0", "1 Pressed 960,540 0",
            "2 Cancelled 640,360 0",
            "1 Moved 960,720 0", "1 Released 960,720 0",
        ]);
    }

    [Fact]
    public void A_pinch_on_a_touch_pad_zooms_by_as_much_as_the_fingers_move()
    {
        screen.Demand();
        using var window = new PlayedWindow(screen);
        screen.Do($"{Window} windowfocus --sync %1 mousemove --window %1 100 120");
        // Pinch lines carry the pointer's place, so the move must have arrived before the first
        // pinch.
        window.Hear("0 Moved 100,600 0");
        // Every doubling counts 40: from 1 to 2 and from 2 to 4 give 40 each, from 4 to 1 gives
        // -80. The next pinch starts from 1 again, so 0.5 gives -40.
        PlayedWindow.Pinch(2, 4, 1);
        PlayedWindow.Pinch(0.5f);
        window.Hear("pinch 100,600 -40").Where(line => line.StartsWith("pinch"))
            .ShouldBe(["pinch 100,600 40", "pinch 100,600 40", "pinch 100,600 -80", "pinch 100,600 -40"]);
    }

    [Fact]
    public void What_happens_to_the_window_reaches_the_game()
    {
        screen.Demand();
        using var window = new PlayedWindow(screen);

        screen.Do($"{Window} windowsize %1 900 600");
        window.Hear("900x600");

        screen.Do($"{Window} windowfocus --sync %1 mousemove --window %1 50 50 mousedown 1 keydown a");
        window.Hear("A down");
        PlayedWindow.Focus(false);
        window.Hear("unfocused", "0 Cancelled 50,550 0", "A up");
        PlayedWindow.Focus(true);
        // The real button and key are still down from before the focus was lost, so they go up
        // first to be pressed afresh.
        screen.Do("mouseup 1 keyup a mousedown 1 keydown a");
        window.Hear("A down");
        screen.Do($"{Window} windowminimize %1");
        window.Hear("unfocused", "paused");

        // A minimized window isn't visible, so this search does without --onlyvisible.
        screen.Do("search --name ^Oskavel$ windowactivate %1");
        window.Hear("resumed", "focused", "0 Cancelled 50,550 0", "A up");
        screen.Do("mouseup 1 keyup a");

        screen.Do("key alt+F4");
        window.WaitForEnd();
        window.Hear("quitting");
        window.ExitCode.ShouldBe(0);
    }
}
