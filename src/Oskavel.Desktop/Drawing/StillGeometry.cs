/*
 * Bakes items into shared chunks of world-space geometry, one for each combination of look, layer,
 * shadow flags and ground square. Add and Remove only change the members and mark chunks as old;
 * Refresh then rebuilds those in the pool, so many changes in a frame cost one rebuild per chunk.
 * Until Refresh has run, the ranges and bounds of marked chunks are out of date.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;

namespace Oskavel.Desktop.Drawing;

/// <summary>
/// Merges static objects: a board with thousands of trees and houses is drawn with one call for each look. They are merged by
/// squares of the ground, so that what is out of sight costs nothing and a change reaches only its square.
/// </summary>
internal sealed class StillGeometry(GeometryPool pool)
{
    private const float SquareSize = 4f;

    private readonly Dictionary<ChunkKey, Chunk> _byKey = [];
    private readonly List<Chunk> _old = [];
    /// <summary>
    /// Scratch space reused by all joins; only the part up to the current counts is valid.
    /// </summary>
    private GpuVertex[] _vertices = new GpuVertex[4096];
    private int[] _indices = new int[16384];
    private int[] _newIndex = new int[1024];

    /// <summary>Those with one look lie side by side.</summary>
    public List<Chunk> Chunks { get; } = [];

    public void Add(Item item)
    {
        item.Chunks = new Chunk[item.PartCount];
        for (int part = 0; part < item.Chunks.Length; part++)
        {
            // Floor keeps squares equal on both sides of zero: X = 9 falls in square 2 and X = -1
            // in square -1, where a plain cast would give 0.
            var key = new ChunkKey(
                item.Looks[part], item.Layer, item.Source!.CastsShadow, item.Source.ReceivesShadow,
                (int)MathF.Floor(item.Center.X / SquareSize), (int)MathF.Floor(item.Center.Z / SquareSize));
            if (!_byKey.TryGetValue(key, out Chunk? chunk))
            {
                _byKey[key] = chunk = new Chunk(key);
                // Keeps the list sorted by look number. With 1, 3, 3 in it, another 3 goes in at
                // index 1, and a 5 finds no place and is appended.
                int at = Chunks.FindIndex(other => other.Key.Look.Number >= key.Look.Number);
                Chunks.Insert(at < 0 ? Chunks.Count : at, chunk);
            }

            chunk.Members.Add((item, part));
            item.Chunks[part] = chunk;
            MarkOld(chunk);
        }
    }

    public void Remove(Item item)
    {
        for (int part = 0; part < item.Chunks!.Length; part++)
        {
            Chunk chunk = item.Chunks[part];
            chunk.Members.Remove((item, part));
            MarkOld(chunk);
        }

        item.Chunks = null;
    }

    /// <summary>Updates the geometry of the chunks whose members have changed.</summary>
    public void Refresh()
    {
        foreach (Chunk chunk in _old)
        {
            chunk.IsOld = false;
            // A new chunk passes through here too, with the range it was created with, so the pool
            // has to accept that.
            pool.Remove(chunk.Range);
            if (chunk.Members.Count > 0)
            {
                Join(chunk);
                continue;
            }

            // An empty chunk must leave both collections, or a later Add would find it by key and
            // fill a chunk that is no longer drawn.
            _byKey.Remove(chunk.Key);
            Chunks.Remove(chunk);
        }

        _old.Clear();
    }

    private void MarkOld(Chunk chunk)
    {
        // The flag keeps a chunk from being listed, and so rebuilt, twice.
        if (chunk.IsOld)
            return;
        chunk.IsOld = true;
        _old.Add(chunk);
    }

    private void Join(Chunk chunk)
    {
        int vertexCount = 0, indexCount = 0;
        Bounds bounds = Bounds.Empty;
        foreach ((Item item, int part) in chunk.Members)
        {
            Append(item, part, ref vertexCount, ref indexCount);
            // Covers the whole item even if only one part is in this chunk. Items are sorted by
            // their centers, so the bounds may reach beyond the square.
            bounds = bounds.Include(new Bounds(item.Center - item.Reach, item.Center + item.Reach));
        }

        chunk.Bounds = bounds;
        chunk.Range = pool.Add(_vertices.AsSpan(0, vertexCount), _indices.AsSpan(0, indexCount));
    }

    private void Append(Item item, int part, ref int vertexCount, ref int indexCount)
    {
        Mesh mesh = item.Mesh;
        Matrix4x4 place = item.ToWorld;
        SubMesh run = item.Part(part);
        // Reserves for the worst case, in which the part uses all vertices of the mesh; growing
        // keeps what earlier members have written.
        Grow(ref _vertices, vertexCount + mesh.Positions.Length);
        Grow(ref _indices, indexCount + run.Count);
        Grow(ref _newIndex, mesh.Positions.Length);

        // Copy only the vertices that this part uses.
        Array.Fill(_newIndex, -1, 0, mesh.Positions.Length);
        for (int i = run.Start; i < run.Start + run.Count; i++)
        {
            int old = mesh.Indices[i];
            // Indices count from the chunk's first vertex. If 100 vertices are present, the mesh
            // indices 7, 9, 7 become 100, 101, 100, and vertex 7 is copied once.
            if (_newIndex[old] < 0)
            {
                GpuVertex vertex = GpuVertex.Of(mesh, old);
                vertex.Position = Vector3.Transform(vertex.Position, place);
                // Vertices without a normal are treated as facing up.
                Vector3 normal = mesh.Normals.Length > old ? mesh.Normals[old] : Vector3.UnitY;
                vertex.Normal = GpuVertex.Pack(Vector3.Normalize(MeshBuilder.TransformNormal(normal, place)));
                _newIndex[old] = vertexCount;
                _vertices[vertexCount++] = vertex;
            }

            _indices[indexCount++] = _newIndex[old];
        }
    }

    private static void Grow<T>(ref T[] array, int count)
    {
        // At least doubles, so repeated small additions rarely copy: from 4096, a need of 5000
        // gives 8192, and one of 10000 gives 10000.
        if (array.Length < count)
            Array.Resize(ref array, Math.Max(count, array.Length * 2));
    }
}
