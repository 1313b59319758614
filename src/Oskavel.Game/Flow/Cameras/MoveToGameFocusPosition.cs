using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Shell;

namespace Oskavel.Game.Flow.Cameras;

/// <summary>
/// Follows the point of the board that the player looks at, softly, and faces as the player does. It follows a tile that is being
/// laid only as far as <see cref="RoomAroundTile"/> says, and stands still beneath a finger.
/// </summary>
public sealed class MoveToGameFocusPosition : Component
{
    /// <summary>Seconds after which nothing more is expected to open over a new tile.</summary>
    private const float RoomSettles = 0.5f;

    private GameManager _gameManager = null!;
    private CameraController _cameraController = null!;
    private InputManager _inputManager = null!;
    private RoomAroundTile _room = null!;
    private (Vector3 Position, float? TileFocusedAt) _focus;
    private Vector3 _target;
    private Vector3 _velocity;
    private float _turnVelocity;
    private bool _isDragged;

    /// <summary>In these states it glides; in others it is there at once.</summary>
    public IReadOnlyList<GameStates> GameStates { get; set; } = [];

    /// <summary>How softly it goes to a point that the game chose, as <see cref="Smoothing"/> takes it.</summary>
    public float PositionDamping { get; set; } = 1;

    /// <summary>The same while the player drags the board, which should stay under the finger.</summary>
    public float DragDamping { get; set; } = 1;

    /// <summary>How softly it turns.</summary>
    public float TurnDamping { get; set; }

    protected override void OnWake()
    {
        _gameManager = Runtime.Current.World.Require<GameManager>();
        _cameraController = Runtime.Current.World.Require<CameraController>();
        _inputManager = Runtime.Current.World.Require<InputManager>();
        _room = new RoomAroundTile();
    }

    protected override void OnLateFrame()
    {
        bool isSoft = GameStates.Contains(_gameManager.GameState.Value);
        float seconds = Runtime.Current.Clock.DeltaTime;
        FollowFocus();

        Vector3 position = Object.Position;
        if (!isSoft || _isDragged || !_inputManager.IsBoardPressed)
            position = Smoothing.Step(position, _target, ref _velocity, !isSoft ? 0 : _isDragged ? DragDamping : PositionDamping, seconds);
        else
            _velocity = Vector3.Zero;

        float facing = Rotations.LookAlong(_gameManager.FocusDirection.Value).ToEuler().Y;
        float yaw = Smoothing.StepAngle(Object.Euler.Y, facing, ref _turnVelocity, isSoft ? TurnDamping : 0, seconds);
        Object.SetPlace(position, Rotations.AboutY(yaw));
    }

    private void FollowFocus()
    {
        (Vector3 Position, float? TileFocusedAt) focus = (_gameManager.FocusPosition.Value, _gameManager.TileFocusedAt);
        if (focus != _focus)
        {
            (_focus, _target) = (focus, focus.Position);
            _isDragged = _inputManager.IsBoardPressed;
            _room.Begin(Object.Position, focus.Position);
        }

        if (Runtime.Current.Clock.Time - focus.TileFocusedAt <= RoomSettles && _cameraController.GetCamera() is { } camera)
            _target = _room.FindView(camera, Object.Position);
    }
}
