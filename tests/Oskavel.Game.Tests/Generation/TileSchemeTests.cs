/*
 * Pins down how the six sectors of a tile are grouped into connected pieces, and how schemes are
 * read, changed and saved. A piece is a bit pattern in which sector i has the value 1 shifted left
 * by i, and each sector carries the pattern of the piece it belongs to. The schemes under test get
 * their pieces by different rules: from neighbours and the centre, from authored groups, or from
 * the covers alone.
 */
using Oskavel.Engine.Storage;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Generation;

namespace Oskavel.Game.Tests.Generation;

public sealed class TileSchemeTests
{
    private const CoverTypes Field = CoverTypes.Field;
    private const CoverTypes Forest = CoverTypes.Forest;
    private const CoverTypes Water = CoverTypes.Water;

    /// <summary>
    /// Expected text is the six covers, a slash, then each sector's pattern. In the first row Field
    /// lies at 0, 3 and 5 and joins through the centre: 1 + 8 + 32 = 41. Water at 5 and 0 joins as
    /// 33 in the second and third rows, but stays apart as 32 and 1 when the centre is Field.
    /// </summary>
    public static TheoryData<CoverTypes[], CoverTypes, string> Pieces { get; } = new()
    {
        { [Field, Water, Water, Field, Forest, Field], Field, "1-4-4-1-2-1/41-6-6-41-16-41" },
        { [Water, Field, Field, Field, Field, Water], CoverTypes.None, "4-1-1-1-1-4/33-30-30-30-30-33" },
        { [Water, Field, Field, Field, Field, Water], Forest, "4-1-1-1-1-4/33-30-30-30-30-33" },
        { [Water, Field, Field, Field, Field, Water], Field, "4-1-1-1-1-4/1-30-30-30-30-32" },
        { [Water, Water, Water, Water, Water, Water], Water, "4-4-4-4-4-4/63-63-63-63-63-63" },
    };

    [Theory]
    [MemberData(nameof(Pieces))]
    public void Sectors_join_in_the_middle_or_with_their_neighbours(CoverTypes[] covers, CoverTypes central, string text) =>
        new TileCoverScheme(Ring(covers), central).ToString().ShouldBe(text);

    [Fact]
    public void A_scheme_tells_its_pieces_and_their_covers()
    {
        var scheme = new TileCoverScheme(Ring(Field, Water, Water, Field, Forest, Field), Field);

        scheme.GetConnections().ShouldBe([41, 6, 16]);
        scheme.GetConnections().ConvertAll(scheme.GetCoverTypeByConnection).ShouldBe([Field, Water, Forest]);
        scheme.GetCoverTypeByConnection(0).ShouldBe(CoverTypes.None);
        new TileCoverScheme().GetConnections().ShouldBe([0]);

        scheme.IsSingleCover(out _).ShouldBeFalse();
        new TileCoverScheme(Ring(Water, Water, Water, Water, Water, Water), Water).IsSingleCover(out CoverTypes cover).ShouldBeTrue();
        cover.ShouldBe(Water);
        // Rotating by one moves sector 5 to 0 and sector 4 to 5, and the indexer wraps, so -1
        // reads sector 5. The scheme itself is left unrotated, as the list below shows.
        scheme.Rotate(1)[0].ShouldBe(Field);
        scheme.Rotate(1)[-1].ShouldBe(Forest);

        // GetIndex and SetIndex do not wrap: -1 gives None and setting 6 changes nothing.
        scheme.GetIndex(-1).ShouldBe(CoverTypes.None);
        scheme.SetIndex(6, Water);
        scheme.SetIndex(5, Forest);
        scheme.ToCoverList().ShouldBe([1, 4, 4, 1, 2, 2]);
        // Changing sector 5 to Forest leaves the patterns as they were; it still carries Field's
        // 41.
        scheme.ToIntArray().ShouldBe([41, 6, 6, 41, 16, 41]);
    }

    [Fact]
    public void Authors_write_sectors_with_their_groups()
    {
        var scheme = Json.Read<TileWeightedScheme>(
            """
            {
              "Weight": 2,
              "Sectors": [
                {"CoverType": "Water", "GroupID": 7}, {"CoverType": "Field"}, {"CoverType": "Water", "GroupID": 7},
                {"CoverType": "Field"}, {"CoverType": "Field", "GroupID": 1}, {"CoverType": "Field", "GroupID": 1}
              ]
            }
            """)!;

        // Sectors join when cover and group both agree, neighbours or not: Water of group 7 at 0
        // and 2 makes 5, ungrouped Field at 1 and 3 makes 10, Field of group 1 at 4 and 5 makes
        // 48.
        scheme.ToCoverScheme().ToString().ShouldBe("4-1-4-1-1-1/5-10-5-10-48-48");
        scheme.ToString().ShouldBe("Water: 2 | Field: 4");
        scheme.HasCoverType(Forest).ShouldBeFalse();
        TileScheme.MustBeSix(scheme.Sectors).ShouldBeTrue();
        TileScheme.MustBeSix(null).ShouldBeFalse();
        scheme.GetCoverType(-4).ShouldBe(Water);
        new TileScheme().GetCoverType(3).ShouldBe(CoverTypes.None);

        scheme.AddMult(0.5f);
        // The weight 2 is raised by half to 3; a copy starts again from 2, without the added
        // multiplier.
        scheme.GetWeight().ShouldBe(3);
        new TileWeightedScheme(scheme).GetWeight().ShouldBe(2);
    }

    [Fact]
    public void A_tile_at_a_place_is_saved_by_its_covers()
    {
        string saved = Json.Write(new TileCoverSchemeData(new HexCoord(2, -1), [4, 1, 1, 4, 1, 1]));

        saved.ShouldBe("""{"GridPos":{"X":2,"Y":-1},"Sectors":[4,1,1,4,1,1]}""");
        // Equal covers join here even across the tile: Water at 0 and 3 gives 9, Field at 1, 2, 4
        // and 5 gives 54.
        Json.Read<TileCoverSchemeData>(saved)!.ToCoverScheme().ToString().ShouldBe("4-1-1-4-1-1/9-54-54-9-54-54");
        new TileSectorGroup { Indexes = [0, 3, 9] }.ToPattern().ShouldBe((byte)9);
    }

    private static ByteRing Ring(params ReadOnlySpan<CoverTypes> covers)
    {
        var ring = new ByteRing();
        for (int i = 0; i < covers.Length; i++)
            ring = ring.With(i, (byte)covers[i]);
        return ring;
    }
}
