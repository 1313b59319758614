using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Shell;
using R3;

namespace Oskavel.Game.Levels.LevelMap;

/// <summary>
/// Sets up the view of the level map. It stays under the finger that drags it, and glides when it is not dragged.
/// </summary>
public sealed class MapCameraController : Component
{
    private const float GlideTime = 0.25f;
    private const float DragTime = 0.04f;

    /// <summary>A window that is narrower than this for its height shows more of the map above and below, and no less of it across.</summary>
    private const float LeastAspect = 9f / 16;

    /// <summary>A window that is wider than this for its height shows less of the map above and below, since the land ends at its sides.</summary>
    private const float MostAspect = 16f / 9;

    private readonly MapSettings _settings = ConfigAssets.Get<MapConfig>().GetSettings();
    private readonly CompositeDisposable _compositeDisposable = new();
    [Peer] private InputManager _inputManager = null!;

    /// <summary>The point that the view follows. The view looks as it is turned.</summary>
    public required SceneObject Point { get; init; }

    public required CameraRig Rig { get; init; }

    public required CameraView View { get; init; }

    protected override void OnWake()
    {
        Point.LocalEuler = View.Object.LocalEuler = new Vector3(_settings.MapCameraAngle, 0, 0);
        Rig.Offset = new Vector3(0, 0, _settings.MapCameraFollowOffset);
        // On entering the map, the view jumps to its place without gliding.
        Runtime.Current.World.Require<GameManager>().GameState
            .Where(static state => state == GameStates.MainMenu)
            .Subscribe(_ => Rig.Jump())
            .AddTo(_compositeDisposable);
    }

    protected override void OnFrame()
    {
        Rig.SmoothTime = _inputManager.IsPressed ? DragTime : GlideTime;
        Screen screen = Runtime.Current.Screen;
        float aspect = (float)screen.Width / screen.Height;
        View.OrthographicSize = _settings.MapCameraSize * Math.Clamp(aspect, LeastAspect, MostAspect) / aspect;
    }

    protected override void OnDestroy() => _compositeDisposable.Dispose();
}
