using Silk.NET.OpenGL;

namespace Oskavel.Desktop.Drawing;

/// <summary>A buffer that is filled anew for every use, so that the GPU never waits for the old content.</summary>
internal sealed unsafe class StreamBuffer(GL gl) : IDisposable
{
    private nuint _size;

    public uint Handle { get; } = gl.GenBuffer();

    public void Fill<T>(ReadOnlySpan<T> data, BufferTargetARB target = BufferTargetARB.ArrayBuffer)
        where T : unmanaged
    {
        var bytes = (nuint)(data.Length * sizeof(T));
        _size = Math.Max(_size, bytes);
        gl.BindBuffer(target, Handle);
        gl.BufferData(target, _size, null, BufferUsageARB.StreamDraw);
        fixed (T* first = data)
            gl.BufferSubData(target, 0, bytes, first);
    }

    public void Dispose() => gl.DeleteBuffer(Handle);
}
