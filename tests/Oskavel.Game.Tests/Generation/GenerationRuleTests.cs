using Oskavel.Engine.Storage;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Generation;

namespace Oskavel.Game.Tests.Generation;

public sealed class GenerationRuleTests : IDisposable
{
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
        Json.Write(rule).ShouldBe(Saved.ReplaceLineEndings("").Replace(" ", ""));
    }

    [Theory]
    [InlineData(0, 2f)]
    [InlineData(20, 2f)]
    [InlineData(21, 1f)]
    [InlineData(1200, 1f)]
    public void Beyond_the_last_turn_its_variants_go_on(int turn, float weight) =>
        Json.Read<GenerationRule>(Saved)!.GetSectorVariantsByTurn(turn).ShouldHaveSingleItem().Weight.ShouldBe(weight);

    [Fact]
    public void Lists_that_are_missing_or_null_are_empty()
    {
        GenerationRule rule = Json.Read<GenerationRule>("""{"Sectors": null}""")!;

        rule.GetSectorVariantsByTurn(0).ShouldBeEmpty();
        rule.GetCoversList().ShouldBeEmpty();
    }
}
