using System.Numerics;

namespace Oskavel.Engine.Graphics;

/// <summary>A named deformation of a mesh: how far each vertex moves at full weight.</summary>
/// <param name="Normals">What is added to each normal at full weight; null leaves the normals as they are.</param>
public sealed record BlendShape(string Name, Vector3[] Offsets, Vector3[]? Normals = null);
