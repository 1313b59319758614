/*
 * Holds the matrices and vectors that shaders read as one block of uniforms; the order and sizes
 * of the fields are the memory layout, so a change here needs the same change in the shader's
 * declaration.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Oskavel.Desktop.Drawing;

/// <summary>The uniform block that all shaders share, as declared in shared/scene.glsl.</summary>
[StructLayout(LayoutKind.Sequential)]
internal struct SceneBlock
{
    public Matrix4x4 ToClip;
    public Matrix4x4 ToShadow;
    public Matrix4x4 ToRoof;
    public Vector4 Eye;
    public Vector4 ViewRight;
    public Vector4 ViewUp;
    public Vector4 ViewForward;
    public Vector4 Sun;
    public Vector4 SunColor;
    public Vector4 SkyColor;
    public Vector4 GroundColor;
    public Vector4 Haze;
    public Vector4 ShadowMap;
    public Vector4 RoofMap;
}
