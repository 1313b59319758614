using System.Collections.Concurrent;
using System.Text;
using HarfBuzzSharp;
using Oskavel.Engine.App;
using SkiaSharp;

namespace Oskavel.Engine.Ui;

/// <summary>
/// A typeface by the name of its file in the "fonts" folder beside the program. All measures are those of letters of size 1. A
/// missing file is logged, and a system font is used instead.
/// </summary>
public sealed class Font
{
    private const float Precision = 2048f;

    private readonly Lazy<SKTypeface> _typeface;
    private readonly Lazy<HarfBuzzSharp.Font?> _shaper;
    private readonly Lazy<(float Ascent, float Descent, float CapHeight)> _heights;
    private readonly ConcurrentDictionary<int, float> _advances = new();
    private readonly ConcurrentDictionary<(int, int), float> _kerning = new();
    private readonly Font? _bold;

    private static readonly ConcurrentDictionary<string, Font> Others = new();
    private static int _count;

    private Font(string name, Font? bold = null)
    {
        Name = name;
        Number = Interlocked.Increment(ref _count); // Games on several threads share the fonts.
        _bold = bold;
        _typeface = new Lazy<SKTypeface>(Load);
        _shaper = new Lazy<HarfBuzzSharp.Font?>(OpenShaper);
        _heights = new Lazy<(float, float, float)>(MeasureHeights);
    }

    public static Font Black { get; } = new("Roboto-Black");
    public static Font Bold { get; } = new("Roboto-Bold", Black);
    public static Font Medium { get; } = new("Roboto-Medium", Bold);
    public static Font Regular { get; } = new("Roboto-Regular", Bold);

    /// <summary>Another font of the folder.</summary>
    public static Font Named(string name) => Others.GetOrAdd(name, static name => new Font(name));

    public string Name { get; }

    /// <summary>A small number that identifies the font.</summary>
    internal int Number { get; }

    /// <summary>The font for bold words.</summary>
    public Font Stronger => _bold ?? this;

    /// <summary>From the base line up to the top of the line, and down to its bottom.</summary>
    public float Ascent => _heights.Value.Ascent;
    public float Descent => _heights.Value.Descent;

    /// <summary>The height of a capital letter.</summary>
    public float CapHeight => _heights.Value.CapHeight;

    /// <summary>How far a letter moves the next one on.</summary>
    internal float Advance(Rune letter) => _advances.GetOrAdd(letter.Value, static (code, font) =>
    {
        using SKFont measured = font.At(Precision);
        return measured.GetGlyphWidths([measured.GetGlyph(code)])[0] / Precision;
    }, this);

    /// <summary>How much closer (below 0) or farther two letters stand than they would alone.</summary>
    internal float Kerning(Rune left, Rune right) =>
        _kerning.GetOrAdd((left.Value, right.Value), static (pair, font) => font.MeasureKerning(pair), this);

    internal SKFont At(float size) => new(_typeface.Value, size)
    {
        Subpixel = true,
        LinearMetrics = true,
        Hinting = SKFontHinting.None,
        Edging = SKFontEdging.Antialias,
    };

    /// <summary>A font file has several heights of a line, and systems take different ones. The shaper takes the same everywhere.</summary>
    private (float Ascent, float Descent, float CapHeight) MeasureHeights()
    {
        using SKFont font = At(Precision);
        SKFontMetrics metrics = font.Metrics;
        (float ascent, float descent) = _shaper.Value is { } shaper && shaper.TryGetHorizontalFontExtents(out FontExtents line)
            ? (line.Ascender, -line.Descender)
            : (-metrics.Ascent, metrics.Descent);
        return (ascent / Precision, descent / Precision, metrics.CapHeight / Precision);
    }

    private float MeasureKerning((int Left, int Right) pair)
    {
        if (_shaper.Value is not { } shaper)
            return 0;

        using var buffer = new HarfBuzzSharp.Buffer();
        buffer.AddUtf32([pair.Left, pair.Right]);
        buffer.GuessSegmentProperties();
        shaper.Shape(buffer, new Feature(Tag.Parse("liga"), 0, 0, uint.MaxValue));
        ReadOnlySpan<GlyphPosition> placed = buffer.GetGlyphPositionSpan();
        return placed.Length == 2 ? placed[0].XAdvance / Precision - Advance(new Rune(pair.Left)) : 0;
    }

    private SKTypeface Load()
    {
        string file = Path.Combine(AppContext.BaseDirectory, "fonts", $"{Name}.ttf");
        if (File.Exists(file) && SKTypeface.FromFile(file) is { } typeface)
            return typeface;
        Log.Error($"The font {file} can't be read; another one takes its place.");
        return SKTypeface.Default;
    }

    private unsafe HarfBuzzSharp.Font? OpenShaper()
    {
        using SKStreamAsset? file = _typeface.Value.OpenStream(out int index);
        if (file == null || file.Length == 0)
            return null;

        byte[] data = new byte[file.Length];
        file.Read(data, data.Length);
        fixed (byte* start = data)
        {
            // The blob is read for as long as the font lives, and the garbage collector may move our array, so it gets its own
            // copy.
            using var blob = new Blob((nint)start, data.Length, MemoryMode.Duplicate);
            using var face = new Face(blob, index);
            var font = new HarfBuzzSharp.Font(face);
            font.SetScale((int)Precision, (int)Precision);
            font.SetFunctionsOpenType();
            return font;
        }
    }
}
