using System.Numerics;
using Oskavel.Engine.Numerics;

namespace Oskavel.Desktop.Drawing;

/// <summary>What a camera or the sun sees: the layers, and the space between its planes.</summary>
internal sealed class View
{
    private readonly Vector4[] _planes = new Vector4[6];
    private int _planeCount;

    public ulong Layers { get; private set; }

    /// <summary>From the world to the GPU's clip space.</summary>
    public Matrix4x4 ToClip { get; private set; }

    /// <param name="toClip">With depth from 0 to 1, as the engine's cameras give it.</param>
    /// <param name="isOpenTowardsEye">Also shows what lies before the near plane or behind the far one.</param>
    public void Set(ulong layers, in Matrix4x4 toClip, bool isOpenTowardsEye = false)
    {
        Layers = layers;
        // x and y keep their directions, so clockwise fronts stay clockwise; only the GPU's depth starts at -1.
        ToClip = toClip * new Matrix4x4(1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 2, 0, 0, 0, -1, 1);

        var x = new Vector4(toClip.M11, toClip.M21, toClip.M31, toClip.M41);
        var y = new Vector4(toClip.M12, toClip.M22, toClip.M32, toClip.M42);
        var z = new Vector4(toClip.M13, toClip.M23, toClip.M33, toClip.M43);
        var w = new Vector4(toClip.M14, toClip.M24, toClip.M34, toClip.M44);
        (_planes[0], _planes[1], _planes[2], _planes[3], _planes[4], _planes[5]) = (w + x, w - x, w + y, w - y, z, w - z);
        _planeCount = isOpenTowardsEye ? 4 : 6;
    }

    /// <summary>False only for a box that certainly lies outside.</summary>
    public bool Sees(Vector3 center, Vector3 reach)
    {
        for (int i = 0; i < _planeCount; i++)
        {
            Vector4 plane = _planes[i];
            Vector3 normal = plane.AsVector3();
            if (Vector3.Dot(normal, center) + plane.W + Vector3.Dot(Vector3.Abs(normal), reach) < 0)
                return false;
        }

        return true;
    }

    public bool Sees(Bounds bounds) => !bounds.IsEmpty && Sees(bounds.Center, bounds.Size / 2);
}
