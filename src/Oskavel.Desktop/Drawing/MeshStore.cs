using System.Runtime.CompilerServices;
using Oskavel.Engine.Graphics;

namespace Oskavel.Desktop.Drawing;

/// <summary>
/// The meshes uploaded unchanged to the pool, for things that move. A mesh that is not drawn for a while is evicted.
/// </summary>
internal sealed class MeshStore(GeometryPool pool)
{
    private const int FramesUnused = 600;

    private readonly ConditionalWeakTable<Mesh, GpuMesh> _meshes = [];
    private readonly List<GpuMesh> _loaded = [];
    private GpuVertex[] _vertices = new GpuVertex[1024];
    private int _nextNumber;
    private int _frame;

    public void BeginFrame()
    {
        _frame++;
        if (_frame % 60 != 0)
            return;

        for (int i = _loaded.Count - 1; i >= 0; i--)
        {
            if (_frame - _loaded[i].LastUsed < FramesUnused)
                continue;
            Unload(_loaded[i]);
            _loaded.RemoveAt(i);
        }
    }

    public GpuMesh Of(Mesh mesh)
    {
        if (!_meshes.TryGetValue(mesh, out GpuMesh? known))
            _meshes.Add(mesh, known = new GpuMesh(_nextNumber++));
        return known;
    }

    /// <summary>Uploads the mesh if it has changed since the last upload.</summary>
    public void Load(GpuMesh gpu, Mesh mesh)
    {
        gpu.LastUsed = _frame;
        if (gpu.Version == mesh.Version)
            return;

        if (gpu.Version == 0)
            _loaded.Add(gpu);
        Unload(gpu);
        int count = mesh.Positions.Length;
        if (_vertices.Length < count)
            _vertices = new GpuVertex[count * 2];
        for (int i = 0; i < count; i++)
            _vertices[i] = GpuVertex.Of(mesh, i);

        gpu.Range = pool.Add(_vertices.AsSpan(0, count), mesh.Indices);
        gpu.Version = mesh.Version;
    }

    private void Unload(GpuMesh gpu)
    {
        pool.Remove(gpu.Range);
        gpu.Range = default;
        gpu.Version = 0;
    }
}
