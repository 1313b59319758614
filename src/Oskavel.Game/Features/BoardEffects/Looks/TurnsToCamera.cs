using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Flow.Cameras;

namespace Oskavel.Game.Features.BoardEffects.Looks;

/// <summary>Turns its object about the vertical as the board's camera turns. It writes nothing while the camera keeps its heading.</summary>
public sealed class TurnsToCamera : Component
{
    private SceneObject? _eye;
    private Quaternion _seenFrom;

    protected override void OnEnable() => _eye = Runtime.Current.World.Find<CameraController>()?.GetCamera()?.Object;

    protected override void OnLateFrame()
    {
        if (_eye == null || _eye.Rotation == _seenFrom)
            return;

        _seenFrom = _eye.Rotation;
        Object.LocalEuler = new Vector3(0, _eye.Euler.Y, 0);
    }
}
