/*
 * Tests how runs of sides are filled with covers; Codes joins each generated code into a string of
 * digits, so the expected lists fix both content and order.
 */
using Oskavel.Game.Board.Covers;

namespace Oskavel.Game.Tests.Board.Model;

public class CoverConverterTests
{
    /// <summary>
    /// The limit of 1 has no effect while groups is null: 111222 has two covers.
    /// </summary>
    [Fact]
    public void Without_groups_every_run_takes_every_cover() =>
        Codes([3, 3], null, [1, 2], 1).ShouldBe(["111111", "111222", "222111", "222222"]);

    [Fact]
    public void Runs_of_a_group_share_a_cover_and_the_first_has_its_own() =>
        Codes([2, 2, 2], [0, 1, 0], [1, 2, 4], 2).ShouldBe(["112211", "114411", "221122", "224422", "441144", "442244"]);

    /// <summary>
    /// Group numbers are mere labels. With three groups and a limit of 2, the third repeats the
    /// second's cover, as in 112222.
    /// </summary>
    [Fact]
    public void A_tile_has_at_most_so_many_covers() =>
        Codes([2, 2, 2], [5, 3, 7], [1, 2, 4], 2).ShouldBe(["112222", "114444", "221111", "224444", "441111", "442222"]);

    [Theory]
    [InlineData(1, 2)]
    [InlineData(0, 0)]
    public void One_group_fills_the_tile(int coverMax, int count) => Codes([1, 5], [0, 0], [1, 2], coverMax).Count().ShouldBe(count);

    [Fact]
    public void Without_covers_there_are_no_codes() => Codes([6], [], [], 3).ShouldBeEmpty();

    private static IEnumerable<string> Codes(int[] sectors, int[]? groups, int[] types, int coverMax) =>
        CoverConverter.GenerateSurfaceCodes(sectors, groups, types, coverMax).Select(code => string.Concat(code));
}
