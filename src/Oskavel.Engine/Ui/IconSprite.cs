using System.Collections.Concurrent;
using System.Numerics;
using System.Text;
using Oskavel.Engine.Ui.Drawing;
using SkiaSharp;
using Svg.Skia;

namespace Oskavel.Engine.Ui;

/// <summary>A drawing in SVG, sharp at every size.</summary>
public sealed class IconSprite : Sprite, IDrawnPicture
{
    // Parsing is slow and its result never changes, so all games of a process share it. The key is the SVG text.
    private static readonly ConcurrentDictionary<string, SKPicture?> Parsed = new();

    private readonly SKPicture? _picture;
    private readonly SKRect _frame;
    private readonly Lazy<bool> _isPlain;

    /// <param name="svg">Null for an icon that is missing: it draws nothing.</param>
    /// <exception cref="System.Xml.XmlException">The file is no SVG.</exception>
    public IconSprite(string name, Stream? svg) : base(name)
    {
        _picture = svg == null ? null : Parse(svg);
        _frame = _picture?.CullRect ?? SKRect.Empty;
        _isPlain = new Lazy<bool>(LooksPlain);
    }

    public override Vector2 Size => new(_frame.Width, _frame.Height);

    public override bool IsPlain => _isPlain.Value;

    public override Picture At(Vector2 size, float density)
    {
        Vector2 pixels = Vector2.Round(size * density);
        return Atlas.Current.Get(this, (int)pixels.X, (int)pixels.Y);
    }

    void IDrawnPicture.Draw(SKCanvas canvas, int width, int height)
    {
        if (_picture == null || _frame.IsEmpty)
            return;
        canvas.Scale(width / _frame.Width, height / _frame.Height);
        canvas.DrawPicture(_picture, -_frame.Left, -_frame.Top);
    }

    private static SKPicture? Parse(Stream file)
    {
        using var reader = new StreamReader(file, leaveOpen: true);
        return Parsed.GetOrAdd(reader.ReadToEnd(), static text =>
        {
            using var stream = new MemoryStream(Encoding.UTF8.GetBytes(text));
            var svg = new SKSvg();
            svg.Load(stream);
            return svg.Picture; // The document is many times larger, and isn't needed again.
        });
    }

    private bool LooksPlain()
    {
        using var sample = new SKBitmap(new SKImageInfo(32, 32, SKColorType.Rgba8888, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(sample))
            ((IDrawnPicture)this).Draw(canvas, 32, 32);
        return sample.Pixels.All(pixel => Math.Min(pixel.Red, Math.Min(pixel.Green, pixel.Blue)) >= 250 || pixel.Alpha < 128);
    }
}
