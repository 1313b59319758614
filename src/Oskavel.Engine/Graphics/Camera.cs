using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;

namespace Oskavel.Engine.Graphics;

/// <summary>
/// A camera that looks along its object's forward axis. Cameras draw in their order, those with a target texture before the
/// screen's. Screen and viewport points count from the bottom left; their z is the distance along the view.
/// </summary>
public sealed class Camera : Component
{
    public int Order { get; set; }

    /// <summary>The layers that it shows.</summary>
    public ulong Layers { get; set; } = Scenes.Layers.All;

    /// <summary>The colour that it clears to; null draws over what is there.</summary>
    public Color? Background { get; set; } = Color.Black;

    /// <summary>How far the most distant things fade into the background, 0 to 1. It keeps its depth while the camera rises.</summary>
    public float Haze { get; set; }

    public bool IsOrthographic { get; set; }

    /// <summary>Degrees from the lower to the upper edge of a perspective view.</summary>
    public float FieldOfView { get; set; } = 40f;

    /// <summary>Half the height of an orthographic view in world units.</summary>
    public float OrthographicSize { get; set; } = 5f;

    /// <summary>Moves the picture within the viewport without turning the eye: at (0.25, 0) what lies straight ahead is seen at x 0.75.</summary>
    public Vector2 LensShift { get; set; }

    public float Near { get; set; } = 0.1f;
    public float Far { get; set; } = 200f;

    /// <summary>Draws there instead of on the screen.</summary>
    public RenderTexture? Target { get; set; }

    /// <summary>Never draws on the screen, also while it has no target.</summary>
    public bool NeedsTarget { get; set; }

    /// <summary>Draws into its texture within this call, also while switched off. Without a window it does nothing.</summary>
    public void RenderOnce()
    {
        if (Target != null)
            DrawList.Current.DrawNow?.Invoke(this);
    }

    protected override void OnEnable() => DrawList.Current.Cameras.Add(this);
    protected override void OnDisable() => DrawList.Current.Cameras.Remove(this);

    public Vector2 PixelSize => Target != null
        ? new Vector2(Target.Width, Target.Height)
        : new Vector2(Runtime.Current.Screen.Width, Runtime.Current.Screen.Height);

    /// <summary>From the world to the eye: x right, y up, z away.</summary>
    public Matrix4x4 View
    {
        get
        {
            Matrix4x4 place = Matrix4x4.CreateFromQuaternion(Object.Rotation);
            place.Translation = Object.Position;
            Matrix4x4.Invert(place, out Matrix4x4 view);
            return view;
        }
    }

    /// <summary>From the eye to clip space, depth from 0 (near) to 1 (far).</summary>
    public Matrix4x4 Projection
    {
        get
        {
            Vector2 size = PixelSize;
            float aspect = size.X / Math.Max(1f, size.Y);
            Matrix4x4 lens = IsOrthographic
                ? Matrix4x4.CreateOrthographicLeftHanded(2 * OrthographicSize * aspect, 2 * OrthographicSize, Near, Far)
                : Matrix4x4.CreatePerspectiveFieldOfViewLeftHanded(
                    FieldOfView * Rotations.DegreesToRadians, aspect, Near, Far);
            return lens * Matrix4x4.CreateTranslation(new Vector3(2 * LensShift, 0));
        }
    }

    public Vector3 WorldToViewport(Vector3 world)
    {
        Vector3 seen = Vector3.Transform(world, View);
        Vector4 clip = Vector4.Transform(new Vector4(seen, 1), Projection);
        float w = MathF.Abs(clip.W) < 1e-6f ? 1e-6f : clip.W;
        return new Vector3(clip.X / w / 2 + 0.5f, clip.Y / w / 2 + 0.5f, seen.Z);
    }

    public Vector3 ViewportToWorld(Vector3 viewport)
    {
        Matrix4x4 projection = Projection;
        float depth = IsOrthographic ? 1f : viewport.Z;
        var seen = new Vector3(
            ((viewport.X - LensShift.X) * 2 - 1) * depth / projection.M11,
            ((viewport.Y - LensShift.Y) * 2 - 1) * depth / projection.M22,
            viewport.Z);
        return Vector3.Transform(seen, Object.Rotation) + Object.Position;
    }

    public Vector3 WorldToScreen(Vector3 world) => WorldToViewport(world) * new Vector3(PixelSize, 1);
    public Ray ScreenRay(Vector2 screen) => ViewportRay(screen / PixelSize);

    public Ray ViewportRay(Vector2 viewport)
    {
        Vector3 near = ViewportToWorld(new Vector3(viewport, Near));
        return new Ray(near, Vector3.Normalize(ViewportToWorld(new Vector3(viewport, Near + 1)) - near));
    }
}
