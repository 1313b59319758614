/*
 * Turns one vertex of a mesh into the packed form that MeshStore uploads through GeometryPool.
 * Field order and sizes must agree with the offsets in GeometryPool.Connect.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;

namespace Oskavel.Desktop.Drawing;

/// <summary>A vertex in the GPU's layout: 32 bytes.</summary>
[StructLayout(LayoutKind.Sequential)]
internal struct GpuVertex
{
    /// <summary>
    /// 12 bytes of position, 4 of normal, 4 of colour, 8 of Uv and twice 2 for the second pair.
    /// </summary>
    public const int Size = 32;

    public Vector3 Position;

    /// <summary>Three signed bytes.</summary>
    public uint Normal;

    /// <summary>Red in the lowest byte, as the GPU reads it.</summary>
    public uint Color;
    public Vector2 Uv;
    public Half SecondU;
    public Half SecondV;

    /// <summary>
    /// Only Positions must reach the index; shorter arrays give an upward normal, white or zero
    /// coordinates.
    /// </summary>
    public static GpuVertex Of(Mesh mesh, int index)
    {
        Vector2 second = mesh.Uv2.Length > index ? mesh.Uv2[index] : default;
        return new GpuVertex
        {
            Position = mesh.Positions[index],
            Normal = Pack(mesh.Normals.Length > index ? mesh.Normals[index] : Vector3.UnitY),
            Color = mesh.Colors.Length > index ? Pack(mesh.Colors[index]) : uint.MaxValue,
            Uv = mesh.Uv.Length > index ? mesh.Uv[index] : default,
            SecondU = (Half)second.X,
            SecondV = (Half)second.Y,
        };
    }

    /// <summary>
    /// Components must lie within -1 and 1. Up, (0, 1, 0), becomes 0x7F00, and -1 becomes the byte
    /// 0x81.
    /// </summary>
    public static uint Pack(Vector3 normal) =>
        (byte)(sbyte)MathF.Round(normal.X * 127) | (uint)(byte)(sbyte)MathF.Round(normal.Y * 127) << 8 |
        (uint)(byte)(sbyte)MathF.Round(normal.Z * 127) << 16;

    private static uint Pack(Color color) => System.Buffers.Binary.BinaryPrimitives.ReverseEndianness(color.ToRgba());
}
