/*
 * Handle takes one input event at a time, updates the pointer it belongs to, and leads it through
 * press, drag and release. The node under the pointer comes from the hit test, HandlerAbove finds
 * the nearest component that handles the event, and Tell calls it. Each pointer remembers the
 * handlers it took at the press, so later events reach those wherever it has moved. Hovering is
 * brought up to date by Step, which has to run once a frame, and also at presses and when a finger
 * lifts.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Input;
using Oskavel.Engine.Scenes;

namespace Oskavel.Engine.Ui.Events;

/// <summary>Turns what mouse and fingers do into presses, clicks, drags and scrolls of nodes.</summary>
internal sealed class PointerRouter(InputQueue input, HitTest hits)
{
    // Two taps that are no farther apart are a double tap.
    private const float DoubleTapInches = 0.15f;
    private const double DoubleTapTime = 0.5;

    private readonly Dictionary<int, UiPointer> _pointers = [];
    /// <summary>
    /// The click that a double tap is measured against. Only an accepted press clears it, so after
    /// a refused tap the next one is still compared with the same click.
    /// </summary>
    private (IClickHandler? Taker, Vector2 Position, double Time) _lastClick;
    private bool _hasMoved;

    /// <summary>Also correct before the press has been delivered to the interface.</summary>
    public bool BeganOnInterface(int pointer)
    {
        // Target is fixed while a pointer is pressed, so the answer stays the same even if the
        // pointer has since left the interface.
        if (_pointers.TryGetValue(pointer, out UiPointer? known) && known.IsPressed)
            return known.Target != null;
        return input.Pressed.Contains(pointer) && hits.At(input.PositionOf(pointer)) != null;
    }

    /// <summary>
    /// The player can't have meant what is here now: it hasn't been there long enough, or this is the second tap of a double tap,
    /// which means what took the first one. Where nothing of the interface is, that goes for the game itself.
    /// </summary>
    public bool IsMeantForAnother(Vector2 press)
    {
        // The taker may be null. If a click closes a window and a second tap lands on the bare
        // game 0.2 seconds later, null differs from the last taker and the tap is refused.
        IClickHandler? taker = HandlerAbove<IClickHandler>(hits.At(press));
        return taker is { TakesPress: false } || (taker != _lastClick.Taker && IsSecondTap(press));
    }

    public void Handle(PointerEvent happened)
    {
        if (!_pointers.TryGetValue(happened.Pointer, out UiPointer? pointer))
            _pointers[happened.Pointer] = pointer = new UiPointer(happened.Pointer);

        // The position is set before the phase is handled, because the hit tests and the start of
        // a press read it.
        pointer.MoveTo(happened.Position);
        switch (happened.Phase)
        {
            case PointerPhase.Moved:
                _hasMoved = true;
                Move(pointer);
                break;
            case PointerPhase.Pressed when happened.Button == 0:
                Press(pointer);
                break;
            case PointerPhase.Released when happened.Button == 0:
                Release(pointer, mayClick: true);
                break;
            case PointerPhase.Pressed when happened.Button == 1:
                pointer.RightClicks = HandlerAbove<IRightClickHandler>(hits.At(pointer.Position));
                break;
            case PointerPhase.Released when happened.Button == 1:
                if (pointer.RightClicks == HandlerAbove<IRightClickHandler>(hits.At(pointer.Position)))
                    Tell(pointer.RightClicks, pointer, static (to, p) => to.OnRightClick(p));
                pointer.RightClicks = null;
                break;
            case PointerPhase.Cancelled:
                Release(pointer, mayClick: false);
                break;
            case PointerPhase.Scrolled:
                pointer.Scroll = happened.Scroll;
                Tell(HandlerAbove<IScrollHandler>(hits.At(pointer.Position)), pointer, static (to, p) => to.OnScroll(p));
                break;
        }
    }

    /// <summary>Many moves arrive between two frames; enter and leave are computed once a frame.</summary>
    public void Step()
    {
        if (!_hasMoved)
            return;
        _hasMoved = false;
        foreach (UiPointer pointer in _pointers.Values)
        {
            // The mouse hovers all the time, a finger only while it touches the screen.
            if (pointer.Id == 0 || pointer.IsPressed)
                Hover(pointer, hits.At(pointer.Position));
        }
    }

    private void Press(UiPointer pointer)
    {
        // A press that arrives while another is held ends that one first, without a click, so its
        // handler still gets its release.
        if (pointer.IsPressed)
            Release(pointer, mayClick: false);

        UiNode? hit = hits.At(pointer.Position);
        Hover(pointer, hit);
        pointer.BeginPress();
        pointer.Target = hit;
        // A refused press stays pressed with a target but gets no press or click handler. Its
        // release therefore clicks nothing, though it can still become a drag.
        if (IsMeantForAnother(pointer.Position))
            return;

        _lastClick = default;
        pointer.Presses = HandlerAbove<IPressHandler>(hit);
        pointer.Clicks = HandlerAbove<IClickHandler>(hit);
        Tell(pointer.Presses, pointer, static (to, p) => to.OnPress(p));
    }

    private void Move(UiPointer pointer)
    {
        if (!pointer.IsPressed)
            return;

        if (!pointer.IsDragging && Runtime.Current.Screen.IsDrag(pointer.PressPosition, pointer.Position))
            BeginDrag(pointer);
        if (pointer.IsDragging)
            Tell(pointer.Drags, pointer, static (to, p) => to.OnDrag(p));
    }

    private void BeginDrag(UiPointer pointer)
    {
        IDragHandler? taker = HandlerAbove<IDragHandler>(pointer.Target);
        // A handler that declines passes the drag to the nearest one above its own node. The cast
        // holds because HandlerAbove only returns components.
        while (taker != null && !taker.TakesDrag(pointer))
            taker = HandlerAbove<IDragHandler>(((Component)taker).Object.Parent);
        // IsDragging stays false here, so the next move asks again and the release may still
        // click.
        if (taker == null)
            return;

        // What one finger drags, the next one takes over, because it can't follow both.
        foreach (UiPointer other in _pointers.Values)
        {
            // The other pointer keeps IsDragging but loses its handler, so its further moves reach
            // nobody and its release doesn't click.
            if (other.Drags == taker)
                EndDrag(other);
        }

        pointer.IsDragging = true;
        pointer.Drags = taker;
        // The press handler gets its release now, unless it is also the one that drags. EndPress
        // clears it, so the real release doesn't tell it again.
        if (pointer.Presses != null && pointer.Presses != taker)
            EndPress(pointer);
        Tell(taker, pointer, static (to, p) => to.OnDragBegin(p));
    }

    private void Release(UiPointer pointer, bool mayClick)
    {
        if (!pointer.IsPressed)
            return;

        // Found before any handler runs, since OnRelease may change what lies under the pointer.
        UiNode? hit = hits.At(pointer.Position);
        IClickHandler? clicked = HandlerAbove<IClickHandler>(hit);
        EndPress(pointer);
        if (pointer.IsDragging)
            EndDrag(pointer);
        else if (mayClick && clicked is { TakesPress: true } && clicked == pointer.Clicks)
            Click(pointer, clicked);

        pointer.IsPressed = false;
        pointer.IsDragging = false;
        pointer.Clicks = null;
        pointer.Target = null;
        // A lifted finger is over nothing, so what it hovered is told that it left.
        if (pointer.Id != 0)
            Hover(pointer, null);
    }

    private void Click(UiPointer pointer, IClickHandler clicked)
    {
        _lastClick = (clicked, pointer.Position, Runtime.Current.Clock.ExactRealTime);
        Tell(clicked, pointer, static (to, p) => to.OnClick(p));
    }

    /// <summary>
    /// The distance scales with the screen: at 160 dots per inch, taps less than 24 pixels apart
    /// count as a double tap.
    /// </summary>
    private bool IsSecondTap(Vector2 press) =>
        _lastClick.Taker != null
        && Runtime.Current.Clock.ExactRealTime - _lastClick.Time < DoubleTapTime
        && Vector2.Distance(press, _lastClick.Position) < DoubleTapInches * Runtime.Current.Screen.Dpi;

    private static void EndDrag(UiPointer pointer)
    {
        // Cleared before the call, so a handler that leads back here isn't told twice.
        IDragHandler? dragged = pointer.Drags;
        pointer.Drags = null;
        Tell(dragged, pointer, static (to, p) => to.OnDragEnd(p));
    }

    private static void EndPress(UiPointer pointer)
    {
        IPressHandler? pressed = pointer.Presses;
        pointer.Presses = null;
        Tell(pressed, pointer, static (to, p) => to.OnRelease(p));
    }

    private static void Hover(UiPointer pointer, UiNode? hit)
    {
        if (!pointer.IsPressed)
            pointer.Target = hit;
        IHoverHandler? entered = HandlerAbove<IHoverHandler>(hit);
        // Moving between children of one hover handler changes nothing, so it gets no exit and
        // enter.
        if (entered == pointer.Hovers)
            return;

        IHoverHandler? left = pointer.Hovers;
        pointer.Hovers = entered;
        Tell(left, pointer, static (to, p) => to.OnExit(p));
        Tell(entered, pointer, static (to, p) => to.OnEnter(p));
    }

    private static T? HandlerAbove<T>(SceneObject? at) where T : class
    {
        // The search begins at the node itself. On one node, the first matching component that is
        // on wins.
        for (; at != null; at = at.Parent)
        {
            foreach (Component component in at.ComponentList)
            {
                if (component is T handler && component is { IsOn: true, IsDestroyed: false })
                    return handler;
            }
        }

        return null;
    }

    // A handler's exception must not keep the pointer from being released.
    private static void Tell<T>(T? handler, UiPointer pointer, Action<T, UiPointer> what) where T : class
    {
        if (handler is not Component component || !component.Alive())
            return;
        try
        {
            what(handler, pointer);
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
    }
}
