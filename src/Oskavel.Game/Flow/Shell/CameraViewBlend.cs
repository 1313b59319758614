using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Flow.Game;

namespace Oskavel.Game.Flow.Shell;

/// <summary>
/// Holds the camera in the view that belongs to the state of the game, and takes it softly from one to the next. In a state
/// without a view it stays where it is.
/// </summary>
[Order(FrameOrder.Cameras + 1)]
public sealed class CameraViewBlend : Component
{
    private GameManager? _gameManager;
    private CameraView? _view;
    private Vector3 _fromPosition;
    private Quaternion _fromRotation;
    private float _fromFieldOfView;
    private float _blendTime;

    public Camera Camera { get; set; } = null!;

    public IReadOnlyList<CameraView> Views { get; set; } = [];

    protected override void OnWake() => _gameManager = Runtime.Current.World.Find<GameManager>();

    protected override void OnLateFrame()
    {
        if (FindView() is { } next && next != _view)
            Begin(next);
        if (_view == null)
            return;

        _blendTime += Runtime.Current.Clock.DeltaTime;
        float share = _blendTime < _view.BlendDuration ? Ease.InOutCubic.At(_blendTime / _view.BlendDuration) : 1;
        Camera.Object.SetPlace(
            Vector3.Lerp(_fromPosition, _view.Object.Position, share),
            Quaternion.Slerp(_fromRotation, _view.Object.Rotation, share));
        Camera.FieldOfView = float.Lerp(_fromFieldOfView, _view.FieldOfView, share);
        Camera.IsOrthographic = _view.IsOrthographic;
        Camera.OrthographicSize = _view.OrthographicSize;
    }

    private CameraView? FindView()
    {
        GameStates state = _gameManager?.GameState.Value ?? GameStates.None;
        foreach (CameraView view in Views)
        {
            if (view.GameStates.Contains(state))
                return view;
        }

        return _view ?? Views.FirstOrDefault();
    }

    private void Begin(CameraView next)
    {
        // There is no way between two kinds of lenses.
        bool isCut = _view == null || _view.IsOrthographic != next.IsOrthographic;
        _view = next;
        _blendTime = isCut ? float.PositiveInfinity : 0;
        (_fromPosition, _fromRotation) = (Camera.Object.Position, Camera.Object.Rotation);
        _fromFieldOfView = Camera.FieldOfView;
    }
}
