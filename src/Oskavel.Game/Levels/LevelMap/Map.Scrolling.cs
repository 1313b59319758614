/*
 * Turns pointer and wheel input into a focus position along the map's z axis, and a tap into a
 * call on the object it hits. Press records where the pointer and the map were, Move scrolls
 * relative to that pair, and Release counts as a tap only if no drag was detected in between.
 */
using System.Numerics;
using Oskavel.Engine.Physics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Shell;
using R3;

namespace Oskavel.Game.Levels.LevelMap;

/// <summary>A drag and the wheel scroll the map, a tap goes to what stands there.</summary>
public sealed partial class Map
{
    private const float UnitsPerNotch = 5;
    private const float TapReach = 100;

    [Peer] private InputManager _inputManager = null!;
    private bool _inputIsActive;
    /// <summary>
    /// Stays set until the next press or release, so a pointer that returns to its start still ends
    /// a drag.
    /// </summary>
    private bool _dragDetected;
    private Vector2 _pointerDownVpPos;
    private float _pointerDownMapPos;

    public void ScrollByWheel(float notches) => SetFocusPosition(_mapPosition.Value + notches * UnitsPerNotch);

    /// <param name="upwards">How far the map is pulled, in parts of the view's height.</param>
    public void ScrollByDrag(float upwards) => SetFocusPosition(_mapPosition.Value - upwards * Config.GetSettings().MapLengthInScreen);

    private void FollowInput()
    {
        WhileShown(_inputManager.OnPointerMainViewPortDownAsObservable(), Press);
        WhileShown(_inputManager.OnPointerMainViewPortAsObservable(), Move);
        WhileShown(_inputManager.OnPointerMainViewPortUpAsObservable(), Release);
        WhileShown(_inputManager.OnWheelAsObservable(), ScrollByWheel);

        // The subscriptions last until the map is destroyed; input that comes while its object is
        // inactive is dropped here.
        void WhileShown<T>(Observable<T> input, Action<T> answer) =>
            input.Where(_ => Object.IsActive).Subscribe(answer).AddTo(_compositeDisposable);
    }

    private void Press(Vector2 viewport)
    {
        // The previous release may never have arrived, as after a press with two fingers.
        (_inputIsActive, _dragDetected) = (true, false);
        (_pointerDownVpPos, _pointerDownMapPos) = (viewport, _mapPosition.Value);
    }

    private void Move(Vector2 viewport)
    {
        if (!_inputIsActive)
            return;

        MapSettings settings = Config.GetSettings();
        _dragDetected |= Vector2.Distance(viewport, _pointerDownVpPos) > settings.DragDetectionVpThreshold;
        // Measured from the press and not from the last move, so the map returns when the pointer
        // does. With a MapLengthInScreen of 20, going up from 0.4 to 0.5 lowers the focus by 2.
        SetFocusPosition(_pointerDownMapPos - (viewport.Y - _pointerDownVpPos.Y) * settings.MapLengthInScreen);
    }

    private void Release(Vector2 viewport)
    {
        if (_inputIsActive && !_dragDetected)
            TryToInteract(viewport);
        _inputIsActive = _dragDetected = false;
    }

    /// <summary>
    /// True means that a collider was hit, even if it carries no IInteractable.
    /// </summary>
    private bool TryToInteract(Vector2 viewport)
    {
        if (!Rays.TryHit(_gameCamera.ViewportRay(viewport), TapReach, Layers.Mask("Interactable"), out RayHit hit))
            return false;

        hit.Collider.Get<IInteractable>()?.Interact();
        return true;
    }
}
