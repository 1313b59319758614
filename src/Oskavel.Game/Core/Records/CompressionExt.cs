using System.Buffers.Binary;
using System.Buffers.Text;
using System.IO.Compression;
using System.Text;

namespace Oskavel.Game.Core.Records;

/// <summary>
/// The compressed form of stored texts: Base64 of the number of UTF-8 bytes (4 bytes, the lowest first) and their gzip
/// stream.
/// </summary>
public static class CompressionExt
{
    // Deflate expands one byte to at most 1032, so a stated length beyond that means corrupt data.
    private const long MostFromOneByte = 1032;

    public static string Compress(string input)
    {
        byte[] bytes = Encoding.UTF8.GetBytes(input);
        using var packed = new MemoryStream();
        Span<byte> length = stackalloc byte[sizeof(int)];
        BinaryPrimitives.WriteInt32LittleEndian(length, bytes.Length);
        packed.Write(length);
        using (var gzip = new GZipStream(packed, CompressionLevel.Optimal, leaveOpen: true))
            gzip.Write(bytes);
        return Convert.ToBase64String(packed.GetBuffer(), 0, (int)packed.Length);
    }

    /// <summary>
    /// The text of a compressed form. One that ends early is filled up with NUL characters, so it is no valid JSON any
    /// more; other damage throws a <see cref="FormatException"/> or an <see cref="InvalidDataException"/>.
    /// </summary>
    public static string Decompress(string input)
    {
        byte[] packed = Convert.FromBase64String(input);
        int length = packed.Length < sizeof(int) ? -1 : BinaryPrimitives.ReadInt32LittleEndian(packed);
        int streamLength = packed.Length - sizeof(int);
        if (length < 0 || length > MostFromOneByte * streamLength + 64)
            throw new InvalidDataException($"A text of {length} bytes can't come from {streamLength} compressed ones.");

        byte[] bytes = new byte[length];
        using var gzip = new GZipStream(new MemoryStream(packed, sizeof(int), streamLength), CompressionMode.Decompress);
        gzip.ReadAtLeast(bytes, length, throwOnEndOfStream: false);
        return Encoding.UTF8.GetString(bytes);
    }

    public static bool IsValidBase64String(string? base64) => !string.IsNullOrWhiteSpace(base64) && Base64.IsValid(base64);
}
