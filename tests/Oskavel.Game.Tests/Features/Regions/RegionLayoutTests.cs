/*
 * Checks how regions are generated from seeds and that every configured layout leaves a way out
 * from the start.
 */
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Features.Regions;
using Oskavel.Game.Features.Regions.Layouts;
using Oskavel.Game.Tests.Scenes;

namespace Oskavel.Game.Tests.Features.Regions;

public sealed class RegionLayoutTests
{
    [Theory]
    [InlineData(2, new[] { 16, 16 })]
    [InlineData(0, new int[0])]
    public void The_generator_shares_the_field_between_its_seeds(int seed, int[] sizes) =>
        RegionsCreator.GenerateRegions(new(2, 1), new(4, 4), new(seed, seed)).Select(static region => region.Count).ShouldBe(sizes);

    [Fact]
    public void No_layout_walls_the_player_in()
    {
        // A hex at this distance from the origin or farther counts as having got out.
        const int Outside = 16;
        using var game = new TestGame();
        game.StartFirstLevel(new StartConditions());
        var regions = game.Runtime.World.Require<RegionsManager>();

        foreach (string name in regions.Config.Regions)
        {
            regions.CreateNewRegions(name);
            List<HexCoord> reached = [regions.StartPosition];
            // A breadth-first search in which the list is both queue and record of visited hexes.
            // Except keeps known hexes out, and the new ones are collected before being added,
            // because they are filtered against the list that grows. It stops at the first hex
            // outside, or when nothing new is reachable.
            for (int i = 0; i < reached.Count && reached[i].AxialLength() < Outside; i++)
                reached.AddRange([.. HexCoord.SingleRing(reached[i], 1).Where(regions.IsGridPosUnlocked).Except(reached)]);

            reached.ShouldContain(static hex => hex.AxialLength() >= Outside, name);
        }
    }
}
