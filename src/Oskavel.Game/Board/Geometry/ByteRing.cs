using System.Numerics;
using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Board.Geometry;

/// <summary>Six bytes around a hex or a vertex. The index counts modulo 6.</summary>
public readonly record struct ByteRing
{
    private const int Length = 6;
    private const ulong Mask = (1UL << (8 * Length)) - 1;

    private readonly ulong _bytes;

    private ByteRing(ulong bytes) => _bytes = bytes & Mask;

    public byte this[int index] => (byte)(_bytes >> Shift(index));

    public ByteRing With(int index, byte value)
    {
        int shift = Shift(index);
        return new ByteRing(_bytes & ~(0xFFUL << shift) | (ulong)value << shift);
    }

    /// <summary>The byte at i moves to i + sextants.</summary>
    public ByteRing Rotate(int sextants)
    {
        int shift = Shift(sextants);
        return new ByteRing(_bytes << shift | _bytes >> (8 * Length - shift));
    }

    /// <summary>The places at which two rings hold the same byte.</summary>
    public int CountEqual(ByteRing other)
    {
        // The highest bit of each byte tells whether that byte differs.
        const ulong low = 0x7F7F7F7F7F7F7F7F;
        ulong difference = _bytes ^ other._bytes;
        return Length - BitOperations.PopCount(((difference & low) + low | difference) & ~low);
    }

    public int[] ToIntArray() => [this[0], this[1], this[2], this[3], this[4], this[5]];

    public override string ToString() => string.Join('-', ToIntArray());

    private static int Shift(int index) => 8 * MathExt.NormalizeCycledIndex(index, Length);
}
