/*
 * Tests the settings of covers, biomes and the grid, partly as read from the authored assets and
 * partly as built by hand in a test. The subjects are conversion to covers that a level has,
 * defaults for missing settings, remote unique tiles, short codes and the meshes of tile pieces.
 */
using Oskavel.Engine.Numerics;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Features.SpecialTiles;
using Oskavel.Game.Levels;
using Oskavel.Game.PublisherSdk;

namespace Oskavel.Game.Tests.Board.Model;

public sealed class CoversConfigTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void The_authored_settings_are_read_whole()
    {
        CoversConfig covers = ConfigAssets.Get<CoversConfig>();
        CoverTypesConfig types = ConfigAssets.Get<CoverTypesConfig>();
        GridBehaviourConfig board = ConfigAssets.Get<GridBehaviourConfig>();

        // Checked after the three reads, so that a complaint logged while an asset loads fails the
        // test.
        _game.Lines.ShouldBeEmpty();
        foreach (BiomeConfig biome in covers.BiomeConfigs)
        {
            foreach (LevelTypes levelType in Enum.GetValues<LevelTypes>())
                biome.GetLevelTypeSettings(levelType).ShouldNotBeNull($"{biome.BiomeType} {levelType}");
            types.Items.ShouldContain(item => item.BiomeType == biome.BiomeType);
        }

        Enumerable.Range(0, 7).Select(board.GetCoverLevelByNeighborsCount).ShouldBe([0, 0, 1, 1, 2, 2, 3]);
        board.GetUpgradeMode().ShouldBe(UpgradeModes.Placement);
        foreach (CoverTypes cover in types.GetAvailableCovers())
            Localization.LocalizeCode(types.GetNameKey(BiomeTypes.WildWest, cover)).ShouldNotContain("@");
    }

    [Fact]
    public void Covers_are_converted_until_the_level_has_them()
    {
        CoversConfig config = new()
        {
            ConvertRules =
            [
                new() { From = CoverTypes.Sand, To = CoverTypes.Swamp }, new() { From = CoverTypes.Sand, To = CoverTypes.Water },
                new() { From = CoverTypes.Swamp, To = CoverTypes.Forest }, new() { From = CoverTypes.Gold, To = CoverTypes.Oil },
                new() { From = CoverTypes.Oil, To = CoverTypes.Gold },
            ],
        };

        config.GetValidCoverType(CoverTypes.Sand, [CoverTypes.Sand]).ShouldBe(CoverTypes.Sand);
        // The first rule from Sand leads to Swamp, which the level lacks, and on to Forest. The
        // second rule would reach Water in one step but loses, so the order of rules matters.
        config.GetValidCoverType(CoverTypes.Sand, [CoverTypes.Water, CoverTypes.Forest]).ShouldBe(CoverTypes.Forest);
        // A chain that ends without a match gives Town, even though the level does not list it.
        config.GetValidCoverType(CoverTypes.Sand, [CoverTypes.Crystal]).ShouldBe(CoverTypes.Town);
        // Gold and Oil point at each other, so the search has to break out of the circle.
        config.GetValidCoverType(CoverTypes.Gold, [CoverTypes.Forest]).ShouldBe(CoverTypes.Town);
    }

    [Fact]
    public void A_missing_setting_shows_in_magenta() =>
        new BiomeConfig().GetLockedAreaColor(LevelTypes.Bonus).ShouldBe(new Color(1, 0, 1));

    [Fact]
    public void Remote_unique_tiles_replace_those_of_every_biome()
    {
        BiomeConfig japan = new() { BiomeType = BiomeTypes.Japan, UniqueTiles = [new() { UnlockKey = "authored" }] };
        BiomeConfig india = new() { BiomeType = BiomeTypes.India, UniqueTiles = [new() { UnlockKey = "authored" }] };
        japan.GetUniqueTiles().ShouldHaveSingleItem().UnlockKey.ShouldBe("authored");

        QuendleApp.init();
        _game.Step();
        // The remote text names Japan alone and still empties India's list: authored tiles are
        // replaced as a whole, not merged. The spaces around the key are trimmed.
        QuendleExt.GetQuendleGameConfig().unique_tiles =
            """{"UniqTilesBiomeSettings": [{"Biome": 9, "UniqTiles": [{"UnlockKey": " pagoda ", "Cover": 3}]}]}""";

        UniqueTile pagoda = japan.GetUniqueTiles().ShouldHaveSingleItem();
        pagoda.UnlockKey.ShouldBe("pagoda");
        pagoda.CoverType.ShouldBe(CoverTypes.Town);
        india.GetUniqueTiles().ShouldBeEmpty();
    }

    /// <summary>
    /// In these rows the code is the first and the last letter of the name.
    /// </summary>
    [Theory]
    [InlineData(CoverTypes.Field, "Fd")]
    [InlineData(CoverTypes.Plain, "Pn")]
    [InlineData(CoverTypes.Mystic, "Mc")]
    public void A_cover_has_a_short_code(CoverTypes cover, string code) => CoverTypesConfig.GetCode(cover).ShouldBe(code);

    [Fact]
    public void A_piece_of_a_tile_has_a_mesh_in_its_shape()
    {
        CoverMeshConfig meshes = new();

        // The low six bits stand for the sides, with one triangle of 3 indices each: 63 has six
        // and gives 18, 0b000101 has two and gives 6. Bit 6 is ignored, so 65 (64 + 1) yields the
        // very mesh of 1.
        meshes.GetCoverMesh(63).Indices.Length.ShouldBe(18);
        meshes.GetCoverMesh(0b000101).Indices.Length.ShouldBe(6);
        meshes.GetCoverMesh(1).Bounds.Max.X.ShouldBe(0.866f, 0.001f);
        meshes.GetCoverMesh(1).ShouldBeSameAs(meshes.GetCoverMesh(65));
    }
}
