/*
 * Keeps one canvas's vertices, indices and vertex array on the GPU. CanvasDrawing calls Bind
 * before drawing, which uploads only if the canvas's version differs from the stored one, and
 * disposes the buffers after long disuse.
 */
using Oskavel.Engine.Ui;
using Silk.NET.OpenGL;

namespace Oskavel.Desktop.Drawing;

/// <summary>The triangles of one canvas in the GPU's memory, sent again only when the canvas has changed.</summary>
internal sealed unsafe class CanvasBuffers : IDisposable
{
    private readonly GL _gl;
    private readonly StreamBuffer _vertices;
    private readonly StreamBuffer _indices;
    private readonly uint _array;
    /// <summary>
    /// Null until the first Bind, so that one always uploads.
    /// </summary>
    private int? _version;

    public CanvasBuffers(GL gl)
    {
        _gl = gl;
        _vertices = new StreamBuffer(gl);
        _indices = new StreamBuffer(gl);
        _array = gl.GenVertexArray();
    }

    /// <summary>
    /// The frame number of the last use, set by CanvasDrawing.
    /// </summary>
    public int LastUsed { get; set; }

    public void Bind(ICanvasDrawing canvas)
    {
        // Bound before anything else, because the index buffer and attribute settings are recorded
        // in the bound array.
        _gl.BindVertexArray(_array);
        if (_version == canvas.Version)
            return;

        _version = canvas.Version;
        _vertices.Fill(canvas.Vertices);
        _indices.Fill(canvas.Indices, BufferTargetARB.ElementArrayBuffer);
        // Offsets add up the sizes before them: 3 floats end at 12, 2 more at 20, 2 more at 28,
        // where four bytes follow.
        Attribute(0, 3, VertexAttribPointerType.Float, 0);
        Attribute(1, 2, VertexAttribPointerType.Float, 12);
        Attribute(2, 2, VertexAttribPointerType.Float, 20);
        Attribute(3, 4, VertexAttribPointerType.UnsignedByte, 28);
    }

    private void Attribute(uint index, int size, VertexAttribPointerType type, int offset)
    {
        _gl.EnableVertexAttribArray(index);
        // Byte values are normalised, so 255 arrives in the shader as 1.
        _gl.VertexAttribPointer(index, size, type, type == VertexAttribPointerType.UnsignedByte, (uint)sizeof(UiVertex), (void*)offset);
    }

    public void Dispose()
    {
        _gl.DeleteVertexArray(_array);
        _vertices.Dispose();
        _indices.Dispose();
    }
}
