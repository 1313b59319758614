using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Flow.Game;

namespace Oskavel.Game.Flow.Cameras;

/// <summary>
/// Holds the camera in the view that belongs to the state of the game, and takes it softly from one to the next. In a state
/// without a view it stays where it is.
/// </summary>
[Order(FrameOrder.Cameras + 1)]
public sealed class CameraViewBlend : Component
{
    [Peer] private GameManager _gameManager = null!;
    private GameStates? _state;
    private CameraView _view = null!;
    private Vector3 _fromPosition;
    private Quaternion _fromRotation;
    private float _fromFieldOfView;
    private Vector2 _fromLensShift;
    private float _blendTime;

    public Camera Camera { get; set; } = null!;

    /// <summary>The first one is there from the start.</summary>
    public IReadOnlyList<CameraView> Views { get; set; } = [];

    protected override void OnWake()
    {
        _view = Views[0];
        _blendTime = float.PositiveInfinity;
    }

    protected override void OnLateFrame()
    {
        if (_state != _gameManager.GameState.Value)
        {
            _state = _gameManager.GameState.Value;
            if (Views.FirstOrDefault(view => view.GameStates.Contains(_state.Value)) is { } next && next != _view)
                GoTo(next);
        }

        _blendTime += Runtime.Current.Clock.DeltaTime;
        float share = _blendTime < _view.BlendDuration ? Ease.InOutCubic.At(_blendTime / _view.BlendDuration) : 1;
        Camera.Object.SetPlace(
            Vector3.Lerp(_fromPosition, _view.Object.Position, share),
            Quaternion.Slerp(_fromRotation, _view.Object.Rotation, share));
        Camera.FieldOfView = float.Lerp(_fromFieldOfView, _view.FieldOfView, share);
        Camera.LensShift = Vector2.Lerp(_fromLensShift, _view.LensShift, share);
        Camera.IsOrthographic = _view.IsOrthographic;
        Camera.OrthographicSize = _view.OrthographicSize;
    }

    private void GoTo(CameraView next)
    {
        // Perspective and orthographic views can't be blended, so cut.
        _blendTime = next.IsOrthographic == _view.IsOrthographic ? 0 : float.PositiveInfinity;
        _view = next;
        (_fromPosition, _fromRotation) = (Camera.Object.Position, Camera.Object.Rotation);
        (_fromFieldOfView, _fromLensShift) = (Camera.FieldOfView, Camera.LensShift);
    }
}
