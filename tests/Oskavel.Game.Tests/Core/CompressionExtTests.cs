/*
 * Checks the packed text format: Base64 over a four-byte little-endian length followed by a gzip
 * stream. Compress is verified by unpacking its result with the platform's own GZipStream,
 * Decompress by giving it altered lengths and damaged data.
 */
using System.Buffers.Binary;
using System.IO.Compression;
using Oskavel.Game.Core.Records;

namespace Oskavel.Game.Tests.Core;

public class CompressionExtTests
{
    /// <summary>
    /// The length counts UTF-8 bytes, not characters: three umlauts take 6.
    /// </summary>
    [Theory]
    [InlineData("", 0)]
    [InlineData("äöü", 6)]
    [InlineData("{\"Grid\": [1, 2, 3]}", 19)]
    public void A_text_comes_back_from_a_length_and_a_gzip_stream(string text, int length)
    {
        string packed = CompressionExt.Compress(text);

        byte[] bytes = Convert.FromBase64String(packed);
        BinaryPrimitives.ReadInt32LittleEndian(bytes).ShouldBe(length);
        using var gzip = new GZipStream(new MemoryStream(bytes, 4, bytes.Length - 4), CompressionMode.Decompress);
        new StreamReader(gzip).ReadToEnd().ShouldBe(text);
        CompressionExt.Decompress(packed).ShouldBe(text);
    }

    [Fact]
    public void A_stream_that_ends_early_leaves_nul_characters()
    {
        // The prefix decides the size of the result: eight bytes under a length of 10 leave two
        // NULs, and under 5 the rest is cut off.
        CompressionExt.Decompress(WithLength("12345678", 10)).ShouldBe("12345678\0\0");
        CompressionExt.Decompress(WithLength("12345678", 5)).ShouldBe("12345");

        string longText = string.Concat(Enumerable.Range(0, 5000));
        byte[] cut = Convert.FromBase64String(CompressionExt.Compress(longText))[..^2000];
        string text = CompressionExt.Decompress(Convert.ToBase64String(cut));
        text.Length.ShouldBe(longText.Length);
        text.ShouldEndWith("\0");
        text.ShouldStartWith("0123456789101112");
    }

    /// <summary>
    /// The length comes from the input and sizes the buffer, so an absurd one must fail before it
    /// costs memory.
    /// </summary>
    [Theory]
    [InlineData(-1)]
    [InlineData(int.MaxValue)]
    public void A_length_that_no_stream_fills_is_refused_before_anything_is_allocated(int length) =>
        Should.Throw<InvalidDataException>(() => CompressionExt.Decompress(WithLength("text", length)));

    [Fact]
    public void Other_damage_reaches_the_caller()
    {
        // In turn: no Base64 at all, too few bytes to hold the length, and a length followed by
        // something that is no gzip stream.
        Should.Throw<FormatException>(() => CompressionExt.Decompress("{}"));
        Should.Throw<InvalidDataException>(() => CompressionExt.Decompress("AAA="));
        Should.Throw<InvalidDataException>(() => CompressionExt.Decompress(Convert.ToBase64String([4, 0, 0, 0, 1, 2, 3, 4, 5, 6, 7, 8])));
    }

    /// <summary>
    /// Three characters fail because Base64 comes in groups of four; a line break between groups is
    /// accepted.
    /// </summary>
    [Theory]
    [InlineData("{\"a\": 1}", false)]
    [InlineData("   ", false)]
    [InlineData(null, false)]
    [InlineData("YWJ", false)]
    [InlineData("YWJj", true)]
    [InlineData("YWJj\nYQ==", true)]
    public void Base64_is_told_from_plain_json(string? text, bool isValid) =>
        CompressionExt.IsValidBase64String(text).ShouldBe(isValid);

    /// <summary>
    /// Overwrites the prefix only, so the stream behind it stays intact.
    /// </summary>
    private static string WithLength(string text, int length)
    {
        byte[] bytes = Convert.FromBase64String(CompressionExt.Compress(text));
        BinaryPrimitives.WriteInt32LittleEndian(bytes, length);
        return Convert.ToBase64String(bytes);
    }
}
