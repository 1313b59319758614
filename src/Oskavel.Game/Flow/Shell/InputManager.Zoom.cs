using System.Numerics;
using Oskavel.Engine.Input;
using Oskavel.Engine.Streams;
using Oskavel.Game.Core.Numbers;
using R3;

namespace Oskavel.Game.Flow.Shell;

/// <summary>Two fingers zoom and turn, and the wheel zooms.</summary>
public sealed partial class InputManager
{
    private readonly EventStream<(float Delta, bool JustStarted)> _onZoomDelta = new();
    private readonly EventStream<float> _onCameraRotation = new();
    private readonly EventStream<float> _onWheel = new();
    private readonly ReactiveValue<bool> _multitouchIsActive = new();
    private readonly Contact[] _contacts = [new(), new()];
    private float _multitouchDistance;
    private bool _isZoomInProcess;

    /// <summary>A second finger has joined the press at some time, so it is not a tap.</summary>
    private bool _hadTwoFingers;

    public ReadOnlyReactiveValue<bool> MultitouchIsActive => _multitouchIsActive;

    /// <summary>The zoom-out amount in centimetres of finger movement, and whether it begins a pinch.</summary>
    public Observable<(float Delta, bool JustStarted)> OnZoomDeltaAsObservable() => _onZoomDelta;

    /// <summary>How far two fingers have turned since they are down, in degrees; clockwise is positive.</summary>
    public Observable<float> OnCameraRotationAsObservable() => _onCameraRotation;

    /// <summary>The notches by which the wheel turns outside the interface, away from the player.</summary>
    public Observable<float> OnWheelAsObservable() => _onWheel;

    private void FollowContact(PointerEvent happened)
    {
        if (happened.Pointer is not (1 or 2))
            return;

        Contact contact = _contacts[happened.Pointer - 1];
        contact.Position = happened.Position;
        if (happened.Phase == PointerPhase.Moved)
        {
            if (_multitouchIsActive.Value)
                PinchAndTwist();
            return;
        }

        contact.IsPressed = happened.Phase == PointerPhase.Pressed;
        bool isActive = _contacts[0].IsPressed && _contacts[1].IsPressed;
        if (isActive)
            BeginPinch();
        _hadTwoFingers |= isActive;
        _multitouchIsActive.Value = isActive;
    }

    // From where the fingers are now: the first one may have dragged the board before the second came.
    private void BeginPinch()
    {
        foreach (Contact contact in _contacts)
            contact.Start = contact.Position;
        _multitouchDistance = FingerDistance();
        _isZoomInProcess = false;
    }

    private void PinchAndTwist()
    {
        if (_zoomEnabled.Value)
        {
            float distance = FingerDistance();
            float most = Config.MaxMultiTouchZoomAmount;
            float delta = Math.Clamp(_multitouchDistance - distance, -most, most);
            bool justStarted = !_isZoomInProcess;
            _multitouchDistance = distance;
            _isZoomInProcess = true;
            _onZoomDelta.Raise((delta, justStarted));
        }

        if (_rotationEnabled.Value)
        {
            Vector2 start = _contacts[1].Start - _contacts[0].Start;
            Vector2 now = _contacts[1].Position - _contacts[0].Position;
            _onCameraRotation.Raise(
                MathExt.SignedAngleBetween(start.ConvertToVector3(), now.ConvertToVector3(), Vector3.UnitY));
        }
    }

    private float FingerDistance() =>
        MathExt.ScreenPointsToRealScreenLength(Vector2.Distance(_contacts[0].Position, _contacts[1].Position));

    /// <summary>Turning the wheel towards the player zooms out. Over the interface it scrolls the interface instead.</summary>
    private void Scroll(PointerEvent happened)
    {
        // Ignores the jitter of worn wheels.
        const float LeastScroll = 1;
        float scroll = happened.Scroll.Y;
        if (MathF.Abs(scroll) <= LeastScroll || IsPointerOverUIObject(happened.Position))
            return;

        float notches = scroll / PointerEvent.WheelNotch;
        _onWheel.Raise(notches);
        if (_zoomEnabled.Value)
            _onZoomDelta.Raise((-notches * Config.WheelNotchZoomAmount, false));
    }

    private sealed class Contact
    {
        public bool IsPressed;
        public Vector2 Position;
        public Vector2 Start;
    }
}
