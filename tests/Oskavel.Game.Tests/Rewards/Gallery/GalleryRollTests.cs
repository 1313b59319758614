/*
 * Checks the paid roll that draws a landmark from a chest inside the gallery. Open starts the game
 * with a roll price of 25 and sets the gems; the tests then press the roll and compare gems,
 * unlocks and title. They also cover when the button has to disappear, which depends on what the
 * selected biome can still give from chests.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core;
using Oskavel.Game.Rewards.Chests;
using Oskavel.Game.Rewards.Chests.Drops;
using Oskavel.Game.Rewards.Chests.Items;
using Oskavel.Game.Rewards.Gallery;
using Oskavel.Game.Rewards.Gallery.Window;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Tests.Rewards.Gallery;

public sealed class GalleryRollTests : GalleryFixture
{
    /// <summary>
    /// Judged by whether the roll object has a button in it at all, not by whether the player can
    /// afford it.
    /// </summary>
    private bool CanRoll => World.Require<AdvancedGalleryRollButton>().Object.GetInChildren<Button>() != null;

    [Fact]
    public void A_roll_that_is_clicked_twice_is_paid_once_and_draws_from_the_selected_biome()
    {
        Open(gems: 60);
        Tap("WildWest biome");
        int before = Gallery.GetUnlockedItemsCount(GalleryPage.UniqueTiles, BiomeTypes.WildWest);

        Button roll = Game.Find("Roll").Require<Button>();
        roll.Click();
        // Both clicks fall in the same step. One payment leaves 60 - 25 = 35 gems, two would leave
        // 10.
        roll.Click();

        Gems.ShouldBe(35);
        // The landmark is owned as soon as the roll is paid, although the title keeps the old
        // count until the chest has been opened.
        Gallery.GetUnlockedItemsCount(GalleryPage.UniqueTiles, BiomeTypes.WildWest).ShouldBe(before + 1);
        Game.Step();
        TextsOn("Title").ShouldBe(["Landmarks", $"{before}/10"], "The chest has not shown yet what is in it.");
        Play(1);
        World.Require<PopupManager>().CloseLast();
        Play(1);
        // The gallery counts its own chests under a separate key, and the second click must not
        // have raised it to 2.
        GameModel.GetIntParam(ChestManager.SaveKey(ChestPlacement.Gallery), 0).Value.ShouldBe(1);
        TextsOn("Title").ShouldBe(["Landmarks", $"{before + 1}/10"]);
        CanRoll.ShouldBeTrue();
    }

    [Fact]
    public void Nothing_is_paid_without_the_gems_or_without_a_chest_and_a_complete_page_has_no_roll()
    {
        Open(gems: 60);
        // With chests switched off none can be given, so the gems have to stay even though they
        // would suffice.
        World.Require<ChestManager>().SetEnable(false, devLockState: false);
        Tap("Roll");
        Gems.ShouldBe(60);

        World.Require<ChestManager>().SetEnable(true, devLockState: false);
        // One gem below the price, the nearest case that must be refused.
        GameModel.SetGameResourceParam(GameResourceTypes.HardCurrency, 24);
        Tap("Roll");
        Gems.ShouldBe(24);
        World.Find<ChestPopup>().ShouldBeNull();

        Unlock(Gallery.GetItemKeys(GalleryPage.UniqueTiles, BiomeTypes.Standard));
        CanRoll.ShouldBeFalse();
    }

    [Fact]
    public void No_roll_is_sold_once_all_that_is_missing_must_be_won_in_levels()
    {
        Open(gems: 60);
        ContentCatalog catalog = World.Require<ChestManager>().DropGenerator.Catalog;
        // Gathers what chests can give in this biome across all content types, leaving out what is
        // only won in levels.
        string[] inChests =
        [
            .. Enum.GetValues<GameContentTypes>()
                .SelectMany(type => catalog.GetBiomeIds(type, BiomeTypes.Standard)!.Where(id => catalog.IsFoundInChests(type, id))),
        ];

        // All but the last are owned; a single item left in chests is enough for a roll to be
        // sold.
        Unlock(inChests[..^1]);
        CanRoll.ShouldBeTrue();
        // Now chests have nothing left here, while the page is still incomplete because of
        // landmarks won in levels.
        Unlock(inChests[^1]);
        (Gallery.IsPageCompleted(GalleryPage.UniqueTiles, BiomeTypes.Standard), CanRoll).ShouldBe((false, false));
        Tap("WildWest biome");
        // The decision is made per biome, so another one still sells rolls.
        CanRoll.ShouldBeTrue();
    }

    private void Open(int gems)
    {
        Start(progress: 4, """ "advanced_gallery_roll_enabled": 1, "gallery_roll_price": 25, "chests_placement_config": "" """);
        Tap("Gallery tab");
        GameModel.SetIntParam(GameKeys.Progress, 7); // Reached only now, so that the biome's own chest doesn't come.
        // Set after the start, so nothing paid while the game opens can change the amount the
        // tests count from.
        GameModel.SetGameResourceParam(GameResourceTypes.HardCurrency, gems);
    }
}
