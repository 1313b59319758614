using System.Numerics;
using System.Runtime.InteropServices;

namespace Oskavel.Engine.Ui;

/// <summary>A vertex of interface triangles, as the GPU takes it.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct UiVertex
{
    /// <summary>In the canvas's own space; the canvas's transform maps it to the world.</summary>
    public Vector3 Position;

    /// <summary>Where it lies within the texture, 0 to 1 from the bottom left.</summary>
    public Vector2 Uv;

    /// <summary>Where it lies within its node, 0 to 1 from the bottom left; shader effects of one node use it.</summary>
    public Vector2 NodeUv;

    /// <summary>Red in the highest byte, opacity in the lowest.</summary>
    public uint Color;
}
