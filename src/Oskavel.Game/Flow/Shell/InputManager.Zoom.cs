using System.Numerics;
using Oskavel.Engine.App;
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
    private float _scroll;
    private double _scrolledAt;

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

        Contact contact = _contacts[happened.Pointer - 1], other = _contacts[2 - happened.Pointer];
        contact.MoveTo(happened.Position);
        if (happened.Phase == PointerPhase.Pressed)
            other.LetRest();
        if (happened.Phase != PointerPhase.Moved)
            contact.Hold(happened.Phase == PointerPhase.Pressed && !IsMeantForInterface(happened.Position));

        bool isActive = _contacts[0].Counts && _contacts[1].Counts;
        if (isActive && _multitouchIsActive.Value)
            PinchAndTwist();
        else if (isActive)
            BeginPinch();
        _hadTwoFingers |= isActive;
        _multitouchIsActive.Value = isActive;
    }

    /// <summary>The finger is on the interface, or rests, so another one may tap the board.</summary>
    private bool IsIdle(int pointer) => pointer is 1 or 2 && !_contacts[pointer - 1].Counts;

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
        if (IsPointerOverUIObject(happened.Position))
            return;

        if (happened.Phase == PointerPhase.Scrolled)
            _onWheel.Raise(happened.Scroll.Y / PointerEvent.WheelNotch);

        // Slow fingers on a touch pad send only small steps, which add up. The jitter of worn wheels doesn't get so far.
        const float LeastScroll = 1;
        const double LongestPause = 0.5;
        double now = Runtime.Current.Clock.ExactRealTime;
        _scroll = now - _scrolledAt > LongestPause ? happened.Scroll.Y : _scroll + happened.Scroll.Y;
        _scrolledAt = now;
        if (MathF.Abs(_scroll) <= LeastScroll)
            return;

        if (_zoomEnabled.Value)
            _onZoomDelta.Raise((-_scroll / PointerEvent.WheelNotch * Config.WheelNotchZoomAmount, false));
        _scroll = 0;
    }

    /// <summary>A finger, as far as it does something on the board.</summary>
    private sealed class Contact
    {
        // A finger that stays in one place for so many seconds only holds the device.
        private const double RestTime = 0.5;

        private bool _isHeld;
        private Vector2 _restPlace;
        private double _restsSince;

        /// <summary>It is pressed on the board, and doesn't rest there beside the finger that plays.</summary>
        public bool Counts { get; private set; }

        public Vector2 Position { get; private set; }

        public Vector2 Start { get; set; }

        public void Hold(bool isHeld)
        {
            _isHeld = Counts = isHeld;
            StayFrom(Position);
        }

        public void MoveTo(Vector2 position)
        {
            Position = position;
            if (!Runtime.Current.Screen.IsDrag(_restPlace, position))
                return;

            Counts = _isHeld;
            StayFrom(position);
        }

        /// <summary>Another finger comes. Until this one moves again, that one plays alone if this one has rested.</summary>
        public void LetRest() => Counts &= Runtime.Current.Clock.ExactRealTime - _restsSince < RestTime;

        private void StayFrom(Vector2 place) => (_restPlace, _restsSince) = (place, Runtime.Current.Clock.ExactRealTime);
    }
}
