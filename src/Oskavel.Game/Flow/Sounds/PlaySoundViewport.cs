using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Audio;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Cameras;

namespace Oskavel.Game.Flow.Sounds;

/// <summary>A sound that gets quieter the nearer its object comes to the edge of the screen.</summary>
public sealed class PlaySoundViewport : Component
{
    private Camera? _camera;
    private AudioSource? _source;

    public SoundPlacements SoundPlacement { get; set; }

    /// <summary>How far out it is heard: 1 is the middle of an edge.</summary>
    public float MaxViewportDistance { get; set; } = 1.5f;

    /// <summary>The volume from the middle of the screen, at 0, to the greatest distance, at 1.</summary>
    public Curve AttenutationCurve { get; set; } = Curve.Smooth((0, 1), (1, 0));

    /// <summary>Whether it is heard only in its turn, with the rest of the surroundings.</summary>
    public bool TakesTurns { get; set; }

    /// <summary>Lets an object sound now and then while it is there. Does nothing for a placement of NONE.</summary>
    public static void AddTo(SceneObject thing, SoundPlacements placement)
    {
        if (placement == SoundPlacements.NONE)
            return;

        thing.Add<AudioSource>(static source => source.Volume = 0);
        thing.Add(new PlaySoundViewport { SoundPlacement = placement, TakesTurns = true });
    }

    protected override void OnWake() => _camera = Runtime.Current.World.Find<CameraController>()?.GetCamera();

    protected override void OnEnable()
    {
        _source = null;
        if (_camera == null || (QuendleExt.IsQuendleEnabled && QuendleExt.GetQuendleGameConfig().game_viewport_sounds_enable <= 0))
            return;

        _source = Get<AudioSource>();
        if (_source != null && TakesTurns)
            SoundManager.Instance.AddToSurroundings(SoundPlacement, _source);
        else if (_source != null)
            SoundManager.Instance.PlaySoundForSource(SoundPlacement, _source);
    }

    protected override void OnLateFrame()
    {
        if (_source == null || !_camera.Alive())
            return;

        Vector3 point = _camera.WorldToViewport(Object.Position);
        float distance = (2 * new Vector2(point.X, point.Y) - Vector2.One).Length() / MaxViewportDistance;
        _source.Volume = AttenutationCurve.At(Math.Clamp(distance, 0, 1));
    }
}
