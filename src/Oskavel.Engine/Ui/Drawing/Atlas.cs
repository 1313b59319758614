using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using SkiaSharp;

namespace Oskavel.Engine.Ui.Drawing;

/// <summary>
/// Glyphs, icons and panels, each drawn once for every size that is shown, side by side in few textures: so a whole
/// screen takes few batches.
/// </summary>
internal sealed class Atlas : IDisposable
{
    private const int LargestShared = AtlasPage.Side / 2;

    // Pictures of unused sizes fill the pages, as after many window resizes. Beyond this count the atlas is cleared.
    private const int MostPages = 4;

    // More than a screen shows at once; each takes megabytes.
    private const int MostLarge = 16;

    private readonly List<AtlasPage> _pages = [];
    private readonly Dictionary<(object Source, int Width, int Height), Picture> _pictures = [];
    private readonly Queue<(object Source, int Width, int Height)> _large = new();
    private SKBitmap? _sheet;
    private Picture? _white;

    public static Atlas Current => Runtime.Current.Static<Atlas>();

    /// <summary>Incremented when the atlas is cleared, which invalidates the pictures that callers have cached.</summary>
    public int Generation { get; private set; }

    /// <summary>For plain rectangles, so that they need no batch of their own.</summary>
    public Picture White => _white ??= Draw(4, 4, static canvas => canvas.Clear(SKColors.White)).Within(new Rect(0.5f, 0.5f, 0, 0));

    /// <summary>The picture of a source at this size in pixels.</summary>
    public Picture Get(IDrawnPicture source, int width, int height) =>
        _pictures.TryGetValue((source, width, height), out Picture known) ? known : Add(source, width, height);

    private Picture Add(IDrawnPicture source, int width, int height)
    {
        Picture picture = Draw(width, height, canvas => source.Draw(canvas, width, height));
        _pictures[(source, width, height)] = picture;
        if (IsLarge(width, height))
        {
            _large.Enqueue((source, width, height));
            if (_large.Count > MostLarge)
                _pictures.Remove(_large.Dequeue());
        }

        return picture;
    }

    private static bool IsLarge(int width, int height) => width > LargestShared || height > LargestShared;

    public Picture Draw(int width, int height, Action<SKCanvas> draw)
    {
        width = Math.Clamp(width, 1, AtlasPage.Side * 2);
        height = Math.Clamp(height, 1, AtlasPage.Side * 2);
        if (IsLarge(width, height))
        {
            var texture = new Texture(width, height, name: "Large picture") { HasMipmaps = false };
            Write(texture, default, width, height, draw);
            return new Picture(texture, Picture.Whole);
        }

        (AtlasPage page, Vector2Int place) = Take(width, height);
        Write(page.Texture, place, width, height, draw);
        return new Picture(page.Texture, new Rect(
            (float)place.X / AtlasPage.Side,
            1f - (float)(place.Y + height) / AtlasPage.Side,
            (float)width / AtlasPage.Side,
            (float)height / AtlasPage.Side));
    }

    public void Dispose() => _sheet?.Dispose();

    private (AtlasPage Page, Vector2Int Place) Take(int width, int height)
    {
        foreach (AtlasPage page in _pages)
        {
            if (page.Take(width, height) is { } place)
                return (page, place);
        }

        if (_pages.Count == MostPages)
            BeginAnew();
        var added = new AtlasPage();
        _pages.Add(added);
        return (added, added.Take(width, height)!.Value);
    }

    // Canvases keep the old textures until they are repainted in the next frame.
    private void BeginAnew()
    {
        _pages.Clear();
        _pictures.Clear();
        _large.Clear();
        _white = null;
        Generation++;
        Interface.System.RedrawAll();
    }

    private void Write(Texture texture, Vector2Int place, int width, int height, Action<SKCanvas> draw)
    {
        if (_sheet == null || _sheet.Width < width || _sheet.Height < height)
        {
            _sheet?.Dispose();
            _sheet = new SKBitmap(new SKImageInfo(Math.Max(width, 256), Math.Max(height, 256), SKColorType.Rgba8888, SKAlphaType.Premul));
        }

        using (var canvas = new SKCanvas(_sheet))
        {
            canvas.ClipRect(SKRect.Create(width, height));
            canvas.Clear();
            draw(canvas);
        }

        byte[] pixels = texture.Pixels!;
        int stride = texture.Width * 4;
        int start = place.Y * stride + place.X * 4;
        using (SKPixmap drawn = _sheet.PeekPixels())
        {
            unsafe
            {
                fixed (byte* target = &pixels[start])
                    drawn.ReadPixels(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul), (nint)target, stride);
            }
        }

        SpreadColors(pixels, start, stride, width, height);
        texture.Changed(place.X, place.Y, width, height);
    }

    // Gives transparent pixels their neighbour's colour, because filtering blends it in at the edges.
    private static void SpreadColors(byte[] pixels, int start, int stride, int width, int height)
    {
        for (int y = 0; y < height; y++)
        {
            for (int x = 0; x < width; x++)
            {
                int at = start + y * stride + x * 4;
                if (pixels[at + 3] != 0)
                    continue;
                int from = x > 0 && pixels[at - 1] != 0 ? at - 4
                    : x < width - 1 && pixels[at + 7] != 0 ? at + 4
                    : y > 0 && pixels[at - stride + 3] != 0 ? at - stride
                    : y < height - 1 && pixels[at + stride + 3] != 0 ? at + stride
                    : -1;
                for (int channel = 0; channel < 3; channel++)
                    pixels[at + channel] = from < 0 ? (byte)255 : pixels[from + channel];
            }
        }
    }
}
