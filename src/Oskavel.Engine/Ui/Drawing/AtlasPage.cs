using System.Runtime.InteropServices;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;

namespace Oskavel.Engine.Ui.Drawing;

/// <summary>A texture that is filled with small pictures, shelf by shelf.</summary>
internal sealed class AtlasPage
{
    public const int Side = 2048;
    private const int Gap = 1;

    private readonly List<Shelf> _shelves = [];
    private int _top;

    public AtlasPage()
    {
        // White where nothing is, so that no dark fringe creeps in where edges are smoothed.
        byte[] pixels = new byte[Side * Side * 4];
        MemoryMarshal.Cast<byte, uint>(pixels.AsSpan()).Fill(BitConverter.IsLittleEndian ? 0x00FFFFFF : 0xFFFFFF00);
        Texture = new Texture(Side, Side, pixels, "Interface") { HasMipmaps = false };
    }

    public Texture Texture { get; }

    /// <summary>Reserves room for a picture, from the top left; null when the page is full.</summary>
    public Vector2Int? Take(int width, int height)
    {
        Shelf? best = null;
        foreach (Shelf shelf in _shelves)
        {
            if (shelf.Height >= height && shelf.Height <= height + height / 4 + 4 && shelf.Used + width <= Side
                && (best == null || shelf.Height < best.Height))
                best = shelf;
        }

        if (best == null)
        {
            if (_top + height > Side)
                return null;
            best = new Shelf(_top, height);
            _shelves.Add(best);
            _top += height + Gap;
        }

        var place = new Vector2Int(best.Used, best.Top);
        best.Used += width + Gap;
        return place;
    }

    private sealed class Shelf(int top, int height)
    {
        public int Top { get; } = top;
        public int Height { get; } = height;
        public int Used { get; set; }
    }
}
