using System.Numerics;
using System.Runtime.InteropServices;

namespace Oskavel.Engine.Graphics;

/// <summary>One living particle, as the GPU takes it.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct ParticleInstance
{
    /// <summary>In the world, whatever the system's own place is.</summary>
    public Vector3 Position;

    /// <summary>The side of its picture in world units, or the scale of its mesh.</summary>
    public float Size;

    /// <summary>Degrees: a picture turns clockwise before the camera, a mesh about its own up axis.</summary>
    public float Rotation;

    /// <summary>Red in the highest byte, opacity in the lowest.</summary>
    public uint Color;
}
