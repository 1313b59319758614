using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;

namespace Oskavel.Engine.Graphics;

/// <summary>What the drawing takes from a particle system, which stands in <see cref="DrawList.Particles"/> while it is switched on.</summary>
public interface IParticleDrawing
{
    /// <summary>Its layer says which cameras show the particles; below a canvas they are drawn over that canvas.</summary>
    SceneObject Object { get; }

    /// <summary>
    /// The shader "Particle" covers what lies behind, "ParticleGlow" lights it up; meshes also take the shaders of solid
    /// things. The material's texture is the particle's picture.
    /// </summary>
    Material Material { get; }

    /// <summary>None for pictures that face the camera.</summary>
    Mesh? Mesh { get; }

    /// <summary>The living ones; none draws nothing.</summary>
    ReadOnlySpan<ParticleInstance> Particles { get; }

    /// <summary>Around all of them, in the world; it may be larger.</summary>
    Bounds Bounds { get; }
}
