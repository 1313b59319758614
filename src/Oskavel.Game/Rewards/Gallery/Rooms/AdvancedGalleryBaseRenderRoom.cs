using System.Numerics;
using Oskavel.Engine.Animation;
using Oskavel.Engine.App;
using Oskavel.Engine.Effects;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Art;
using Oskavel.Game.Art.Creatures;
using Oskavel.Game.Art.Landmarks;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core.Pools;
using Oskavel.Game.Flow.Behaviours;

namespace Oskavel.Game.Rewards.Gallery.Rooms;

/// <summary>
/// A small scene far from the board, with a sun of its own, whose camera draws one collectable thing into a texture. It draws only
/// while it is visible and has a texture. A subclass builds below the root in its constructor, and calls <see cref="Enter"/> when it
/// gets its thing. The room then finds a free place by itself, so its creator need not position it.
/// </summary>
public abstract class AdvancedGalleryBaseRenderRoom : PoolableObject
{
    /// <summary>Of every camera, in degrees.</summary>
    public const float FieldOfView = 22;

    private const float Spacing = 50;
    private const float SecondsPerHalfTurn = 10;

    private static readonly Vector3 FirstPlace = new(1000, 1000, 2000);

    private readonly List<Camera> _cameras = [];
    private readonly Light _sun;
    private readonly RotateObject _spinner;
    private int? _place;

    protected AdvancedGalleryBaseRenderRoom(SceneObject root)
    {
        _sun = root.AddChild("Sun").Add<Light>();
        RotationRoot = root.AddChild("Turntable");
        _spinner = RotationRoot.Add(new RotateObject { Speed = new Vector3(0, -180 / SecondsPerHalfTurn, 0), IsOnRealTime = true, IsPause = true });
        Camera = AddCamera(root, "Camera");
    }

    public RenderTexture? RenderTexture { get; private set; }

    /// <summary>The one in use.</summary>
    public Camera Camera { get; private set; }

    /// <summary>What stands on it turns while the rotation is on.</summary>
    public SceneObject RotationRoot { get; }

    private static HashSet<int> TakenPlaces => Runtime.Current.Static<Places>().Taken;

    /// <summary>Null stops the drawing.</summary>
    public void SetRenderTexture(RenderTexture? texture)
    {
        RenderTexture = texture;
        foreach (Camera camera in _cameras)
            camera.Target = texture;
    }

    /// <summary>While it is not visible, its texture keeps the last picture.</summary>
    public void SetVisible(bool isVisible) => Camera.Enabled = isVisible;

    public void EnableRotation(bool isEnabled) => _spinner.IsPause = !isEnabled;

    public override void OnBeforeReturnToPool()
    {
        base.OnBeforeReturnToPool();
        EnableRotation(false);
        SetVisible(false);
        SetRenderTexture(null);
    }

    protected override void OnDestroy()
    {
        if (_place is { } place)
            TakenPlaces.Remove(place);
        base.OnDestroy();
    }

    /// <summary>Switches the moving parts of a model, and its particles.</summary>
    protected static void Animate(SceneObject model, bool moves, bool hasParticles)
    {
        foreach (Component part in model.GetAllInChildren<Component>(includeInactive: true))
        {
            if (part is Animator or RotateObject or MovingPart or CreatureAnimator)
                part.Enabled = moves;
            else if (part is ParticleSystem)
                part.Object.SetActive(hasParticles);
        }
    }

    /// <summary>Adds a camera with a clear background. It is off until it is in use and the room is visible.</summary>
    protected Camera AddCamera(SceneObject root, string name)
    {
        Camera camera = root.AddChild(name).Add(
            new Camera { NeedsTarget = true, Enabled = false, Background = Color.Clear, FieldOfView = FieldOfView, Near = 1, Far = Spacing });
        _cameras.Add(camera);
        return camera;
    }

    protected void UseCamera(Camera camera, bool isVisible)
    {
        SetVisible(false);
        Camera = camera;
        SetVisible(isVisible);
    }

    /// <summary>Moves the room to a place that no other room has, and gives it the daylight of a biome.</summary>
    protected void Enter(BiomeTypes biome)
    {
        _place ??= Enumerable.Range(0, int.MaxValue).First(TakenPlaces.Add);
        Object.SetPlace(FirstPlace + Vector3.UnitX * Spacing * _place.Value, Quaternion.Identity);
        BiomeArt.Of(biome)?.Light.ApplyTo(_sun);
    }

    private sealed class Places
    {
        public HashSet<int> Taken { get; } = [];
    }
}
