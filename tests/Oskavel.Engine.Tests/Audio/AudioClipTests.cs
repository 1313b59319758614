/*
 * Writes small WAV files byte by byte, loads them with `AudioClip.Load` and compares the samples,
 * which range from -1 to 1. Each test has a file of its own, deleted in `Dispose`.
 */
using Oskavel.Engine.Audio;

namespace Oskavel.Engine.Tests.Audio;

public class AudioClipTests : IDisposable
{
    private readonly TestGame _game = new();
    private readonly string _path = Path.Combine(Path.GetTempPath(), $"{Guid.NewGuid()}.wav");

    public void Dispose()
    {
        File.Delete(_path);
        _game.Dispose();
    }

    /// <summary>
    /// Samples of 8 bits are unsigned around 80, so 40 is (64 - 128) / 128 = -0.5. Wider ones are
    /// signed with the lowest byte first. The last float is no number and must become silence.
    /// </summary>
    [Theory]
    [InlineData(1, 8, "00 40 C0", -1f, -0.5f, 0.5f)]
    [InlineData(1, 16, "00 80 00 C0 00 40", -1f, -0.5f, 0.5f)]
    [InlineData(1, 24, "00 00 80 00 00 C0 00 00 40", -1f, -0.5f, 0.5f)]
    [InlineData(1, 32, "00 00 00 80 00 00 00 C0 00 00 00 40", -1f, -0.5f, 0.5f)]
    [InlineData(3, 32, "00 00 80 BF 00 00 00 BF 00 00 C0 7F", -1f, -0.5f, 0f)]
    public void Every_usual_kind_of_sample_is_read(int kind, int bits, string data, params float[] samples)
    {
        WriteWav(kind, channels: 1, bits, Bytes(data));

        AudioClip clip = AudioClip.Load(_path).ShouldNotBeNull();
        clip.Samples.ToArray().ShouldBe(samples);
        clip.Length.ShouldBe(3 / 8000f);
    }

    [Fact]
    public void Of_many_channels_the_front_two_are_kept()
    {
        // Two frames of four bytes each: C0 40 and 00 C0 are kept, the 80s dropped.
        WriteWav(kind: 1, channels: 4, bits: 8, Bytes("C0 40 80 80 00 C0 80 80"));

        AudioClip clip = AudioClip.Load(_path).ShouldNotBeNull();
        clip.Channels.ShouldBe(2);
        clip.Samples.ToArray().ShouldBe([0.5f, -0.5f, -1f, 0.5f]);
    }

    [Fact]
    public void A_file_that_was_cut_off_plays_as_far_as_it_goes()
    {
        // Five bytes hold two whole samples, and the odd one is left out.
        WriteWav(kind: 1, channels: 1, bits: 16, Bytes("00 40 00 40 00"));
        AudioClip.Load(_path).ShouldNotBeNull().Frames.ShouldBe(2);
    }

    /// <summary>
    /// In turn: nothing at all, no chunks, data without a format, and a format of an unsupported
    /// kind with 4 bits.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("RIFF\0\0\0\0WAVE")]
    [InlineData("RIFF\0\0\0\0WAVEdata\x04\0\0\0abcd")]
    [InlineData("RIFF\0\0\0\0WAVEfmt \x10\0\0\0\x02\0\x01\0\x40\x1F\0\0\0\0\0\0\x01\0\x04\0data\x04\0\0\0abcd")]
    public void What_is_no_sound_is_named_in_the_log_and_gives_none(string content)
    {
        File.WriteAllBytes(_path, [.. content.Select(letter => (byte)letter)]);

        AudioClip.Load(_path).ShouldBeNull();
        _game.Lines.ShouldHaveSingleItem().Text.ShouldContain(_path);
    }

    private static byte[] Bytes(string hex) => Convert.FromHexString(hex.Replace(" ", ""));

    private void WriteWav(int kind, int channels, int bits, byte[] data)
    {
        using var writer = new BinaryWriter(File.Create(_path));
        writer.Write("RIFF\0\0\0\0WAVE"u8);
        // An unknown chunk of odd length, with its padding byte.
        writer.Write("note\x03\0\0\0abc\0"u8);
        writer.Write("fmt \x10\0\0\0"u8);
        writer.Write((short)kind);
        writer.Write((short)channels);
        writer.Write(8000);
        writer.Write(8000 * channels * bits / 8);
        writer.Write((short)(channels * bits / 8));
        writer.Write((short)bits);
        writer.Write("data"u8);
        // Claims far more data than follows, so the reader has to stop at the end of the file.
        writer.Write(uint.MaxValue);
        writer.Write(data);
    }
}
