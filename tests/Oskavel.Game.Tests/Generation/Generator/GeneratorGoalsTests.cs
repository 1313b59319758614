using Oskavel.Game.Board.Covers;
using Oskavel.Game.Generation.Generator;
using Oskavel.Game.Tests.Levels.Goals;

namespace Oskavel.Game.Tests.Generation.Generator;

public sealed class GeneratorGoalsTests
{
    /// <summary>The first level's rule has no water, but the generators that ignore the rule make it.</summary>
    [Theory]
    [InlineData(GeneratorTypes.Random, CoverTypes.Forest)]
    [InlineData(GeneratorTypes.Creative, CoverTypes.Water)]
    [InlineData(GeneratorTypes.Predefined, CoverTypes.Water)]
    public void A_goal_asks_for_a_cover_that_the_active_generator_makes(GeneratorTypes generator, CoverTypes cover)
    {
        using var level = new GoalsFixture("MatchCoverType 3 Swamp", $"\"game_generator_type\": {(int)generator},");

        level.Goals.Goals.ShouldHaveSingleItem().CoverType.ShouldBe(cover);
    }
}
