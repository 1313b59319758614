using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Streams;
using R3;

namespace Oskavel.Game.Flow.Game;

/// <summary>The point that the player looks at and the direction of the view. The camera follows both.</summary>
public sealed partial class GameManager
{
    private readonly ReactiveValue<Vector3> _focusPosition = new();
    private readonly ReactiveValue<Vector3> _focusDirection = new();
    private readonly ReactiveValue<float> _currentCameraRotationAngle = new();
    private readonly ReactiveValue<float> _mapFocusPosition = new();
    private float _startCameraRotationAngle;

    public ReadOnlyReactiveValue<Vector3> FocusPosition => _focusPosition;
    public ReadOnlyReactiveValue<Vector3> FocusDirection => _focusDirection;

    /// <summary>How far the view is turned, in degrees.</summary>
    public ReadOnlyReactiveValue<float> CameraRotation => _currentCameraRotationAngle;

    /// <summary>Where the level map is scrolled to, along z.</summary>
    public ReadOnlyReactiveValue<float> MapFocusPosition => _mapFocusPosition;

    /// <summary>The view follows the land.</summary>
    public bool CameraFocusEnabled { get; set; }

    /// <summary>A lesson keeps the view on one point.</summary>
    public bool IsFocusPositionBlocked { get; private set; }

    /// <summary>Does nothing while the focus is blocked.</summary>
    public void SetFocusPosition(Vector3 position)
    {
        if (!IsFocusPositionBlocked)
            _focusPosition.Value = position;
    }

    public void BlockFocusPosition(bool isBlocked) => IsFocusPositionBlocked = isBlocked;

    public void SetFocusDirection(Vector3 direction) => _focusDirection.Value = direction;

    /// <param name="rotationEulerAngles">From straight ahead, in degrees.</param>
    public void SetFocusRotation(float rotationEulerAngles) =>
        SetFocusDirection(Vector3.Transform(Vector3.UnitZ, Rotations.AboutY(rotationEulerAngles)));

    public void SetMapFocusPosition(float position) => _mapFocusPosition.Value = position;

    private void FollowCameraRotation()
    {
        _inputManager.MultitouchIsActive
            .Where(static isActive => isActive)
            .Subscribe(_ =>
            {
                _startCameraRotationAngle = _currentCameraRotationAngle.Value;
                _cameraController.ResetCameraRotation(); // Fingers that only rest there report no turn of their own.
            })
            .AddTo(_compositeDisposable);
        _cameraController.RotationFactor.Subscribe(factor =>
        {
            _currentCameraRotationAngle.Value = _startCameraRotationAngle - factor;
            SetFocusRotation(_currentCameraRotationAngle.Value);
        }).AddTo(_compositeDisposable);
    }

    private void FollowBoard() => _gridBehaviour.OnAfterGridCreatedAsObservable()
        .Subscribe(_ => SetFocusPosition(_gridBehaviour.StartGridPosition.WorldPosition()))
        .AddTo(_compositeDisposable);

    /// <summary>Moves the view opposite to a drag, but never far beyond the board.</summary>
    private void Pan(Vector3 dragged)
    {
        Bounds board = _gridBehaviour.GetGridBounds;
        Vector3 reach = board.Size / 2 + new Vector3(Config.FocusMaxDistance);
        Vector3 focus = Vector3.Clamp(_focusPosition.Value - dragged, board.Center - reach, board.Center + reach);
        SetFocusPosition(focus with { Y = dragged.Y });
    }
}
