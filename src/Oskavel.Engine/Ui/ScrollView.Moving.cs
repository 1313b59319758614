/*
 * Moves the content by finger, wheel and inertia. The handlers take input: a drag shifts the
 * content at once, while the wheel only adds to a distance still to go. OnLateFrame does what
 * depends on time: during a drag it just measures the speed, afterwards it pays out the wheel
 * distance, glides or springs back, and then updates the fading edges. Beyond, the offset back
 * between the ends, decides at each step whether the content has gone too far.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui.Events;

namespace Oskavel.Engine.Ui;

public sealed partial class ScrollView
{
    // Beyond an end the content follows the finger only in part.
    private const float Resistance = 0.4f;
    private const float WheelEase = 16f;
    private const float LeastSpeed = 3f;

    private Vector2 _velocity;
    /// <summary>
    /// The distance that the wheel has asked for and the content has not covered yet.
    /// </summary>
    private Vector2 _wheelWay;
    private Vector2 _finger;
    private Vector2 _before;
    private bool _isDragged;
    /// <summary>
    /// Set from the start of a drag until the content rests between its ends; meanwhile it may lie
    /// beyond them.
    /// </summary>
    private bool _isThrown;

    /// <summary>Stops all movement where it is.</summary>
    public void Stop()
    {
        _velocity = _wheelWay = Vector2.Zero;
        _isDragged = _isThrown = false;
    }

    /// <summary>
    /// A touch halts the content, but _isThrown stays, so content caught beyond an end can still
    /// spring back.
    /// </summary>
    void IPressHandler.OnPress(UiPointer pointer) => _velocity = _wheelWay = Vector2.Zero;

    void IPressHandler.OnRelease(UiPointer pointer)
    {
    }

    // A view that moves along one axis leaves the other to its ancestors.
    bool IDragHandler.TakesDrag(UiPointer pointer)
    {
        Vector2 way = Vector2.Abs(pointer.Position - pointer.PressPosition);
        return Content.Alive() && (way.X > way.Y ? IsHorizontal : IsVertical);
    }

    void IDragHandler.OnDragBegin(UiPointer pointer)
    {
        _isDragged = _isThrown = true;
        _finger = pointer.In(Node);
        _before = Content!.AnchoredPosition;
    }

    void IDragHandler.OnDrag(UiPointer pointer)
    {
        // Stop also ends a running drag, for example when NormalizedPosition is set; the rest of
        // that drag then moves nothing.
        if (!_isDragged || !Content.Alive())
            return;

        Vector2 way = (pointer.In(Node) - _finger) * Axes;
        _finger = pointer.In(Node);
        Vector2 before = Vector2.Abs(Beyond(Content));
        Content.AnchoredPosition += way;
        Vector2 back = Beyond(Content);
        // Only what this step adds beyond an end is resisted: of 10 units 6 are taken back and 4
        // stay. The way back in follows the finger fully.
        Vector2 farther = Vector2.Max(Vector2.Abs(back) - before, Vector2.Zero);
        Content.AnchoredPosition += Elasticity > 0
            ? new Vector2(MathF.Sign(back.X), MathF.Sign(back.Y)) * farther * (1f - Resistance)
            : back;
    }

    void IDragHandler.OnDragEnd(UiPointer pointer) => _isDragged = false;

    void IScrollHandler.OnScroll(UiPointer pointer)
    {
        // The vertical wheel also scrolls a view that only moves horizontally.
        Vector2 turned = IsVertical || pointer.Scroll.X != 0 ? pointer.Scroll : new Vector2(pointer.Scroll.Y, 0);
        _wheelWay -= turned * Sensitivity * Axes;
    }

    protected override void OnLateFrame()
    {
        float time = Runtime.Current.Clock.RealDeltaTime;
        // Move divides by the time.
        if (time <= 0 || !Content.Alive())
            return;

        Move(Content, time);
        SoftenEdges(Content);
    }

    private void Move(UiNode content, float time)
    {
        if (_isDragged)
        {
            Vector2 speed = (content.AnchoredPosition - _before) / time;
            // Averaged over frames, so one uneven frame does not decide the throw, and a finger
            // that rests before letting go lowers the speed.
            _velocity = Vector2.Lerp(_velocity, speed, MathF.Min(1f, time * 15f));
            _before = content.AnchoredPosition;
            return;
        }

        if (_wheelWay != Vector2.Zero)
            TurnWheel(content, time);
        // Read after the wheel's step, so that without a throw any overshoot is undone in the same
        // frame.
        Vector2 back = Beyond(content);
        if (back == Vector2.Zero && _velocity == Vector2.Zero)
            _isThrown = false;
        else if (_isThrown && Elasticity > 0)
            content.AnchoredPosition += new Vector2(Glide(0, back.X, time), Glide(1, back.Y, time));
        else
            content.AnchoredPosition += back;
    }

    protected override void OnDisable() => Stop();

    // The content fades where it goes on beyond the window.
    private void SoftenEdges(UiNode content)
    {
        if (EdgeSoftness <= 0 || Get<Mask>() is not { } mask)
            return;
        Rect window = Node.Rect, moved = Node.RectOf(content);
        // Each side fades by as much as is hidden there: 10 hidden units fade over 10, and at an
        // end the fade is gone.
        mask.Softness = new Insets(
            Soft(window.X - moved.X), Soft(window.Y - moved.Y), Soft(moved.XMax - window.XMax), Soft(moved.YMax - window.YMax));

        float Soft(float hidden) => Math.Clamp(hidden, 0f, EdgeSoftness);
    }

    private void TurnWheel(UiNode content, float time)
    {
        // The exponential covers the same share in the same time at any frame rate, about 23% per
        // frame at 60 a second. It would never arrive, so the last unit is done at once.
        Vector2 way = _wheelWay.LengthSquared() < 1 ? _wheelWay : _wheelWay * (1f - MathF.Exp(-WheelEase * time));
        _wheelWay -= way;
        content.AnchoredPosition += way;
    }

    /// <summary>The distance along one axis in this frame: from inertia, or springing back from beyond an end.</summary>
    private float Glide(int axis, float back, float time)
    {
        float speed = _velocity[axis];
        float way;
        if (back != 0)
        {
            way = Smoothing.Step(0, back, ref speed, Elasticity, time);
            // Lands exactly on the end, so that Move can see the throw as over.
            if (MathF.Abs(back - way) < 0.1f)
                (way, speed) = (back, 0);
        }
        else
        {
            // With 0.135, a speed of 1000 is about 367 after half a second. Decay alone never
            // reaches zero, hence the cut at LeastSpeed.
            speed *= MathF.Pow(Deceleration, time);
            if (MathF.Abs(speed) < LeastSpeed)
                speed = 0;
            way = speed * time;
        }

        _velocity[axis] = speed;
        return way;
    }
}
