/*
 * Tests the developer pages that put tiles into the player's hand. Select and Click work the menu,
 * then Current and TilesLeft read the result back from the hand and the session. A tile made from
 * a template leaves the tile count as it was, while a chameleon raises it by one.
 */
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Generation.Hand;

namespace Oskavel.Game.Tests.DevTools.Menu;

public sealed class TilePagesTests : DevMenuFixture
{
    private const string Tiles = "Game/AddTile";

    private HexCoverData Current => World.Require<TilesHand>().GetCurrentTile()!;

    private int TilesLeft => Session.GetResourceCount(SessionResourceTypes.Tiles);

    /// <summary>
    /// The name's digits run from the lowest bit up: 110000 is the pattern 0b000011. The sides it
    /// leaves free form a second element, 0b111100, so the tile is whole. 111111 leaves none free
    /// and yields one element.
    /// </summary>
    [Theory]
    [InlineData("Standard_Water_111111_0A", new byte[] { 0b111111 })]
    [InlineData("Standard_Town_110000_2B", new byte[] { 0b000011, 0b111100 })]
    [InlineData("Standard_Sand_101000_0A", new byte[] { 0b000101, 0b111010 })]
    public void A_template_becomes_a_whole_tile_that_is_not_counted(string template, byte[] patterns)
    {
        int before = TilesLeft;

        Select(template);
        Click(Tiles, "Add tile");

        Current.Elements.Select(element => element.Pattern).ShouldBe(patterns);
        template.ShouldContain($"{Current.Elements[0].CoverName}_{Current.Elements[0].Level}");
        Current.GetCoversCount().ShouldBe(patterns.Length);
        TilesLeft.ShouldBe(before);
    }

    [Fact]
    public void Another_biome_replaces_the_list_and_the_selection_stays_within_it()
    {
        CoversManager covers = World.Require<CoversManager>();
        // Sorted by number of covers, so the test goes from the longest list to the shortest. The
        // last index of the longer list then lies outside the shorter one, and the selection has
        // to move to that list's last cover.
        BiomeTypes[] biomes = [.. ((BiomeTypes[])[BiomeTypes.Standard, BiomeTypes.WildWest, BiomeTypes.MiddleEast]).OrderBy(biome => covers.GetCovers(biome).Count)];
        Session.ChangeBiomeDev(biomes[^1]);
        Select(covers.GetCovers(biomes[^1])[^1].Name);

        Session.ChangeBiomeDev(biomes[0]);
        Click(Tiles, "Add tile");

        Row(Tiles, "Tile type").GetAllInChildren<Button>().Where(row => row.Node.Name.StartsWith($"{biomes[^1]}")).ShouldBeEmpty();
        Current.Biome.ShouldBe(biomes[0]);
        Current.Elements[0].CoverName.ShouldBe(covers.GetCovers(biomes[0])[^1].Prototype.GroupName);
    }

    [Fact]
    public void A_chameleon_joins_the_hand_and_is_counted()
    {
        int before = TilesLeft;

        Click("Features/Chameleon", "Add Chameleon Tile");

        (Current.ToString(), TilesLeft).ShouldBe(("Chameleon:6", before + 1));
    }

    /// <summary>
    /// The node name must match exactly, so a template whose name merely contains the text is not
    /// taken. First throws if the row is absent.
    /// </summary>
    private void Select(string template)
    {
        Enter(Tiles, "Tile type", template);
        Game.Tap(Row(Tiles, "Tile type").GetAllInChildren<Button>().First(row => row.Node.Name == template).Node);
    }
}
