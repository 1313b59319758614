/*
 * Checks the helpers for side patterns, bytes in which bit n means side n and just the lower six
 * bits count. Turning, matching and printing all share this layout, so a change to the bit order
 * in one of them breaks the others.
 */
using Oskavel.Game.Board.Geometry;

namespace Oskavel.Game.Tests.Board.Model;

public class HexExtTests
{
    /// <summary>
    /// A positive turn moves each bit up by one, and bit 5 wraps to bit 0.
    /// </summary>
    [Theory]
    [InlineData(0b000011, 1, 0b000110)]
    [InlineData(0b100000, 1, 0b000001)]
    [InlineData(0b000001, -1, 0b100000)]
    [InlineData(0b001011, 6, 0b001011)]
    [InlineData(255, 4, 63)]
    public void Patterns_turn_with_their_tile(byte pattern, int sextants, byte turned) =>
        HexExt.RotatePattern(pattern, sextants).ShouldBe(turned);

    /// <summary>
    /// The turn is what brings the second pattern onto the first: 0b000110 turned by 5 gives
    /// 0b000011. The smallest from 1 to 6 is reported, so equal patterns give 6 unless they are
    /// symmetric. A failed match also leaves 6, so the bool must be read first.
    /// </summary>
    [Theory]
    [InlineData(0b000011, 0b000110, true, 5)]
    [InlineData(0b000110, 0b000011, true, 1)]
    [InlineData(0b000110, 0b000110, true, 6)]
    [InlineData(0b010101, 0b101010, true, 1)]
    [InlineData(63, 255, true, 1)]
    [InlineData(0b000101, 0b000011, false, 6)]
    public void A_match_tells_the_turn_and_never_0(byte pattern, byte other, bool matches, int turn)
    {
        HexExt.IsPatternsMatch(pattern, other, out int rotationOffset).ShouldBe(matches);
        rotationOffset.ShouldBe(turn);
    }

    /// <summary>
    /// 33 is sides 5 and 0, which touch across the wrap; 5 leaves a gap at side 1.
    /// </summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(63, true)]
    [InlineData(7, true)]
    [InlineData(33, true)]
    [InlineData(5, false)]
    public void Sides_in_one_run_are_simple(byte pattern, bool isSimple) => HexExt.IsSimplePattern(pattern).ShouldBe(isSimple);

    [Fact]
    public void Patterns_have_a_text_with_side_0_first()
    {
        HexExt.PatternToString(HexExt.GetBytePattern(1)).ShouldBe("100000");
        // Three sides from 0 turned by 5 become 5, 0 and 1.
        HexExt.PatternToString(HexExt.RotatePattern(HexExt.GetBytePattern(3), 5)).ShouldBe("110001");
        HexExt.GetBytePattern(0).ShouldBe((byte)0);
    }
}
