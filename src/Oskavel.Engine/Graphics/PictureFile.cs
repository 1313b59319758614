using SkiaSharp;

namespace Oskavel.Engine.Graphics;

/// <summary>Reads pictures in the usual file formats, such as PNG and JPEG.</summary>
public static class PictureFile
{
    /// <summary>A small file can claim a size that takes all memory.</summary>
    private const int MaxSide = 2048;

    /// <summary>Returns null for bytes that are no complete picture, and for a picture that is too large.</summary>
    public static Texture? Decode(ReadOnlySpan<byte> file, string name)
    {
        using var data = SKData.CreateCopy(file);
        using SKCodec? codec = SKCodec.Create(data);
        if (codec?.Info is not { Width: > 0 and <= MaxSide, Height: > 0 and <= MaxSide } size)
            return null;

        using var bitmap = new SKBitmap(size.Width, size.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        return codec.GetPixels(bitmap.Info, bitmap.GetPixels()) == SKCodecResult.Success
            ? new Texture(size.Width, size.Height, bitmap.Bytes, name)
            : null;
    }
}
