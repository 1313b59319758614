using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Input;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Cameras;

namespace Oskavel.Game.Flow.Shell;

/// <summary>
/// Turns what mouse, fingers and keys do into streams: presses and drags as points on the ground of the board, zooming and
/// turning as amounts. What begins on the interface never shows as a press on the board. Subscribers decide what is a tap and
/// what a drag moves.
/// </summary>
[Order(-1)]
public sealed partial class InputManager : ManagerBase<InputManagerConfig>
{
    private readonly ReactiveValue<bool> _dragEnabled = new(true);
    private readonly ReactiveValue<bool> _rotationEnabled = new(true);
    private readonly ReactiveValue<bool> _zoomEnabled = new(true);
    private ulong _interfaceLayers;

    public ReadOnlyReactiveValue<bool> DragEnabled => _dragEnabled;
    public ReadOnlyReactiveValue<bool> RotationEnabled => _rotationEnabled;
    public ReadOnlyReactiveValue<bool> ZoomEnabled => _zoomEnabled;

    /// <summary>The last press came from a finger, not from a mouse.</summary>
    public bool UsesTouch { get; private set; }

    private Camera? GameCamera => field ??= Runtime.Current.World.Find<CameraController>()?.GetCamera();

    /// <summary>Drags are still published; subscribers that move something must check this flag.</summary>
    public void SetDragEnabled(bool isEnabled) => _dragEnabled.Value = isEnabled;

    public void SetRotationEnabled(bool isEnabled) => _rotationEnabled.Value = isEnabled;

    public void SetZoomEnabled(bool isEnabled) => _zoomEnabled.Value = isEnabled;

    public bool IsPointerOverUIObject(Vector2 screenPos) => Interface.IsOver(screenPos, _interfaceLayers);

    /// <summary>The ground point at a viewport position; the origin if the ray misses the ground.</summary>
    public Vector3 ViewPortPosToWorldGroundPos(Vector2 viewportPos) =>
        GameCamera?.ViewportRay(viewportPos).TryHitHeight(0, out Vector3 point) == true ? point : Vector3.Zero;

    /// <summary>Releases all held input, because whatever covers the window receives the real releases.</summary>
    public void ReloadInput() => Runtime.Current.Input.ReleaseAll();

    protected override void OnWake()
    {
        base.OnWake();
        _interfaceLayers = Layers.All & ~Layers.Mask("Ignore Raycast");
    }

    protected override void OnEnable()
    {
        Runtime.Current.Input.Pointer += HandlePointer;
        Runtime.Current.Input.KeyChanged += HandleKey;
    }

    protected override void OnDisable()
    {
        Runtime.Current.Input.Pointer -= HandlePointer;
        Runtime.Current.Input.KeyChanged -= HandleKey;
    }

    private void HandlePointer(PointerEvent happened)
    {
        if (happened.Phase == PointerPhase.Pressed)
            UsesTouch = happened.Pointer != 0;
        FollowContact(happened);
        switch (happened.Phase)
        {
            case PointerPhase.Moved when _pointer == null || _pointer == happened.Pointer:
                Move(happened.Position);
                break;
            case PointerPhase.Pressed when happened.Button == 0 && (_pointer == null || IsIdle(_pointer.Value)):
                if (_pointer != null)
                    Release(_curHandlingPos, isClean: false);
                _pointer = happened.Pointer;
                Press(happened.Position);
                break;
            case PointerPhase.Released when _pointer == happened.Pointer && happened.Button == 0:
            case PointerPhase.Cancelled when _pointer == happened.Pointer:
                _pointer = null;
                Release(happened.Position, isClean: happened.Phase == PointerPhase.Released);
                break;
            case PointerPhase.Scrolled or PointerPhase.Pinched:
                Scroll(happened);
                break;
        }
    }
}
