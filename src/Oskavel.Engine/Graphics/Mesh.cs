using System.Numerics;
using Oskavel.Engine.Numerics;

namespace Oskavel.Engine.Graphics;

/// <summary>
/// Triangles with their vertex data. Fronts are clockwise. Rules read it like any data; call <see cref="Changed"/> after
/// writing into it. An empty channel counts as absent.
/// </summary>
public sealed class Mesh(string name = "")
{
    private Bounds? _bounds;

    public string Name { get; } = name;
    public Vector3[] Positions { get; set; } = [];
    public Vector3[] Normals { get; set; } = [];
    public Color[] Colors { get; set; } = [];

    /// <summary>Texture coordinates of the vertices, 0 to 1 from the bottom left.</summary>
    public Vector2[] Uv { get; set; } = [];

    /// <summary>Extra vertex data for shaders: how far a vertex sways, how near the outline it is.</summary>
    public Vector2[] Uv2 { get; set; } = [];
    public int[] Indices { get; set; } = [];

    /// <summary>The index ranges for several materials; empty when one material draws all.</summary>
    public SubMesh[] Parts { get; set; } = [];

    /// <summary>The deformations that a <see cref="BlendShapeRenderer"/> can mix.</summary>
    public BlendShape[] BlendShapes { get; set; } = [];

    public int Version { get; private set; } = 1;

    public Bounds Bounds
    {
        get
        {
            if (_bounds is { } known)
                return known;

            Bounds bounds = Bounds.Empty;
            foreach (Vector3 position in Positions)
                bounds = bounds.Include(position);
            _bounds = bounds;
            return bounds;
        }
    }

    public void Changed()
    {
        _bounds = null;
        Version++;
    }
}
