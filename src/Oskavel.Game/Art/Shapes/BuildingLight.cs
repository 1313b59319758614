using System.Numerics;
using Oskavel.Engine.Graphics;

namespace Oskavel.Game.Art.Shapes;

internal static class BuildingLight
{
    /// <summary>Tilts the mesh's normals upwards, so that walls that face away from the sun catch more of the sky and keep their colours.</summary>
    public static Mesh LitFromAbove(this Mesh mesh)
    {
        foreach (ref Vector3 normal in mesh.Normals.AsSpan())
            normal = Vector3.Normalize(normal + Vector3.UnitY * 0.5f);
        return mesh;
    }
}
