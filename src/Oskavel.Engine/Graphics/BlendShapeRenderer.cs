/*
 * Keeps a private copy of a shared mesh and deforms it only on demand. SetWeight stores a weight,
 * marks the copy stale and reports the change; the next read of Shape then runs Blend, so several
 * weights set between two reads cost one rebuild. Blend starts again from the shared mesh, which
 * it only reads.
 */
using System.Numerics;

namespace Oskavel.Engine.Graphics;

/// <summary>Shows a mesh deformed by its blend shapes. It deforms a copy, so the mesh may be shared by many.</summary>
public sealed class BlendShapeRenderer : Drawable
{
    public const float FullWeight = 100;

    private readonly float[] _weights;
    private readonly Mesh _blended;
    private bool _isStale;

    public BlendShapeRenderer(Mesh sharedMesh)
    {
        SharedMesh = sharedMesh;
        _weights = new float[sharedMesh.BlendShapes.Length];
        // Blend overwrites positions and normals, so these are copied; the other arrays are shared
        // by reference.
        _blended = new Mesh(sharedMesh.Name)
        {
            Positions = [.. sharedMesh.Positions],
            Normals = [.. sharedMesh.Normals],
            Colors = sharedMesh.Colors,
            Uv = sharedMesh.Uv,
            Uv2 = sharedMesh.Uv2,
            Indices = sharedMesh.Indices,
            Parts = sharedMesh.Parts,
        };
    }

    public Mesh SharedMesh { get; }

    public override Mesh Shape
    {
        get
        {
            if (_isStale)
                Blend();
            return _blended;
        }
    }

    /// <summary>Returns 0 for a name that the mesh does not have.</summary>
    public float GetWeight(string shape) => IndexOf(shape) is >= 0 and int index ? _weights[index] : 0;

    /// <summary>Sets a weight from 0 to <see cref="FullWeight"/>. A name that the mesh does not have is ignored.</summary>
    public void SetWeight(string shape, float weight)
    {
        int index = IndexOf(shape);
        if (index < 0 || _weights[index] == weight)
            return;

        _weights[index] = weight;
        _isStale = true;
        Changed();
    }

    /// <summary>
    /// Searches from the end, so the last of two equal names wins, and gives -1 when none matches.
    /// </summary>
    private int IndexOf(string shape)
    {
        int index = _weights.Length - 1;
        while (index >= 0 && SharedMesh.BlendShapes[index].Name != shape)
            index--;
        return index;
    }

    private void Blend()
    {
        _isStale = false;
        // Starting from the undeformed shape keeps offsets from piling up over repeated blends.
        // CopyTo throws if the shared arrays have outgrown the copies.
        SharedMesh.Positions.CopyTo(_blended.Positions, 0);
        SharedMesh.Normals.CopyTo(_blended.Normals, 0);
        for (int i = 0; i < _weights.Length; i++)
        {
            // A weight of 50 gives a share of 0.5, so an offset of (0, 2, 0) raises the vertex by
            // 1.
            Add(_blended.Positions, SharedMesh.BlendShapes[i].Offsets, _weights[i] / FullWeight);
            // Null normals become an empty span, and nothing is added.
            Add(_blended.Normals, SharedMesh.BlendShapes[i].Normals, _weights[i] / FullWeight);
        }

        // Sums of normals lose unit length; the lower bound avoids dividing by zero.
        foreach (ref Vector3 normal in _blended.Normals.AsSpan())
            normal /= Math.Max(normal.Length(), 1e-6f);
        _blended.Changed();
    }

    private static void Add(Span<Vector3> values, ReadOnlySpan<Vector3> offsets, float share)
    {
        for (int i = 0; i < Math.Min(values.Length, offsets.Length); i++)
            values[i] += offsets[i] * share;
    }
}
