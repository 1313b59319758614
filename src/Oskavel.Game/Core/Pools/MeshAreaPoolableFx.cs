using Oskavel.Engine.Effects;
using Oskavel.Engine.Graphics;

namespace Oskavel.Game.Core.Pools;

/// <summary>An effect whose particles rise from a given area.</summary>
public sealed class MeshAreaPoolableFx : PoolableFx
{
    public void SetMesh(Mesh mesh)
    {
        var area = new MeshEmission(mesh);
        foreach (ParticleSystem particles in ParticleSystems)
            particles.Emission = area;
    }
}
