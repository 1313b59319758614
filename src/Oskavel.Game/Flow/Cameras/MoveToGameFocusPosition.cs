using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Shell;

namespace Oskavel.Game.Flow.Cameras;

/// <summary>Follows the point of the board that the player looks at, softly, and faces as the player does.</summary>
public sealed class MoveToGameFocusPosition : Component
{
    [Peer] private GameManager _gameManager = null!;
    [Peer] private InputManager _inputManager = null!;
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

    protected override void OnLateFrame()
    {
        if (_target != _gameManager.FocusPosition.Value)
        {
            _target = _gameManager.FocusPosition.Value;
            _isDragged = _inputManager.IsPressed;
        }

        bool isSoft = GameStates.Contains(_gameManager.GameState.Value);
        float damping = !isSoft ? 0 : _isDragged ? DragDamping : PositionDamping;
        float seconds = Runtime.Current.Clock.DeltaTime;
        Vector3 position = Smoothing.Step(Object.Position, _target, ref _velocity, damping, seconds);
        float facing = Rotations.LookAlong(_gameManager.FocusDirection.Value).ToEuler().Y;
        float yaw = Smoothing.StepAngle(Object.Euler.Y, facing, ref _turnVelocity, isSoft ? TurnDamping : 0, seconds);
        Object.SetPlace(position, Rotations.AboutY(yaw));
    }
}
