using static System.Buffers.Binary.BinaryPrimitives;

namespace Oskavel.Game.PublisherSdk.CrossPromotion;

/// <summary>Reads the head of an MP4 file, which is a tree of boxes: each has a size, a type of four letters and its content.</summary>
internal static class VideoFile
{
    private const int BoxHead = 8;

    /// <summary>The video's length; null for bytes that are no MP4 file.</summary>
    public static float? ReadSeconds(ReadOnlySpan<byte> file)
    {
        ReadOnlySpan<byte> head = FindBox(FindBox(file, "moov"u8), "mvhd"u8);
        if (head.Length < 32)
            return null;

        // Version 1 holds its two dates and the length in 64 bits.
        (uint ticksPerSecond, ulong ticks) = head[0] == 1
            ? (ReadUInt32BigEndian(head[20..]), ReadUInt64BigEndian(head[24..]))
            : (ReadUInt32BigEndian(head[12..]), ReadUInt32BigEndian(head[16..]));
        return ticksPerSecond == 0 ? null : (float)ticks / ticksPerSecond;
    }

    /// <summary>The content of the first box of a type; empty when there is none, or a size is wrong.</summary>
    private static ReadOnlySpan<byte> FindBox(ReadOnlySpan<byte> boxes, ReadOnlySpan<byte> type)
    {
        while (boxes.Length >= BoxHead)
        {
            // A size of 0 means "to the end", and 1 that the size follows in 64 bits.
            (ulong size, int start) = ReadUInt32BigEndian(boxes) switch
            {
                0 => ((ulong)boxes.Length, BoxHead),
                1 when boxes.Length >= 2 * BoxHead => (ReadUInt64BigEndian(boxes[BoxHead..]), 2 * BoxHead),
                uint given => (given, BoxHead),
            };
            if (size < (ulong)start || size > (ulong)boxes.Length)
                break;
            if (boxes[4..BoxHead].SequenceEqual(type))
                return boxes[start..(int)size];
            boxes = boxes[(int)size..];
        }

        return [];
    }
}
