using System.Collections;

namespace Oskavel.Game.Core.Numbers;

/// <summary>
/// Arrays of 6 bits, one for each side of a hex: as a byte with side 0 in the lowest bit, and as a text with side 0 first.
/// </summary>
public static class BitArrayExt
{
    private const int SideCount = 6;

    public static string ToBitString(this BitArray? bits) =>
        bits == null ? "null" : string.Create(bits.Count, bits, static (text, source) =>
        {
            for (int i = 0; i < text.Length; i++)
                text[i] = source[i] ? '1' : '0';
        });

    public static byte ToByte(string patternString)
    {
        int value = 0;
        for (int i = 0; i < patternString.Length && i < SideCount; i++)
        {
            if (patternString[i] == '1')
                value |= 1 << i;
        }

        return (byte)value;
    }

    public static byte ToByte(this BitArray bits)
    {
        int value = 0;
        for (int i = 0; i < bits.Count; i++)
        {
            if (bits[i])
                value |= 1 << i;
        }

        return (byte)value;
    }

    public static BitArray ToBitArray(this byte byteVal)
    {
        var bits = new BitArray(SideCount);
        for (int i = 0; i < SideCount; i++)
            bits[i] = MathExt.IsBitSet(byteVal, i);
        return bits;
    }

    /// <summary>An array with the listed sides set.</summary>
    public static BitArray ToBitArray(this IReadOnlyList<int> bitList)
    {
        var bits = new BitArray(SideCount);
        foreach (int position in bitList)
        {
            if (position < SideCount)
                bits[position] = true;
            else
                GameDebug.LogError($"ToBitArray conversion error bit position: {position}: bitsCount {bitList.Count}");
        }

        return bits;
    }

    public static int BitSetCount(this BitArray bits)
    {
        int count = 0;
        for (int i = 0; i < bits.Count; i++)
        {
            if (bits[i])
                count++;
        }

        return count;
    }

    /// <summary>Whether the set sides form exactly two separate runs around the hex.</summary>
    public static bool IsExotic(this BitArray bits)
    {
        int ends = 0;
        for (int i = 0; i < SideCount; i++)
        {
            if (!bits[i] && bits[(i + SideCount - 1) % SideCount])
                ends++;
        }

        return ends == 2;
    }
}
