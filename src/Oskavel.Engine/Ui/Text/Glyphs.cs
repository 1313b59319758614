using System.Text;
using Oskavel.Engine.App;
using Oskavel.Engine.Ui.Drawing;
using SkiaSharp;

namespace Oskavel.Engine.Ui.Text;

/// <summary>The cache of rendered glyphs, one for each letter and size.</summary>
internal sealed class Glyphs
{
    /// <summary>Small letters are drawn for this many places within a pixel, so that their spacing stays even.</summary>
    public const int Places = 4;

    private readonly Dictionary<ulong, Glyph> _known = [];
    private int _generation;

    public static Glyphs Current => Runtime.Current.Static<Glyphs>();

    /// <param name="size">In pixels.</param>
    /// <param name="outline">The width of the line around the letter in pixels; 0 for the letter itself.</param>
    /// <param name="place">How many of the <see cref="Places"/> it stands to the right of a whole pixel.</param>
    public Glyph Get(Font font, Rune letter, float size, float outline, int place)
    {
        Atlas atlas = Atlas.Current;
        if (_generation != atlas.Generation)
        {
            _generation = atlas.Generation;
            _known.Clear();
        }

        // Nearly equal sizes share their glyphs.
        uint eighths = Math.Min((uint)MathF.Round(size * 8), 0xFFFF);
        uint quarters = Math.Min((uint)MathF.Round(outline * 4), 0xFF);
        ulong key = (ulong)font.Number << 48 | (ulong)quarters << 40 | (ulong)eighths << 24 | (uint)letter.Value << 2 | (uint)place;
        if (!_known.TryGetValue(key, out Glyph glyph))
            _known[key] = glyph = Draw(atlas, font, letter, eighths / 8f, quarters / 4f, (float)place / Places);
        return glyph;
    }

    private static Glyph Draw(Atlas atlas, Font typeface, Rune letter, float size, float outline, float shift)
    {
        using SKFont font = typeface.At(size);
        using SKPath? path = font.GetGlyphPath(font.GetGlyph(letter.Value));
        if (path == null || path.IsEmpty)
            return default;

        SKRect bounds = path.TightBounds;
        int left = (int)MathF.Floor(bounds.Left + shift - outline) - 1;
        int top = (int)MathF.Floor(bounds.Top - outline) - 1;
        int right = (int)MathF.Ceiling(bounds.Right + shift + outline) + 1;
        int bottom = (int)MathF.Ceiling(bounds.Bottom + outline) + 1;
        Picture picture = atlas.Draw(right - left, bottom - top, canvas =>
        {
            using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White };
            if (outline > 0)
            {
                paint.Style = SKPaintStyle.StrokeAndFill;
                paint.StrokeWidth = outline * 2;
                paint.StrokeJoin = SKStrokeJoin.Round;
            }

            canvas.Translate(shift - left, -top);
            canvas.DrawPath(path, paint);
        });
        return new Glyph(picture, left, -bottom, right - left, bottom - top);
    }
}
