using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Flow.Game;

namespace Oskavel.Game.Flow.Behaviours;

/// <summary>Turns an object about the vertical with the board's camera, so that it always shows the player the same side.</summary>
public sealed class RotateWithCamera : Component
{
    [Peer] private GameManager _gameManager = null!;
    private IDisposable? _subscription;

    public SceneObject? RotationRoot { get; set; }

    /// <param name="angle">In degrees.</param>
    public void UpdateRotation(float angle) => RotationRoot?.Euler = new Vector3(0, angle, 0);

    protected override void OnStart()
    {
        if (RotationRoot != null)
            _subscription = _gameManager.CameraRotation.Subscribe(UpdateRotation);
    }

    protected override void OnDestroy() => _subscription?.Dispose();
}
