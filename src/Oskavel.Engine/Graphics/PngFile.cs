using SkiaSharp;

namespace Oskavel.Engine.Graphics;

public static class PngFile
{
    /// <summary>The bytes of a PNG file for a texture that has pixels. May be called on any thread.</summary>
    public static byte[] Encode(Texture texture)
    {
        var format = new SKImageInfo(texture.Width, texture.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        using SKImage picture = SKImage.FromPixelCopy(format, texture.Pixels);
        using SKData png = picture.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }
}
