/*
 * Renders everything one camera sees into a frame target. Draw sets the view first, because the
 * helpers that sort canvases and collect visible items test against it, and their lists then feed
 * every later step. Camera and light values go into one uniform block, which the shadow passes
 * send with their own matrix before the main pass sends it with the camera's. After that come the
 * still chunks, the loose items and particles, and canvas after canvas. The lists are fields
 * reused by each call, so an instance draws one camera at a time.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Silk.NET.OpenGL;

namespace Oskavel.Desktop.Drawing;

/// <summary>
/// Draws what one camera sees: the world from front to back, transparent things and particles over it, then canvas after
/// canvas, each followed by the things that are its descendants.
/// </summary>
internal sealed class CameraDrawing(
    GL gl, SceneItems items, StillGeometry still, SurfaceDrawing surfaces, ParticleDrawing particles, CanvasDrawing canvases,
    bool isLean) : IDisposable
{
    /// <summary>Seconds after which all motions of the shaders begin anew, as shared/scene.glsl says.</summary>
    private const double MotionPeriod = 2260 * Math.PI;

    private readonly View _view = new();
    private readonly CameraShadows _shadows = new(gl, isLean);
    private readonly StreamBuffer _block = new(gl);
    /// <summary>
    /// A null Canvas puts the item in the world pass; otherwise it waits for the pass of that
    /// canvas.
    /// </summary>
    private readonly List<(Item Item, ICanvasDrawing? Canvas)> _seen = [];
    private readonly List<ICanvasDrawing> _canvases = [];
    /// <summary>
    /// Runs parallel to _canvases, index by index, and serves only to sort them in FindCanvases.
    /// </summary>
    private readonly List<float> _depths = [];
    private readonly List<IParticleDrawing> _particles = [];
    /// <summary>
    /// Used when no light shares a layer with the camera. Draw passes a fixed rotation along with
    /// it instead of reading one from its Object.
    /// </summary>
    private readonly Light _plainLight = new() { Shadow = 0 };

    /// <param name="isFirst">True for the first camera on its target, which clears the previous frame.</param>
    public void Draw(Camera camera, FrameTarget target, DrawList list, bool isFirst)
    {
        _view.Set(camera.Layers, camera.View * camera.Projection);
        FindCanvases(list);
        Bounds bounds = FindSeen();

        SceneBlock block = Describe(camera);
        Light? light = NearestLight(camera, list);
        Illuminate(ref block, light ?? _plainLight, light?.Object.Rotation ?? Quaternion.CreateFromYawPitchRoll(0.8f, 0.8f, 0));
        // Without a shadow pass, Sun.W keeps the 0 that Illuminate wrote. Empty bounds mean that
        // nothing in view casts or receives shadows, so the maps would be wasted work.
        if (light is { Shadow: > 0 } && list.HasShadows && !bounds.IsEmpty)
            DrawShadows(camera, bounds, light, ref block);

        // Target and viewport are set only now, so that they replace whatever the shadow passes
        // have bound.
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, target.Handle);
        gl.Viewport(0, 0, (uint)target.Width, (uint)target.Height);
        // A camera with a background always clears to it. Without one, the first camera clears to
        // Color.Clear, and a later one clears only depth, so it draws over the picture that is
        // already there.
        Clear(camera.Background ?? (isFirst ? Color.Clear : null));
        // DrawMap may have left a shadow map's matrix in the uniform buffer, so the camera's block
        // has to be sent after it.
        Send(block);

        surfaces.DrawStill(still.Chunks, _view, isShadow: false);
        DrawThings(null);
        foreach (ICanvasDrawing canvas in _canvases)
        {
            canvases.Draw(canvas, _view);
            if (!canvas.StandsInWorld)
                DrawThings(canvas);
        }
    }

    private SceneBlock Describe(Camera camera)
    {
        Vector3 forward = camera.Object.Forward, position = camera.Object.Position;
        // The distance along the view direction to the plane Y = 0: from a height of 10 with
        // forward.Y = -0.5 it is 20. A level or rising view never meets the plane and takes Far.
        // Far must be at least 1 here, because Math.Clamp throws if the maximum is below the
        // minimum.
        float focus = forward.Y < 0 ? Math.Clamp(position.Y / -forward.Y, 1f, camera.Far) : camera.Far;
        Color haze = camera.Background ?? Color.Clear;
        // Eye.W tells a direction (0, orthographic) from a position (1). The time is reduced by
        // MotionPeriod before the cast, since a float would lose its fine steps as the clock
        // grows.
        return new SceneBlock
        {
            ToClip = _view.ToClip,
            Eye = camera.IsOrthographic ? new Vector4(-forward, 0) : new Vector4(position, 1),
            ViewRight = new Vector4(camera.Object.Right, (float)(Runtime.Current.Clock.ExactTime % MotionPeriod)),
            ViewUp = new Vector4(camera.Object.Up, 0),
            ViewForward = new Vector4(forward, focus),
            Haze = new Vector4(haze.R, haze.G, haze.B, camera.IsOrthographic ? 0 : camera.Haze),
        };
    }

    private static void Illuminate(ref SceneBlock block, Light light, Quaternion rotation)
    {
        // The light shines along -Z turned by its rotation. W is the shadow strength, which stays
        // 0 unless DrawShadows sets it.
        block.Sun = new Vector4(Vector3.Transform(-Vector3.UnitZ, rotation), 0);
        block.SunColor = Linear(light.Color, light.Strength);
        block.SkyColor = Linear(light.Sky, 1);
        block.GroundColor = Linear(light.Ground, 1);

        // Converts display colours to linear light with a gamma of 2.2, so 0.5 becomes about 0.22.
        // Strength is applied after that, so it scales the light itself.
        static Vector4 Linear(Color color, float strength) =>
            new(MathF.Pow(color.R, 2.2f) * strength, MathF.Pow(color.G, 2.2f) * strength, MathF.Pow(color.B, 2.2f) * strength, 0);
    }

    /// <summary>
    /// Returns null if no living light shares a layer with the camera. Squared distances are enough
    /// for comparing, and of two equally near lights the earlier in the list wins.
    /// </summary>
    private static Light? NearestLight(Camera camera, DrawList list)
    {
        Light? nearest = null;
        float least = float.PositiveInfinity;
        foreach (Light light in list.Lights)
        {
            if (light.IsDestroyed || (light.Layers & camera.Layers) == 0)
                continue;
            float distance = Vector3.DistanceSquared(light.Object.Position, camera.Object.Position);
            if (distance >= least)
                continue;
            least = distance;
            nearest = light;
        }

        return nearest;
    }

    /// <summary>Lists the world-space canvases first, from far to near, then the interface canvases.</summary>
    private void FindCanvases(DrawList list)
    {
        _canvases.Clear();
        _depths.Clear();
        foreach (ICanvasDrawing canvas in list.Canvases)
        {
            if (canvas.Object.IsDestroyed || !_view.Layers.Has(canvas.Object.Layer))
                continue;

            // A world-space canvas on a thing that is drawn over an interface canvas is sorted with those, by its order.
            bool isInWorld = Item.CanvasOf(canvas.Object) == null;

            // There are few, and they are nearly in order.
            float depth = isInWorld ? Vector4.Transform(canvas.Object.Position, _view.ToClip).Z : float.NegativeInfinity;
            // Insertion sort from the back: the new canvas moves ahead of nearer ones, and at
            // equal depth ahead of those with a higher Order. With depths 9 and 4 in the list, a 6
            // lands between them. Interface canvases have negative infinity, so they stay behind
            // all world canvases and are sorted by Order alone.
            int at = _canvases.Count;
            while (at > 0 && (_depths[at - 1] < depth || (_depths[at - 1] == depth && _canvases[at - 1].Order > canvas.Order)))
                at--;
            _canvases.Insert(at, canvas);
            _depths.Insert(at, depth);
        }

        _particles.Clear();
        foreach (IParticleDrawing system in list.Particles)
        {
            if (!system.Object.IsDestroyed && _view.Layers.Has(system.Object.Layer) && _view.Sees(system.Bounds))
                _particles.Add(system);
        }
    }

    /// <summary>Collects the items that are drawn individually, and returns the bounds of all in view that casts or receives shadows.</summary>
    private Bounds FindSeen()
    {
        // With no interface canvas in view, the owner lookup for each item is skipped and all
        // items go to the world pass.
        bool hasInterface = _canvases.Exists(static canvas => !canvas.StandsInWorld);
        _seen.Clear();
        Bounds bounds = Bounds.Empty;
        foreach (Item item in items.Moving)
        {
            if (!item.IsVisible || !_view.Layers.Has(item.Layer) || !_view.Sees(item.Center, item.Reach))
                continue;

            _seen.Add((item, hasInterface ? Item.CanvasOf(item.Source!.Object) : null));
            // Reach is the half size on each axis, so these are the corners of the item's box.
            if (item.CastsShadow || item.Source!.ReceivesShadow)
                bounds = bounds.Include(new Bounds(item.Center - item.Reach, item.Center + item.Reach));
        }

        foreach (Chunk chunk in still.Chunks)
        {
            if (_view.Layers.Has(chunk.Key.Layer) && _view.Sees(chunk.Bounds))
                bounds = bounds.Include(chunk.Bounds);
        }

        return bounds;
    }

    /// <summary>
    /// Changes the caller's block, so that the main pass gets the matrices and strength of both
    /// maps. The sun's map looks along the light, the roofs' map straight down. Each is fitted
    /// before its ToMap is read.
    /// </summary>
    private void DrawShadows(Camera camera, Bounds seen, Light light, ref SceneBlock block)
    {
        (ShadowMap sun, ShadowMap roofs) = _shadows.Of(camera);
        sun.Fit(camera, seen, light.Object.Forward);
        roofs.Fit(camera, seen, -Vector3.UnitY);
        block.Sun.W = light.Shadow;
        block.ToShadow = sun.ToMap;
        block.ShadowMap = new Vector4(sun.Texels, 0, 0);
        block.ToRoof = roofs.ToMap;
        block.RoofMap = new Vector4(roofs.Texels, 0, 0);
        DrawMap(sun, block);
        DrawMap(roofs, block);
        sun.Bind(ShaderProgram.ShadowUnit);
        roofs.Bind(ShaderProgram.RoofUnit);
    }

    private void DrawMap(ShadowMap map, SceneBlock block)
    {
        // Shadows of trees in the wind always move; a slow machine leaves them still.
        if (isLean && map.Shows(items.ShadowVersion))
            return;

        // Block is this method's own copy, so the caller's keeps the camera's matrix.
        block.ToClip = map.View.ToClip;
        Send(block);
        map.Begin(items.ShadowVersion);
        surfaces.DrawStill(still.Chunks, map.View, isShadow: true);
        // Goes through all moving items instead of _seen, because one outside the camera's view
        // can still throw a shadow into it.
        foreach (Item item in items.Moving)
        {
            if (item.IsVisible && item.Source!.CastsShadow && map.View.Layers.Has(item.Layer) && map.View.Sees(item.Center, item.Reach))
                surfaces.AddShadow(item);
        }

        surfaces.DrawAdded(isShadow: true);
        map.End();
    }

    private void DrawThings(ICanvasDrawing? canvas)
    {
        // Meshes over a canvas are depth-tested against each other, but not against what was drawn before.
        if (canvas != null && HasThings(canvas))
            Clear(null);

        // CanvasDrawing.Draw leaves depth writes off, and opaque things need them.
        gl.DepthMask(true);
        AddSeen(canvas, isTransparent: false);
        surfaces.DrawAdded(isShadow: false);

        // Transparent things and particles are still tested against opaque depth, but write none,
        // so they don't cut holes into each other.
        gl.DepthMask(false);
        AddSeen(canvas, isTransparent: true);
        surfaces.DrawAdded(isShadow: false);
        foreach (IParticleDrawing system in _particles)
        {
            if (Item.CanvasOf(system.Object) == canvas)
                particles.Draw(system);
        }

        gl.DepthMask(true);
    }

    /// <summary>
    /// Looks at items only; particles alone don't cause the depth buffer to be cleared.
    /// </summary>
    private bool HasThings(ICanvasDrawing canvas)
    {
        foreach ((_, ICanvasDrawing? owner) in _seen)
        {
            if (owner == canvas)
                return true;
        }

        return false;
    }

    private void AddSeen(ICanvasDrawing? canvas, bool isTransparent)
    {
        foreach ((Item item, ICanvasDrawing? owner) in _seen)
        {
            if (owner == canvas)
                surfaces.Add(item, isTransparent, _view);
        }
    }

    private void Clear(Color? background)
    {
        // glClear obeys the depth mask, so with the mask off the old depth would remain.
        gl.DepthMask(true);
        if (background is not { } color)
        {
            gl.Clear(ClearBufferMask.DepthBufferBit);
            return;
        }

        // The colour is premultiplied by its alpha: (1, 0.5, 0) at alpha 0.5 is cleared as (0.5,
        // 0.25, 0, 0.5).
        gl.ClearColor(color.R * color.A, color.G * color.A, color.B * color.A, color.A);
        gl.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit);
    }

    private void Send(in SceneBlock block)
    {
        // Draw calls read the block sent last, so this must come before the drawing that depends
        // on it.
        _block.Fill([block], BufferTargetARB.UniformBuffer);
        gl.BindBufferBase(BufferTargetARB.UniformBuffer, ShaderProgram.SceneBlock, _block.Handle);
    }

    /// <summary>
    /// Frees only what this object created; the drawers passed to the constructor remain with the
    /// caller.
    /// </summary>
    public void Dispose()
    {
        _block.Dispose();
        _shadows.Dispose();
    }
}
