/*
 * Checks the production buildings that BiomeArt draws, both how they grow and how they react to
 * states. The first test finds each group's name through CoversManager and compares the meshes of
 * its levels. The second drives one building through a fixed run of cover states and watches which
 * of the visual's two roots holds the building and how many effects have been started.
 */
using Oskavel.Engine.Graphics;
using Oskavel.Game.Art;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core.Pools;
using Oskavel.Game.Features.Production;
using Oskavel.Game.Tests.Board;

namespace Oskavel.Game.Tests.Art;

public sealed class ProductionTemplatesTests
{
    [Theory]
    [MemberData(nameof(BiomeArtTests.Biomes), MemberType = typeof(BiomeArtTests))]
    public void Every_cover_has_a_production_that_gains_something_with_each_level(BiomeTypes biome)
    {
        using var game = new TestGame();
        CoversManager covers = game.Runtime.World.Scene.Add("Covers").Add(new CoversManager { ArtOf = BiomeArt.Of });

        for (CoverTypes cover = CoverTypes.Field; cover <= CoverTypes.Plain; cover++)
        {
            string? group = covers.GetCoverName(biome, cover, 6, CoverRarityTypes.Production, typeof(CoverProductionSimple));
            group.ShouldBe($"Production_{cover}", "saved tiles carry this name");
            // Counts the indices of the working building at levels 0 to 5, as a measure of how
            // much there is to see.
            int[] sizes = [.. Enumerable.Range(0, 6).Select(level => covers.GetCoverPrefab(biome, group, level)!.Create()
                .Get<ProductionVisual>()!.ActiveState.GetInChildren<MeshRenderer>()!.Mesh!.Indices.Length)];
            // Passes only when the sizes rise strictly. 30, 30, 36 fails because Distinct drops
            // one, and 36, 30 fails because Order swaps them.
            sizes.ShouldBe(sizes.Distinct().Order().ToArray(), $"{cover}");
            // A level beyond the last one gives the highest there is, so asking for 9 returns 5.
            covers.GetCoverPrefab(biome, group, 9)!.Prototype.Level.ShouldBe(5);
        }
    }

    [Fact]
    public void A_building_rests_while_it_is_disabled_and_celebrates_once_when_it_starts()
    {
        using var fixture = new EmptyBoardFixture();
        Cover cover = BiomeArt.Of(BiomeTypes.Standard)!.Templates.Covers.First(template => template.Prototype is CoverProductionSimple).Create();
        ProductionVisual visual = cover.Get<ProductionVisual>()!;

        // The order is part of the test. HighLight keeps the building working or resting as it
        // was, and the effect comes only on the step from rest to Default. The first Default
        // follows Grayscale, in which the building already works, so it starts none, and the last
        // one leaves the count at 1.
        foreach ((CoverStates state, bool isWorking, int effects) in ((CoverStates, bool, int)[])
                 [
                     (CoverStates.Grayscale, true, 0), (CoverStates.Default, true, 0), (CoverStates.Disabled, false, 0),
                     (CoverStates.HighLight, false, 0), (CoverStates.Default, true, 1), (CoverStates.HighLight, true, 1), (CoverStates.Default, true, 1),
                 ])
        {
            cover.SetCoverState(state);
            cover.Object.GetAllInChildren<MeshRenderer>()[0].Object.Parent.ShouldBe(isWorking ? visual.ActiveState : visual.InactiveState, $"{state}");
            cover.Object.GetAllInChildren<MeshRenderer>().Count.ShouldBe(2, "one building and its land");
            visual.FxRoot!.GetAllInChildren<PoolableFx>().Count.ShouldBe(effects, $"{state}");
        }
    }
}
