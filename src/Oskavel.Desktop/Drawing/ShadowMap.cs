using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Silk.NET.OpenGL;

namespace Oskavel.Desktop.Drawing;

/// <summary>
/// The scene's depth as the sun or the sky above sees it, fitted to what the camera sees. It moves in whole texels and grows in steps, so
/// that the edges of shadows stay calm while the camera moves.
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
    public void Fit(Camera camera, Bounds seen, Quaternion light)
    {
        (Vector3 center, float radius) = SeenBall(camera, seen);
        radius = MathF.Pow(GrowthStep, MathF.Ceiling(MathF.Log(Math.Max(radius, 0.1f), GrowthStep)));

        // One texel at the rim stays free for the softening.
        float texel = 2 * radius / (_size - 8);
        Matrix4x4 toLight = Matrix4x4.CreateFromQuaternion(Quaternion.Inverse(light));
        Vector3 middle = Vector3.Transform(center, toLight);
        middle.X = MathF.Floor(middle.X / texel) * texel;
        middle.Y = MathF.Floor(middle.Y / texel) * texel;

        float half = texel * _size / 2;
        Bounds depth = seen.Transform(toLight);
        float near = Math.Min(depth.Min.Z, middle.Z - radius) - radius;
        float far = Math.Min(depth.Max.Z, middle.Z + radius * 2) + 0.1f;
        Matrix4x4 toClip = toLight * Matrix4x4.CreateTranslation(-middle.X, -middle.Y, 0) *
                           Matrix4x4.CreateOrthographicOffCenterLeftHanded(-half, half, -half, half, near, far);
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
    /// A ball around what is seen: either around the things themselves, or around the part of their layer between the lowest
    /// and the highest of them that the camera's corners enclose, whichever is smaller.
    /// </summary>
    private static (Vector3 Center, float Radius) SeenBall(Camera camera, Bounds seen)
    {
        float thingsRadius = seen.Size.Length() / 2;
        Bounds depths = seen.Transform(camera.View);
        float near = Math.Max(camera.Near, depths.Min.Z);
        float far = Math.Max(near, depths.Max.Z);

        Span<Vector3> points = stackalloc Vector3[8];
        Vector3 middle = Vector3.Zero;
        for (int i = 0; i < 4; i++)
        {
            Vector3 from = camera.ViewportToWorld(new Vector3(i & 1, i >> 1, near));
            Vector3 to = camera.ViewportToWorld(new Vector3(i & 1, i >> 1, far));
            points[i * 2] = Along(from, to, seen.Max.Y, seen.Min.Y, 0);
            points[i * 2 + 1] = Along(from, to, seen.Min.Y, seen.Max.Y, 1);
            middle += points[i * 2] + points[i * 2 + 1];
        }

        middle /= 8;
        float radius = 0;
        foreach (Vector3 point in points)
            radius = Math.Max(radius, Vector3.Distance(middle, point));
        return radius < thingsRadius ? (middle, radius) : (seen.Center, thingsRadius);
    }

    /// <summary>Where a way meets a height, which is another one on the way up; a level way has its own end.</summary>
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
