/*
 * Checks the conversions between six-sided patterns as texts, bytes and BitArrays, and the test
 * for exotic patterns. A TestGame is needed because a bad side number is logged as an error and
 * not thrown.
 */
using System.Collections;
using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Tests.Core;

public sealed class BitArrayExtTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Character k sets bit k, so "101000" is 1 + 4 = 5. Anything but '1' counts as unset, and a
    /// seventh character is ignored: seven ones give 63.
    /// </summary>
    [Theory]
    [InlineData("101000", 5)]
    [InlineData("1x1", 5)]
    [InlineData("1111111", 63)]
    [InlineData("", 0)]
    public void Side_0_stands_first_in_texts_and_lowest_in_bytes(string text, byte value)
    {
        BitArrayExt.ToByte(text).ShouldBe(value);
        value.ToBitArray().ToByte().ShouldBe(value);
    }

    /// <summary>
    /// The two highest bits of the byte have no side and are dropped.
    /// </summary>
    [Fact]
    public void A_pattern_is_written_side_by_side()
    {
        ((byte)0b1100_0101).ToBitArray().ToBitString().ShouldBe("101000");
        ((BitArray?)null).ToBitString().ShouldBe("null");
    }

    [Fact]
    public void A_side_that_no_hex_has_is_reported()
    {
        // Side 7 is skipped and side 0 still set; bitsCount in the message is the number of sides
        // passed in.
        new[] { 0, 7 }.ToBitArray().ToBitString().ShouldBe("100000");
        _game.TakeErrors().ShouldHaveSingleItem().ShouldBe("ToBitArray conversion error bit position: 7: bitsCount 2");
    }

    /// <summary>
    /// Runs are counted around the ring: in "100011" sides 4, 5 and 0 touch, so it is one run.
    /// "101010" has three.
    /// </summary>
    [Theory]
    [InlineData("101000", 2, true)]
    [InlineData("110000", 2, false)]
    [InlineData("101010", 3, false)]
    [InlineData("100011", 3, false)]
    [InlineData("110110", 4, true)]
    [InlineData("111111", 6, false)]
    [InlineData("000000", 0, false)]
    public void Exotic_patterns_have_two_runs(string text, int count, bool isExotic)
    {
        BitArray bits = BitArrayExt.ToByte(text).ToBitArray();
        bits.BitSetCount().ShouldBe(count);
        bits.IsExotic().ShouldBe(isExotic);
    }
}
