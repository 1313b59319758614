using Oskavel.Engine.Numerics;

namespace Oskavel.Engine.Graphics;

/// <summary>
/// A picture that materials and images show. It either has pixels, uploaded when <see cref="Version"/> changes, or is a
/// target that a camera draws into.
/// </summary>
public class Texture
{
    public Texture(int width, int height, byte[]? pixels = null, string name = "")
    {
        Width = width;
        Height = height;
        Pixels = pixels ?? new byte[width * height * 4];
        Name = name;
    }

    private protected Texture(int width, int height, string name)
    {
        Width = width;
        Height = height;
        Name = name;
    }

    /// <summary>One white pixel: what untextured things are drawn with.</summary>
    public static Texture White { get; } = new(1, 1, [255, 255, 255, 255], "White");

    public string Name { get; }
    public int Width { get; }
    public int Height { get; }

    /// <summary>
    /// Rows from the top down, four bytes a pixel: red, green, blue, opacity, not premultiplied. Null for a target.
    /// </summary>
    public byte[]? Pixels { get; }

    /// <summary>Repeats beyond its edges; otherwise it is clamped to the edge.</summary>
    public bool Repeats { get; init; }

    /// <summary>Mipmaps are generated, so that it doesn't shimmer at a distance.</summary>
    public bool HasMipmaps { get; init; } = true;

    public int Version { get; private set; } = 1;

    /// <summary>The start of the region that changed since the last upload, in pixels from the top left.</summary>
    public Vector2Int DirtyFrom { get; private set; }
    public Vector2Int DirtyTo { get; private set; }

    /// <summary>Marks a region for upload. Regions accumulate until <see cref="Uploaded"/>.</summary>
    public void Changed(int x, int y, int width, int height)
    {
        bool isClean = DirtyFrom == DirtyTo;
        DirtyFrom = isClean ? new Vector2Int(x, y) : new Vector2Int(Math.Min(DirtyFrom.X, x), Math.Min(DirtyFrom.Y, y));
        DirtyTo = isClean
            ? new Vector2Int(x + width, y + height)
            : new Vector2Int(Math.Max(DirtyTo.X, x + width), Math.Max(DirtyTo.Y, y + height));
        Version++;
    }

    public void Uploaded() => DirtyFrom = DirtyTo = default;
}
