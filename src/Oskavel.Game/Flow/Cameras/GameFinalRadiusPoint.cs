using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Flow.Game;

namespace Oskavel.Game.Flow.Cameras;

/// <summary>Circles the board in some states of the game, beginning on the side where the camera is.</summary>
public sealed class GameFinalRadiusPoint : Component
{
    /// <summary>The bounds of the board end at the middles of its outer tiles.</summary>
    private const float TileRadius = 1;

    /// <summary>The height of the circle in parts of its radius.</summary>
    private const float Rise = 0.5f;

    [Peer] private GameManager _gameManager = null!;
    [Peer] private GridBehaviour _gridBehaviour = null!;
    private CameraController? _cameraController;
    private float _angle;
    private bool _isCircling;

    /// <summary>In radians a second.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>The least radius, in half diagonals of the board.</summary>
    public float RadiusMultiply { get; set; } = 6;

    /// <summary>Widens the circle until the whole land is seen.</summary>
    public required LandFraming Framing { get; init; }

    public IReadOnlyList<GameStates> ActiveGameStates { get; set; } = [];

    protected override void OnWake() => _cameraController = Runtime.Current.World.Find<CameraController>();

    protected override void OnLateFrame()
    {
        Bounds board = _gridBehaviour.GetGridBounds;
        bool wasCircling = _isCircling;
        _isCircling = ActiveGameStates.Contains(_gameManager.GameState.Value);
        if (!_isCircling)
        {
            Object.Position = board.Max;
            return;
        }

        if (wasCircling)
            _angle = (_angle + Runtime.Current.Clock.DeltaTime * Speed) % MathF.Tau;
        else if (_cameraController?.GetCamera() is { } camera)
            _angle = MathF.Atan2(camera.Object.Position.Z - board.Center.Z, camera.Object.Position.X - board.Center.X);
        float pitch = MathF.Atan(Rise);
        float radius = MathF.Max((board.Size.Length() / 2 + TileRadius) * RadiusMultiply, Framing.GetDistance(pitch) * MathF.Cos(pitch));
        Object.Position = board.Center + new Vector3(MathF.Cos(_angle), Rise, MathF.Sin(_angle)) * radius;
    }
}
