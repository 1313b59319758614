/*
 * Checks that pointer and key events pushed into the input queue reach their listeners completely
 * and in order. The constructor subscribes two listeners that write each event as text into a
 * shared list. The tests push events, run a frame, and compare that list or the queue's record of
 * what is held.
 */
using System.Numerics;
using Oskavel.Engine.Input;

namespace Oskavel.Engine.Tests.Input;

public class InputQueueTests : IDisposable
{
    private readonly TestGame _game = new();
    private readonly List<string> _heard = [];

    public InputQueueTests()
    {
        // Written as phase, pointer and button, so "Pressed 1/0" is pointer 1 with button 0.
        Queue.Pointer += pointer => _heard.Add($"{pointer.Phase} {pointer.Pointer}/{pointer.Button}");
        Queue.KeyChanged += key => _heard.Add($"{key.Key} {(key.IsDown ? "down" : "up")}");
    }

    private InputQueue Queue => _game.Runtime.Input;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_press_and_its_release_within_one_frame_are_two_events()
    {
        Press();
        Release();
        Queue.Push(new KeyEvent(Key.R, true));
        Queue.Push(new KeyEvent(Key.R, false));
        _game.Step();

        _heard.ShouldBe(["Pressed 0/0", "Released 0/0", "R down", "R up"]);
    }

    [Fact]
    public void Letting_go_covers_what_was_pressed_in_the_same_frame_and_is_heard_once()
    {
        Press(pointer: 1);
        Queue.Push(new KeyEvent(Key.Left, true));
        // The presses before this have not yet been through a frame, but must still be let go. The
        // pointer ends as Cancelled, and the real releases pushed afterwards must add nothing.
        Queue.ReleaseAll();
        Release(pointer: 1);
        Queue.Push(new KeyEvent(Key.Left, false));
        _game.Step();

        _heard.ShouldBe(["Pressed 1/0", "Left down", "Cancelled 1/0", "Left up"]);
        Queue.Pressed.ShouldBeEmpty();
        Queue.IsDown(Key.Left).ShouldBeFalse();
    }

    [Fact]
    public void A_mouse_is_held_until_its_last_button_is_up()
    {
        Press(button: 0);
        Press(button: 1);
        Release(button: 1);
        _game.Step();
        // Pressed lists pointers, not buttons: pointer 0 stays in it because its button 0 is still
        // down.
        Queue.Pressed.ShouldBe([0]);

        Release(button: 0);
        _game.Step();
        Queue.Pressed.ShouldBeEmpty();
    }

    [Fact]
    public void A_listener_that_fails_costs_nobody_else_an_event()
    {
        int clicks = 0;
        // It throws for the press and again for the release, hence two exceptions below, while the
        // listener on the other event still counts both.
        Queue.Pointer += _ => throw new InvalidOperationException("broken listener");
        Queue.InterfacePointer += _ => clicks++;
        Press();
        Release();
        _game.Step();

        clicks.ShouldBe(2);
        _game.TakeExceptions().Count.ShouldBe(2);
    }

    private void Press(int pointer = 0, int button = 0) =>
        Queue.Push(new PointerEvent(PointerPhase.Pressed, Vector2.One, pointer, button));

    private void Release(int pointer = 0, int button = 0) =>
        Queue.Push(new PointerEvent(PointerPhase.Released, Vector2.One, pointer, button));
}
