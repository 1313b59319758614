using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;

namespace Oskavel.Engine.Graphics;

/// <summary>
/// What the renderer reads from a particle system, which is listed in <see cref="DrawList.Particles"/> while it is enabled.
/// </summary>
public interface IParticleDrawing
{
    /// <summary>Its layer says which cameras show the particles; below a canvas they are drawn over that canvas.</summary>
    SceneObject Object { get; }

    /// <summary>
    /// The shader "Particle" covers what lies behind, "ParticleGlow" lights it up; meshes also take the shaders of solid
    /// things. The material's texture is the particle's picture.
    /// </summary>
    Material Material { get; }

    /// <summary>Null for pictures that face the camera.</summary>
    Mesh? Mesh { get; }

    /// <summary>The living particles; may be empty.</summary>
    ReadOnlySpan<ParticleInstance> Particles { get; }

    /// <summary>World-space bounds of all particles; they may be larger than needed.</summary>
    Bounds Bounds { get; }
}
