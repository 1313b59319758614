/*
 * Writes interleaved float samples as a WAV file of 16-bit whole numbers, with a header of 44
 * bytes before the data. BinaryWriter puts out little-endian values as wide as the argument's
 * type, so the casts to short decide the layout of the header.
 */
namespace Oskavel.Bench.Sounds;

internal static class WavWriter
{
    private const short WholeNumbers = 1, BytesPerSample = 2;

    public static void Write(string path, float[] samples, int rate, int channels)
    {
        using var writer = new BinaryWriter(File.Create(path));
        int length = samples.Length * BytesPerSample;
        writer.Write("RIFF"u8);
        // The size leaves out the 8 bytes up to its own end: 44 - 8 = 36.
        writer.Write(36 + length);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write(WholeNumbers);
        writer.Write((short)channels);
        writer.Write(rate);
        writer.Write(rate * channels * BytesPerSample);
        writer.Write((short)(channels * BytesPerSample));
        writer.Write((short)(8 * BytesPerSample));
        writer.Write("data"u8);
        writer.Write(length);
        // Clamping keeps loud samples from wrapping round: 1.2 becomes 39320 and is written as
        // 32767.
        foreach (float sample in samples)
            writer.Write((short)Math.Clamp(MathF.Round(sample * short.MaxValue), short.MinValue, short.MaxValue));
    }
}
