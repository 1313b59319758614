using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Numbers;
using R3;

namespace Oskavel.Game.Flow.Shell;

/// <summary>One press at a time, of the mouse or of the first finger.</summary>
public sealed partial class InputManager
{
    private readonly EventStream<Unit> _onPointerDown = new();
    private readonly EventStream<Unit> _onPointerUp = new();
    private readonly EventStream<Vector3> _onPointerDownWorld = new();
    private readonly EventStream<Vector3> _onClickWorld = new();
    private readonly EventStream<Unit> _onPointerUpWorld = new();
    private readonly EventStream<Vector3> _onWorldDragStarted = new();
    private readonly EventStream<Vector3> _onDragWorld = new();
    private readonly EventStream<Vector3> _onWorldDragDelta = new();
    private readonly EventStream<Unit> _onWorldDragComplete = new();
    private readonly EventStream<Vector2> _onPointerMainViewPort = new();
    private readonly EventStream<Vector2> _onPointerMainViewPortDown = new();
    private readonly EventStream<Vector2> _onPointerMainViewPortUp = new();
    private readonly EventStream<Vector2> _onPointerMainScreenDown = new();
    private readonly EventStream<Vector2> _onDragMainScreen = new();
    private readonly EventStream<Vector2> _onDragMainViewport = new();

    /// <summary>The pointer that is pressed; null between presses.</summary>
    private int? _pointer;

    private Vector2 _pressPosition;
    private Vector2 _curHandlingPos;

    /// <summary>The press began outside the interface.</summary>
    private bool _isHandling;

    /// <summary>It hit the ground, not the sky.</summary>
    private bool _isOnGround;

    /// <summary>
    /// The press, or else the last one, has moved too far for a tap, and stays a drag. The streams below report every move.
    /// </summary>
    public bool IsDrag { get; private set; }

    /// <summary>The mouse or a finger is pressed. A finger that only rests beside the one that plays doesn't count.</summary>
    public bool IsPressed => _pointer != null;

    private static Vector2 ScreenSize => new(Runtime.Current.Screen.Width, Runtime.Current.Screen.Height);

    /// <summary>Every press, also on the interface.</summary>
    public Observable<Unit> OnPointerDown => _onPointerDown;

    /// <summary>Every release, wherever it happens.</summary>
    public Observable<Unit> OnPointerUp => _onPointerUp;

    /// <summary>A press on the ground, then the click and the start of a drag there: always these three, in this order.</summary>
    public Observable<Vector3> OnPointerDownWorldAsObservable() => _onPointerDownWorld;

    public Observable<Vector3> OnClickWorldAsObservable() => _onClickWorld;

    public Observable<Vector3> OnWorldDragStartedAsObservable() => _onWorldDragStarted;

    /// <summary>
    /// Raised when a press outside the interface is also released outside it. Not raised when a second finger took part or the
    /// system cancelled the pointer.
    /// </summary>
    public Observable<Unit> OnPointerUpWorldAsObservable() => _onPointerUpWorld;

    public Observable<Unit> OnWorldDragCompleteAsObservable() => _onWorldDragComplete;

    /// <summary>How far a drag went over the ground, seen from the camera: x to its right, z away from it.</summary>
    public Observable<Vector3> OnWorldDragDeltaAsObservable() => _onWorldDragDelta;

    /// <summary>The point of the ground under a drag.</summary>
    public Observable<Vector3> OnDragWorldAsObservable() => _onDragWorld;

    // The same in viewport units, or in pixels

    public Observable<Vector2> OnPointerMainViewPortDownAsObservable() => _onPointerMainViewPortDown;

    public Observable<Vector2> OnPointerMainViewPortAsObservable() => _onPointerMainViewPort;

    public Observable<Vector2> OnPointerMainViewPortUpAsObservable() => _onPointerMainViewPortUp;

    public Observable<Vector2> OnPointerMainScreenDownAsObservable() => _onPointerMainScreenDown;

    public Observable<Vector2> OnDragMainScreenAsObservable() => _onDragMainScreen;

    public Observable<Vector2> OnDragMainViewportAsObservable() => _onDragMainViewport;

    private void Press(Vector2 position)
    {
        _pressPosition = _curHandlingPos = position;
        IsDrag = false;
        _isHandling = !IsMeantForInterface(position);
        _hadTwoFingers = _multitouchIsActive.Value;
        _onPointerDown.Raise(Unit.Default);
        if (!_isHandling)
        {
            GameDebug.Log("Clicked over UI!");
            return;
        }

        _onPointerMainViewPortDown.Raise(position / ScreenSize);
        _onPointerMainScreenDown.Raise(position);
        _isOnGround = TryGetGround(position, out Vector3 point);
        if (!_isOnGround)
            return;

        _onPointerDownWorld.Raise(point);
        _onClickWorld.Raise(point);
        _onWorldDragStarted.Raise(point);
    }

    private void Move(Vector2 position)
    {
        Vector2 before = _curHandlingPos;
        _curHandlingPos = position;
        if (!_isHandling)
            return;

        IsDrag |= Runtime.Current.Screen.IsDrag(_pressPosition, position);
        _onDragMainScreen.Raise(position - before);
        _onDragMainViewport.Raise((position - before) / ScreenSize);
        _onPointerMainViewPort.Raise(position / ScreenSize);
        if (!TryGetGround(before, out Vector3 from) || !TryGetGround(position, out Vector3 point))
            return;

        _onWorldDragDelta.Raise(Vector3.Transform(point - from, Rotations.AboutY(-GameCamera!.Object.Euler.Y)));
        _onDragWorld.Raise(point);
    }

    private void Release(Vector2 position, bool isClean)
    {
        bool isHandled = _isHandling && isClean && !_hadTwoFingers && !IsPointerOverUIObject(position);
        _isHandling = false;
        _onPointerUp.Raise(Unit.Default);
        if (!isHandled)
            return;

        _handlingDirection.Value = Directions.None;
        _onPointerMainViewPortUp.Raise(position / ScreenSize);
        if (!_isOnGround)
            return;

        _onPointerUpWorld.Raise(Unit.Default);
        _onWorldDragComplete.Raise(Unit.Default);
    }

    private bool IsMeantForInterface(Vector2 press) => IsPointerOverUIObject(press) || Interface.IsMeantForAnother(press);

    private bool TryGetGround(Vector2 screen, out Vector3 point)
    {
        point = default;
        return GameCamera?.ScreenRay(screen).TryHitHeight(0, out point) == true;
    }
}
