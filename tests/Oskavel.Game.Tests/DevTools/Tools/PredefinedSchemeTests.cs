/*
 * Checks the text form of hex data in two shapes: a predefined scheme, which carries its flags as
 * "F", and a grid hex, whose flags stay out of the text. Each test goes through the JSON writer or
 * reader and then compares the objects or masks that result.
 */
using Oskavel.Engine.Storage;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.DevTools.Tools.Hexes;

namespace Oskavel.Game.Tests.DevTools.Tools;

public sealed class PredefinedSchemeTests
{
    [Fact]
    public void A_scheme_keeps_its_compact_form()
    {
        const string Text = """{"H":[{"P":[2,-1],"F":5,"C":[1,1,4,1,4,4]}],"T":[1,4]}""";
        PredefinedTileFlags flags = PredefinedTileFlags.Inactive | PredefinedTileFlags.Uniq;
        Json.Write(new PredefinedSchemeData([1, 4], [new(new HexCoord(2, -1), flags, [1, 1, 4, 1, 4, 4])])).ShouldBe(Text);

        PredefinedHexTileData tile = Json.Read<PredefinedSchemeData>(Text)!.Hexes.ShouldHaveSingleItem();

        tile.ToGridHex().ShouldBe(new GridHex(new HexCoord(2, -1), [1, 1, 4, 1, 4, 4], flags));
        // Bit i of a mask stands for side i: cover 1 lies on sides 0, 1 and 3, giving 0b001011,
        // and cover 4 on sides 2, 4 and 5.
        tile.GetTileCoverScheme().GetConnections().ShouldBe([0b001011, 0b110100]);
    }

    [Theory]
    [InlineData("[3]")]
    [InlineData("[3, 4, 5]")]
    public void A_position_that_is_no_pair_is_the_origin(string position) =>
        Json.Read<PredefinedHexTileData>($$"""{"P": {{position}}}""")!.GetHexCoord().ShouldBe(HexCoord.Zero);

    [Fact]
    public void A_hex_wraps_its_sectors_and_is_written_without_its_flags()
    {
        var hex = new GridHex(new HexCoord(1, 2), [1, 2, 3, 4, 5, 6, 7], PredefinedTileFlags.Production);
        // Index -1 wraps to side 5. The seventh constructor value wrapped likewise, so 7 replaced
        // 1 on side 0.
        hex[-1] = 9;
        hex.SetFlag(PredefinedTileFlags.Uniq, true);
        hex.SetFlag(PredefinedTileFlags.Production, false);

        (hex.IntFlags, hex.HasFlag(PredefinedTileFlags.None), hex[7]).ShouldBe((4, true, 2));
        string text = Json.Write(hex);
        text.ShouldEndWith(""","C1":7,"C2":2,"C3":3,"C4":4,"C5":5,"C6":9}""");
        Json.Read<GridHex>(text).ShouldBe(new GridHex(new HexCoord(1, 2), [7, 2, 3, 4, 5, 9], PredefinedTileFlags.None));
    }
}
