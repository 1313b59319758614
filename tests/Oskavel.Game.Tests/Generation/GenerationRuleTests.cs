/*
 * Checks a generation rule from its JSON form to its use: reading and writing, choosing the sector
 * variants for a turn, and naming faults. Most tests parse a text and ask the resulting rule; the
 * fault test builds its rule in code so that each row can spoil one thing.
 */
using Oskavel.Engine.Storage;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Generation;

namespace Oskavel.Game.Tests.Generation;

public sealed class GenerationRuleTests : IDisposable
{
    /// <summary>
    /// The two turn ranges meet without a gap, at 20 and 21, and their variants differ in weight,
    /// so a weight alone tells which range was chosen.
    /// </summary>
    private const string Saved =
        """
        {
          "Sectors": [
            {"TurnsRange": {"X": 0, "Y": 20}, "SectorVariants": [{"Sectors": [6], "Groups": [], "Weight": 2.0, "CoversMax": 0}]},
            {"TurnsRange": {"X": 21, "Y": 999}, "SectorVariants": [{"Sectors": [3, 3], "Groups": [0, 1], "Weight": 1.0, "CoversMax": 2}]}
          ],
          "Covers": [{"CoverType": 2, "Weight": 1.5}, {"CoverType": 1, "Weight": 1.0}]
        }
        """;

    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_saved_rule_comes_back_as_it_was()
    {
        GenerationRule rule = Json.Read<GenerationRule>(Saved)!;

        rule.GetCoversList().ShouldBe([CoverTypes.Forest, CoverTypes.Field]);
        // Line ends and spaces are stripped from the text before comparing, so no string in it may
        // contain a space. Property order and number forms such as 2.0 must match exactly.
        Json.Write(rule).ShouldBe(Saved.ReplaceLineEndings("").Replace(" ", ""));
    }

    /// <summary>
    /// Both ends of a range belong to it: turn 20 still gives weight 2, turn 21 gives 1. Turn 1200
    /// lies past 999 and stays with the last range.
    /// </summary>
    [Theory]
    [InlineData(0, 2f)]
    [InlineData(20, 2f)]
    [InlineData(21, 1f)]
    [InlineData(1200, 1f)]
    public void Beyond_the_last_turn_its_variants_go_on(int turn, float weight) =>
        Json.Read<GenerationRule>(Saved)!.GetSectorVariantsByTurn(turn).ShouldHaveSingleItem().Weight.ShouldBe(weight);

    /// <summary>
    /// Parts must add up to 6, as 2 + 4 does and 2 + 2 does not. Groups may be left empty, but
    /// otherwise need one entry per part, and a weight of 0 is a fault.
    /// </summary>
    [Theory]
    [InlineData(new[] { 2, 4 }, new int[0], 1, null)]
    [InlineData(new[] { 2, 2 }, new int[0], 1, "the parts 2, 2 make no whole tile")]
    [InlineData(new[] { 3, 3 }, new[] { 0 }, 1, "the parts 3, 3 have groups for 1")]
    [InlineData(new[] { 6 }, new[] { 0 }, 0, "the parts 6 never come")]
    public void Authors_hear_what_is_wrong_with_a_rule(int[] sectors, int[] groups, float weight, string? fault)
    {
        // A sound variant stands first, so the fault is found only if the search goes on past it.
        var rule = new GenerationRule(
            [new SectorVariantSettings { SectorVariants = [new SectorVariant([6], 1), new SectorVariant(sectors, groups, weight)] }],
            [new CoverTypeWeighted(CoverTypes.Field, 1)]);
        rule.FindFault().ShouldBe(fault);
    }

    [Fact]
    public void Lists_that_are_missing_or_null_are_empty()
    {
        // One list is null and the other is absent, which covers both ways of having none.
        GenerationRule rule = Json.Read<GenerationRule>("""{"Sectors": null}""")!;

        rule.GetSectorVariantsByTurn(0).ShouldBeEmpty();
        rule.GetCoversList().ShouldBeEmpty();
    }
}
