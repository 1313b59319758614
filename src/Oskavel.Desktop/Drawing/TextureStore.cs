/*
 * Gives each texture a GL handle when it is first asked for, and keeps its contents current. Bind
 * and HasNewPicture both go through HandleOf, which makes the GL texture where the entry's handle
 * is 0 and otherwise sends the changed region when the versions differ. BeginFrame advances the
 * clock by which HandleOf marks use, and evicts. An evicted entry stays in the table with handle
 * 0, so the next use makes it anew.
 */
using System.Runtime.CompilerServices;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Silk.NET.OpenGL;
using Texture = Oskavel.Engine.Graphics.Texture;

namespace Oskavel.Desktop.Drawing;

/// <summary>
/// The textures in GPU memory. Only changed regions are uploaded, and a texture that is unused for a while is evicted; a render
/// target stays as long as its texture lives.
/// </summary>
internal sealed unsafe class TextureStore(GL gl) : IDisposable
{
    /// <summary>
    /// Counted in frames. As BeginFrame looks only at each 60th, a texture goes 600 to 659 frames
    /// after its last use.
    /// </summary>
    private const int FramesUnused = 600;

    /// <summary>
    /// Doesn't keep a texture alive.
    /// </summary>
    private readonly ConditionalWeakTable<Texture, Entry> _entries = [];
    /// <summary>
    /// The entries with a live handle. Held strongly, so that a handle can still be deleted after
    /// its texture was collected.
    /// </summary>
    private readonly List<Entry> _loaded = [];
    private byte[] _rows = [];
    private int _frame;

    public void BeginFrame()
    {
        _frame++;
        if (_frame % 60 != 0)
            return;

        // Backwards, because RemoveAt moves the later entries down.
        for (int i = _loaded.Count - 1; i >= 0; i--)
        {
            Entry entry = _loaded[i];
            // A target's picture exists only on the GPU and couldn't be uploaded again, so it
            // stays until its owner is collected.
            bool isKept = entry.IsTarget ? entry.Owner.TryGetTarget(out _) : _frame - entry.LastUsed < FramesUnused;
            if (isKept)
                continue;
            gl.DeleteTexture(entry.Handle);
            entry.Handle = 0;
            _loaded.RemoveAt(i);
        }
    }

    public void Bind(Texture? texture, int unit)
    {
        // Comes before HandleOf, which may bind the texture to upload it and so changes whichever
        // unit is active.
        gl.ActiveTexture(TextureUnit.Texture0 + unit);
        gl.BindTexture(TextureTarget.Texture2D, HandleOf(texture ?? Texture.White));
    }

    /// <summary>Uploads pending changes and returns the handle.</summary>
    public uint HandleOf(Texture texture)
    {
        if (!_entries.TryGetValue(texture, out Entry? entry))
            _entries.Add(texture, entry = new Entry(texture));

        entry.LastUsed = _frame;
        if (entry.Handle == 0)
            Make(texture, entry);
        else if (texture.Pixels != null && entry.Version != texture.Version)
            Send(texture, entry);
        return entry.Handle;
    }

    /// <summary>A camera has drawn into it.</summary>
    public void HasNewPicture(RenderTexture target)
    {
        // Drawing fills only the largest level; the smaller ones are derived from it here.
        if (!target.HasMipmaps)
            return;
        gl.BindTexture(TextureTarget.Texture2D, HandleOf(target));
        gl.GenerateMipmap(TextureTarget.Texture2D);
    }

    private void Make(Texture texture, Entry entry)
    {
        entry.Handle = gl.GenTexture();
        _loaded.Add(entry);
        gl.BindTexture(TextureTarget.Texture2D, entry.Handle);
        gl.TexImage2D(
            TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)texture.Width, (uint)texture.Height, 0,
            PixelFormat.Rgba, PixelType.UnsignedByte, null);
        int wrap = (int)(texture.Repeats ? GLEnum.Repeat : GLEnum.ClampToEdge);
        int smaller = (int)(texture.HasMipmaps ? GLEnum.LinearMipmapLinear : GLEnum.Linear);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, wrap);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, wrap);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, smaller);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)GLEnum.Linear);
        // New storage is empty, so everything is sent, whatever the dirty region. A target has
        // nothing to send, but its smaller levels must exist for the mipmap filter to work.
        if (texture.Pixels != null)
            Send(texture, entry, default, new Vector2Int(texture.Width, texture.Height));
        else if (texture.HasMipmaps)
            gl.GenerateMipmap(TextureTarget.Texture2D);
    }

    private void Send(Texture texture, Entry entry)
    {
        // An empty dirty region stands for the whole texture.
        bool isAll = texture.DirtyFrom == texture.DirtyTo;
        gl.BindTexture(TextureTarget.Texture2D, entry.Handle);
        Send(
            texture, entry, isAll ? default : texture.DirtyFrom,
            isAll ? new Vector2Int(texture.Width, texture.Height) : texture.DirtyTo);
    }

    // The GPU counts rows from the bottom, and blends premultiplied colours.
    private void Send(Texture texture, Entry entry, Vector2Int from, Vector2Int to)
    {
        // The end is exclusive: from (2, 1) to (5, 3) is 3 wide and 2 high.
        int width = to.X - from.X, height = to.Y - from.Y;
        if (_rows.Length < width * height * 4)
            _rows = new byte[width * height * 4];

        ReadOnlySpan<byte> pixels = texture.Pixels;
        for (int row = 0; row < height; row++)
        {
            // Reads the region's last row first. In a texture 8 wide and 8 high, that region's row
            // 2 starts at byte (2 * 8 + 2) * 4 = 72 and lands in GL's row 8 - 3 = 5.
            ReadOnlySpan<byte> source = pixels.Slice(((to.Y - 1 - row) * texture.Width + from.X) * 4, width * 4);
            Multiply(source, _rows.AsSpan(row * width * 4, width * 4));
        }

        fixed (byte* first = _rows)
        {
            gl.TexSubImage2D(
                TextureTarget.Texture2D, 0, from.X, texture.Height - to.Y, (uint)width, (uint)height,
                PixelFormat.Rgba, PixelType.UnsignedByte, first);
        }

        if (texture.HasMipmaps)
            gl.GenerateMipmap(TextureTarget.Texture2D);
        // Keeps HandleOf from sending again until the version changes.
        entry.Version = texture.Version;
        texture.Uploaded();
    }

    private static void Multiply(ReadOnlySpan<byte> source, Span<byte> target)
    {
        for (int i = 0; i < source.Length; i += 4)
        {
            int opacity = source[i + 3];
            // Adding 127 rounds to the nearest: 200 at opacity 128 gives 25727 / 255 = 100.
            // Opacity 255 changes nothing, and 0 gives 0.
            target[i] = (byte)((source[i] * opacity + 127) / 255);
            target[i + 1] = (byte)((source[i + 1] * opacity + 127) / 255);
            target[i + 2] = (byte)((source[i + 2] * opacity + 127) / 255);
            target[i + 3] = (byte)opacity;
        }
    }

    public void Dispose()
    {
        foreach (Entry entry in _loaded)
            gl.DeleteTexture(entry.Handle);
    }

    private sealed class Entry(Texture texture)
    {
        /// <summary>
        /// Weak, because _loaded holds the entry and would otherwise keep the texture alive.
        /// </summary>
        public readonly WeakReference<Texture> Owner = new(texture);
        public readonly bool IsTarget = texture.Pixels == null;
        public uint Handle;
        public int Version;
        public int LastUsed;
    }
}
