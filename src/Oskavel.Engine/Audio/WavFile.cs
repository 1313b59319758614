/*
 * Walks the chunks behind the 12-byte header, remembers the format chunk and turns the first data
 * chunk into the interleaved floats of an AudioClip. The format has to come before the data,
 * because the samples are decoded as soon as their chunk is met. Input that can't be decoded ends
 * in an InvalidDataException.
 */
using System.Buffers.Binary;

namespace Oskavel.Engine.Audio;

/// <summary>Reads uncompressed WAV files: whole numbers of 8 to 32 bits or floats, any rate, any number of channels.</summary>
internal static class WavFile
{
    private const int WholeNumbers = 1, Floats = 3, Extended = 0xFFFE;

    public static AudioClip Read(string name, ReadOnlySpan<byte> file)
    {
        if (file.Length < 12 || !file.StartsWith("RIFF"u8) || !file[8..].StartsWith("WAVE"u8))
            throw new InvalidDataException("It is no WAV file.");

        ReadOnlySpan<byte> format = default;
        ReadOnlySpan<byte> chunks = file[12..];
        while (chunks.Length >= 8)
        {
            ReadOnlySpan<byte> id = chunks[..4];
            long size = BinaryPrimitives.ReadUInt32LittleEndian(chunks[4..]);
            // A recording that was cut off, or whose length was never filled in, still holds what there is.
            ReadOnlySpan<byte> content = chunks.Slice(8, (int)Math.Min(size, chunks.Length - 8));
            if (id.SequenceEqual("fmt "u8))
                format = content;
            else if (id.SequenceEqual("data"u8))
                return Read(name, format, content);

            // Chunks are padded to an even length, so a size of 5 leads to 8 + 5 + 1 = 14. The sum
            // is a long because a size may approach 4 GB, and it is narrowed only once it is known
            // to lie within the file.
            long next = 8 + size + (size & 1);
            chunks = next < chunks.Length ? chunks[(int)next..] : default;
        }

        throw new InvalidDataException("It holds no samples.");
    }

    private static AudioClip Read(string name, ReadOnlySpan<byte> format, ReadOnlySpan<byte> data)
    {
        if (format.Length < 16)
            throw new InvalidDataException("Its format is missing.");

        int kind = BinaryPrimitives.ReadUInt16LittleEndian(format);
        // The extended form keeps the actual kind in the two bytes at offset 24. If the chunk is
        // too short for them, the kind stays Extended and is rejected below.
        if (kind == Extended && format.Length >= 26)
            kind = BinaryPrimitives.ReadUInt16LittleEndian(format[24..]);
        int channels = BinaryPrimitives.ReadUInt16LittleEndian(format[2..]);
        int rate = BinaryPrimitives.ReadInt32LittleEndian(format[4..]);
        int bits = BinaryPrimitives.ReadUInt16LittleEndian(format[14..]);
        if (channels < 1 || rate < 1)
            throw new InvalidDataException($"It has {channels} channels at a rate of {rate}.");
        if ((kind, bits) is not ((WholeNumbers, 8 or 16 or 24 or 32) or (Floats, 32)))
            throw new InvalidDataException($"Its samples are of an unknown kind ({kind}, {bits} bits).");

        // Of more than two channels the first two are kept: front left and right.
        int kept = Math.Min(channels, 2);
        int bytes = bits / 8;
        // An incomplete last frame is dropped: 10 bytes of 16-bit stereo give 10 / 4 = 2 frames.
        int frames = data.Length / (bytes * channels);
        var samples = new float[frames * kept];
        for (int i = 0; i < samples.Length; i++)
        {
            // Skips the channels that aren't kept. With six channels, i = 5 gives 5 / 2 * 6 + 5 %
            // 2 = 13, the second channel of the third frame.
            int sample = i / kept * channels + i % kept;
            samples[i] = ReadSample(data[(sample * bytes)..], kind, bits);
        }

        return new AudioClip(name, rate, kept, samples);
    }

    private static float ReadSample(ReadOnlySpan<byte> data, int kind, int bits)
    {
        if (kind == Floats)
        {
            float sample = BinaryPrimitives.ReadSingleLittleEndian(data);
            // NaN and infinity become silence, as they would spoil whatever they are mixed with.
            return float.IsFinite(sample) ? sample : 0f;
        }

        // Samples of 8 bits are unsigned with silence at 128. Those of 24 bits are shifted to the
        // top of an int, so that their sign bit becomes its sign: the bytes 0, 0, 128 give -1.
        return bits switch
        {
            8 => (data[0] - 128) / 128f,
            16 => BinaryPrimitives.ReadInt16LittleEndian(data) / 32768f,
            24 => ((data[0] << 8) | (data[1] << 16) | (data[2] << 24)) / 2147483648f,
            _ => BinaryPrimitives.ReadInt32LittleEndian(data) / 2147483648f,
        };
    }
}
