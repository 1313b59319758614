/*
 * Keeps vertices and indices in two GPU buffers, each with a RangeAllocator that counts in items,
 * not bytes. Add takes a range from both, shifts the indices and writes the data; the
 * GeometryRange it returns is what Remove later needs. When a buffer is full, Take replaces it
 * with a larger one and Connect points both vertex arrays at it. Ranges keep their offsets through
 * this, but buffer handles don't.
 */
using Silk.NET.OpenGL;

namespace Oskavel.Desktop.Drawing;

/// <summary>
/// All triangles of all meshes in one pair of buffers, so that one call can draw many. Indices count from the start of
/// the vertex buffer.
/// </summary>
internal sealed unsafe class GeometryPool : IDisposable
{
    private const int FirstVertices = 1 << 16;
    private const int FirstIndices = 1 << 18;

    private readonly GL _gl;
    private readonly RangeAllocator _vertices = new(FirstVertices);
    private readonly RangeAllocator _indices = new(FirstIndices);
    private uint[] _shifted = new uint[1024];
    private uint _vertexBuffer;
    private uint _indexBuffer;

    public GeometryPool(GL gl)
    {
        _gl = gl;
        _vertexBuffer = Make(FirstVertices * GpuVertex.Size);
        _indexBuffer = Make(FirstIndices * sizeof(uint));
        InstancedArray = gl.GenVertexArray();
        StillArray = gl.GenVertexArray();
        Connect();
    }

    /// <summary>For meshes that are drawn at the places in an instance buffer.</summary>
    public uint InstancedArray { get; }

    /// <summary>For geometry that is already in world space.</summary>
    public uint StillArray { get; }

    /// <summary>
    /// Indices come in relative to the mesh and are stored relative to the buffer: if the vertices
    /// land at 100, index 2 is written as 102.
    /// </summary>
    public GeometryRange Add(ReadOnlySpan<GpuVertex> vertices, ReadOnlySpan<int> indices)
    {
        // Both ranges are taken before anything is written, since Take may replace the buffer
        // behind the field it gets by reference.
        int firstVertex = Take(_vertices, vertices.Length, ref _vertexBuffer, GpuVertex.Size);
        int firstIndex = Take(_indices, indices.Length, ref _indexBuffer, sizeof(uint));
        if (_shifted.Length < indices.Length)
            _shifted = new uint[indices.Length * 2];
        for (int i = 0; i < indices.Length; i++)
            _shifted[i] = (uint)(indices[i] + firstVertex);

        Write(_vertexBuffer, firstVertex * GpuVertex.Size, vertices);
        Write(_indexBuffer, firstIndex * sizeof(uint), _shifted.AsSpan(0, indices.Length));
        return new GeometryRange(firstVertex, vertices.Length, firstIndex, indices.Length);
    }

    /// <summary>
    /// Only marks the space as free; the bytes stay until they are overwritten. A default range
    /// does nothing, because the allocator ignores a count of 0.
    /// </summary>
    public void Remove(GeometryRange range)
    {
        _vertices.GiveBack(range.FirstVertex, range.VertexCount);
        _indices.GiveBack(range.FirstIndex, range.IndexCount);
    }

    private int Take(RangeAllocator allocator, int count, ref uint buffer, int itemSize)
    {
        int start = allocator.Take(count);
        if (start >= 0)
            return start;

        int oldSize = allocator.Size;
        // The added tail alone has room for count items, so the second Take below can't fail. With
        // 65,536 items, a request for 10 grows to 131,072 and one for 100,000 to 165,536.
        allocator.Grow(Math.Max(oldSize * 2, oldSize + count));
        // Make leaves the new buffer bound as CopyWriteBuffer, which is the destination of the
        // copy below.
        uint larger = Make(allocator.Size * itemSize);
        _gl.BindBuffer(BufferTargetARB.CopyReadBuffer, buffer);
        _gl.CopyBufferSubData(CopyBufferSubDataTarget.CopyReadBuffer, CopyBufferSubDataTarget.CopyWriteBuffer, 0, 0, (nuint)(oldSize * itemSize));
        _gl.DeleteBuffer(buffer);
        buffer = larger;
        // The vertex arrays still refer to the deleted buffer until they are connected again.
        Connect();
        return allocator.Take(count);
    }

    private uint Make(int bytes)
    {
        uint buffer = _gl.GenBuffer();
        _gl.BindBuffer(BufferTargetARB.CopyWriteBuffer, buffer);
        _gl.BufferData(BufferTargetARB.CopyWriteBuffer, (nuint)bytes, null, BufferUsageARB.DynamicDraw);
        return buffer;
    }

    private void Write<T>(uint buffer, int offset, ReadOnlySpan<T> data)
        where T : unmanaged
    {
        _gl.BindBuffer(BufferTargetARB.CopyWriteBuffer, buffer);
        fixed (T* first = data)
            _gl.BufferSubData(BufferTargetARB.CopyWriteBuffer, offset, (nuint)(data.Length * sizeof(T)), first);
    }

    /// <summary>
    /// A vertex array records the index buffer bound while it is bound itself, and each attribute
    /// records the current ArrayBuffer. So the array must be bound first and the buffers before the
    /// attributes.
    /// </summary>
    private void Connect()
    {
        foreach (uint array in (ReadOnlySpan<uint>)[InstancedArray, StillArray])
        {
            if (array == 0)
                continue;
            _gl.BindVertexArray(array);
            _gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, _indexBuffer);
            _gl.BindBuffer(BufferTargetARB.ArrayBuffer, _vertexBuffer);
            // Locations, types and byte offsets mirror the fields of GpuVertex and must change
            // with them.
            Attribute(0, 3, VertexAttribPointerType.Float, false, 0);
            Attribute(1, 4, VertexAttribPointerType.Byte, true, 12);
            Attribute(2, 4, VertexAttribPointerType.UnsignedByte, true, 16);
            Attribute(3, 2, VertexAttribPointerType.Float, false, 20);
            Attribute(4, 2, VertexAttribPointerType.HalfFloat, false, 28);
        }

        void Attribute(uint index, int size, VertexAttribPointerType type, bool normalized, int offset)
        {
            _gl.EnableVertexAttribArray(index);
            _gl.VertexAttribPointer(index, size, type, normalized, GpuVertex.Size, (void*)offset);
        }
    }

    public void Dispose()
    {
        _gl.DeleteVertexArray(InstancedArray);
        _gl.DeleteVertexArray(StillArray);
        _gl.DeleteBuffer(_vertexBuffer);
        _gl.DeleteBuffer(_indexBuffer);
    }
}
