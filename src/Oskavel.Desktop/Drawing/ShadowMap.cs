using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Silk.NET.OpenGL;

namespace Oskavel.Desktop.Drawing;

/// <summary>
/// The scene's depth as the sun or the sky above sees it, fitted to what the camera sees. It moves in whole texels and grows in
/// steps, so that the edges of shadows don't shimmer while the camera moves.
/// </summary>
internal sealed unsafe class ShadowMap : IDisposable
{
    private const float GrowthStep = 1.15f;

    private readonly GL _gl;
    private readonly int _size;
    private readonly uint _framebuffer;
    private readonly uint _texture;
    private (Matrix4x4 ToMap, int Version) _drawn;

    public ShadowMap(GL gl, int size)
    {
        _gl = gl;
        _size = size;
        _texture = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2D, _texture);
        gl.TexImage2D(
            TextureTarget.Texture2D, 0, InternalFormat.DepthComponent24, (uint)size, (uint)size, 0,
            PixelFormat.DepthComponent, PixelType.UnsignedInt, null);
        Set(TextureParameterName.TextureMinFilter, GLEnum.Linear);
        Set(TextureParameterName.TextureMagFilter, GLEnum.Linear);
        Set(TextureParameterName.TextureWrapS, GLEnum.ClampToBorder);
        Set(TextureParameterName.TextureWrapT, GLEnum.ClampToBorder);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureBorderColor, [1f, 1f, 1f, 1f]);
        Set(TextureParameterName.TextureCompareMode, GLEnum.CompareRefToTexture);
        Set(TextureParameterName.TextureCompareFunc, GLEnum.Lequal);

        _framebuffer = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, _framebuffer);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthAttachment, TextureTarget.Texture2D, _texture, 0);
        gl.DrawBuffer(DrawBufferMode.None);
        gl.ReadBuffer(ReadBufferMode.None);

        void Set(TextureParameterName name, GLEnum value) => gl.TexParameter(TextureTarget.Texture2D, name, (int)value);
    }

    public View View { get; } = new();

    /// <summary>From the world to the map, each way from 0 to 1.</summary>
    public Matrix4x4 ToMap { get; private set; }

    /// <summary>Its texels on a side, and how far apart two are in the world.</summary>
    public Vector2 Texels { get; private set; }

    /// <summary>Turns the map to a light and lays it over the part of the scene that the camera sees.</summary>
    public void Fit(Camera camera, Bounds seen, Vector3 light)
    {
        // Its sides run along those of the picture, where the fewest texels are wasted.
        Quaternion rotation = Rotations.LookAlong(light, up: Vector3.Cross(light, camera.Object.Right));
        Matrix4x4 toLight = Matrix4x4.CreateFromQuaternion(Quaternion.Inverse(rotation));
        Bounds view = Bounds.Empty;
        AddView(camera, seen, toLight, ref view);
        Bounds things = seen.Transform(toLight);
        Vector3 min = Vector3.Max(view.Min, things.Min), max = Vector3.Min(view.Max, things.Max);

        float radius = Math.Max(0.1f, Math.Max(max.X - min.X, max.Y - min.Y) / 2);
        radius = MathF.Pow(GrowthStep, MathF.Ceiling(MathF.Log(radius, GrowthStep)));
        // A few texels at the rim stay free for the softening.
        float texel = 2 * radius / (_size - 8);
        float half = texel * _size / 2;
        float x = MathF.Floor((min.X + max.X) / 2 / texel) * texel, y = MathF.Floor((min.Y + max.Y) / 2 / texel) * texel;
        Matrix4x4 toClip = toLight * Matrix4x4.CreateOrthographicOffCenterLeftHanded(
            x - half, x + half, y - half, y + half, min.Z - 0.1f, Math.Max(min.Z, max.Z) + 0.1f);
        View.Set(camera.Layers, toClip, isOpenTowardsEye: true);
        ToMap = toClip * Matrix4x4.CreateScale(0.5f, 0.5f, 1) * Matrix4x4.CreateTranslation(0.5f, 0.5f, 0);
        Texels = new Vector2(_size, texel);
    }

    /// <summary>It was drawn from the same place, and nothing has changed since.</summary>
    public bool Shows(int version) => _drawn == (ToMap, version);

    public void Begin(int version)
    {
        _drawn = (ToMap, version);
        _gl.BindFramebuffer(FramebufferTarget.Framebuffer, _framebuffer);
        _gl.Viewport(0, 0, (uint)_size, (uint)_size);
        _gl.DepthMask(true);
        _gl.Clear(ClearBufferMask.DepthBufferBit);
        _gl.Disable(EnableCap.CullFace);
        // What lies between the light and the map's space still throws its shadow into it.
        _gl.Enable(EnableCap.DepthClamp);
        _gl.Enable(EnableCap.PolygonOffsetFill);
        _gl.PolygonOffset(1.5f, 2f);
    }

    public void End()
    {
        _gl.Disable(EnableCap.DepthClamp);
        _gl.Disable(EnableCap.PolygonOffsetFill);
    }

    public void Bind(int unit)
    {
        _gl.ActiveTexture(TextureUnit.Texture0 + unit);
        _gl.BindTexture(TextureTarget.Texture2D, _texture);
    }

    /// <summary>
    /// Extends the bounds by the part of the camera's view that lies between the lowest and the highest of the things: on a
    /// flat board that is far less than the whole view.
    /// </summary>
    private static void AddView(Camera camera, Bounds seen, in Matrix4x4 toLight, ref Bounds view)
    {
        Bounds depths = seen.Transform(camera.View);
        float near = Math.Max(camera.Near, depths.Min.Z);
        float far = Math.Max(near, depths.Max.Z);
        for (int i = 0; i < 4; i++)
        {
            Vector3 from = camera.ViewportToWorld(new Vector3(i & 1, i >> 1, near));
            Vector3 to = camera.ViewportToWorld(new Vector3(i & 1, i >> 1, far));
            view = view.Include(Vector3.Transform(Along(from, to, seen.Max.Y, seen.Min.Y, 0), toLight));
            view = view.Include(Vector3.Transform(Along(from, to, seen.Min.Y, seen.Max.Y, 1), toLight));
        }
    }

    /// <summary>
    /// The point where a segment reaches a height, which differs for rising and falling segments; a level one has its own end.
    /// </summary>
    private static Vector3 Along(Vector3 from, Vector3 to, float downwards, float upwards, float end)
    {
        float drop = to.Y - from.Y;
        if (MathF.Abs(drop) < 1e-5f)
            return Vector3.Lerp(from, to, end);

        float share = ((drop < 0 ? downwards : upwards) - from.Y) / drop;
        return Vector3.Lerp(from, to, Math.Clamp(share, 0, 1));
    }

    public void Dispose()
    {
        _gl.DeleteFramebuffer(_framebuffer);
        _gl.DeleteTexture(_texture);
    }
}
