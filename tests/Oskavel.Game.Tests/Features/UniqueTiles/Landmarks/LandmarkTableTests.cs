/*
 * Checks that the landmark table agrees with the lists that other systems read: biome tiles,
 * prefabs, rarities, unlock rules and texts. The remote rarity and unlock lists are set to empty,
 * so no remote entry takes part in the comparison. Further tests cover the display data of
 * rarities, the drawing of a landmark that is unknown, and the rule for landmarks that can be
 * offered.
 */
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Features.SpecialTiles;
using Oskavel.Game.Features.SpecialTiles.Rarity;
using Oskavel.Game.Features.UniqueTiles.Landmarks;
using Oskavel.Game.Features.UniqueTiles.Views;
using Oskavel.Game.Tests.Ui.Screens;

namespace Oskavel.Game.Tests.Features.UniqueTiles.Landmarks;

public sealed class LandmarkTableTests() : FirstLevelFixture(""" "items_rarity_config": "[]", "unique_tiles_unlocks": "[]" """)
{
    [Fact]
    public void A_row_reaches_every_list()
    {
        CoversManager covers = World.Require<CoversManager>();
        RarityManagerConfig rarities = World.Require<RarityManager>().Config;

        // The lookups below go by key, so two rows with the same key could not be told apart.
        LandmarkTable.All.Select(row => row.Key).ShouldBeUnique();
        foreach (BiomeConfig biome in covers.Config.BiomeConfigs)
        {
            foreach (LandmarkRow row in LandmarkTable.Of(biome.BiomeType))
            {
                biome.GetUniqueTiles().ShouldContain(tile => tile.UnlockKey == row.Key && tile.EffectRadius == row.Radius);
                covers.GetUniqPrefab(row.Key, biome.BiomeType)!.Prototype.CoverType.ShouldBe(row.Cover);
                rarities.GetViewByTileId(row.Key)!.RarityType.ShouldBe(row.Rarity);
                // The indexer throws for a missing key, so a row without an unlock rule fails here
                // as well.
                UniqueTileUnlockRules.GetUnlockConfigs()[row.Key].UnlockType.ShouldBe(row.Unlock);
                Localization.HasCode(row.Name).ShouldBeTrue(row.Name);
            }
        }
    }

    [Fact]
    public void Every_rarity_has_a_name_an_icon_and_a_background()
    {
        foreach (RarityType rarity in Enum.GetValues<RarityType>())
        {
            RarityViewConfig view = World.Require<RarityManager>().Config.GetViewByRarity(rarity)!;
            // The localized name has to match the enum member, so renaming either one breaks this
            // check.
            Localization.LocalizeCode(view.NameKey).ShouldBe($"{rarity}");
            view.UIIcon.Size.X.ShouldBeGreaterThan(0);
            view.Background.Indices.ShouldNotBeEmpty();
        }
    }

    [Fact]
    public void A_landmark_that_the_table_no_longer_has_is_drawn_as_its_plain_land()
    {
        // No row is called "gone", so the room has to fall back on cover type and pattern: a field
        // on all six sides gives Field_111111.
        var piece = new CoverElement { BiomeType = BiomeTypes.Standard, CoverType = CoverTypes.Field, CoverName = "gone", Pattern = HexExt.FullPattern };
        UnlockUniqueTileRenderRoom room = World.Require<UnlockUniqueTileRenderRoom>();

        room.SetHexCoverData(new HexCoverData(BiomeTypes.Standard, CoverRarityTypes.Unique, CoverShapeTypes.Solid, [piece]));

        room.Object.GetInChildren<Cover>()!.GroupName.ShouldBe("Field_111111");
    }

    /// <summary>Offers stay on a cover until one of its tiles is picked, so a tile that can't be offered would block them.</summary>
    [Fact]
    public void Landmarks_of_the_offered_rarities_can_be_offered_from_the_start() =>
        LandmarkTable.All.Where(row => row.Rarity <= RarityType.Special).ShouldAllBe(
            row => row.FromProgress == 0 && (row.Unlock == UniqueTileUnlockType.Classic || row.Unlock == UniqueTileUnlockType.Chest));
}
