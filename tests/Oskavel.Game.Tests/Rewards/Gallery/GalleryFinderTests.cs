/*
 * Follows the player from a locked gallery item to the place where it can be had. FindKey picks a
 * locked item by whether chests hold it, LookFor opens the gallery and taps that item, and the
 * tests then check whether the menu has moved to the shop. Progress decides whether the shop
 * already sells chests.
 */
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core;
using Oskavel.Game.Levels;
using Oskavel.Game.PublisherSdk;
using Oskavel.Game.Rewards.Chests;
using Oskavel.Game.Rewards.Chests.Items;
using Oskavel.Game.Rewards.Gallery;

namespace Oskavel.Game.Tests.Rewards.Gallery;

public sealed class GalleryFinderTests : GalleryFixture
{
    private const int ChestsProgress = 21;
    private const string Settings = """ "shop_enabled": 1, "chests_placement_config": "" """;

    /// <summary>
    /// The last value is the place reported with the shop event; null for creatures means that
    /// their way to the shop reports none.
    /// </summary>
    [Theory]
    [InlineData(GalleryPage.UniqueTiles, GameContentTypes.Unique, "Gallery_unique_tile_popup")]
    [InlineData(GalleryPage.SuperTile, GameContentTypes.Super, "Gallery_super_tile_popup")]
    [InlineData(GalleryPage.Life, GameContentTypes.Life, null)]
    public void A_thing_from_chests_leads_to_the_shop_only_once_it_sells_chests(GalleryPage page, GameContentTypes type, string? reportedPlace)
    {
        Start(progress: 4, Settings);
        string key = FindKey(page, type, isInChests: true);
        List<string?> places = [];
        // Only events named "shop" are kept, and SingleOrDefault below also fails if one visit is
        // reported twice.
        Quendle.config.eventTracked += (name, slots) => places.AddRange(name == "shop" ? [(string?)slots["extra1"]] : []);

        LookFor(page, key);
        Menu.State.Value.ShouldBe(MainMenuStates.Gallery);

        // The same item is tried again with only the progress changed, so the move to the shop is
        // due to progress alone.
        GameModel.SetIntParam(GameKeys.Progress, ChestsProgress);
        LookFor(page, key);
        (Menu.State.Value, places.SingleOrDefault()).ShouldBe((MainMenuStates.Shop, reportedPlace));
    }

    [Fact]
    public void A_landmark_that_a_level_pays_is_not_looked_for_in_the_shop()
    {
        Start(ChestsProgress, Settings);
        LookFor(GalleryPage.UniqueTiles, FindKey(GalleryPage.UniqueTiles, GameContentTypes.Unique, isInChests: false));
        Menu.State.Value.ShouldBe(MainMenuStates.Gallery);
    }

    /// <summary>
    /// First throws when no locked item fits, so a change in the shipped content shows up here and
    /// not as a misleading menu state.
    /// </summary>
    private string FindKey(GalleryPage page, GameContentTypes type, bool isInChests) => Gallery.GetItemKeys(page, BiomeTypes.Standard)
        .First(id => !GameModel.IsUnlocked(id) && World.Require<ChestManager>().DropGenerator.Catalog.IsFoundInChests(type, id) == isInChests);

    private void LookFor(GalleryPage page, string key)
    {
        // Going by way of the map makes the gallery open afresh, even when an earlier search ended
        // in it.
        Menu.SetState(MainMenuStates.Map);
        Play(0.5f);
        Menu.SetState(MainMenuStates.Gallery);
        Play(0.5f);
        Gallery.SwitchPageAndScrollToId(page, key);
        Play(1.5f);
        Game.Tap(Gallery.ScrolledToView.Value!.Node);
        Play(1);
        // Only a landmark needs this second tap: its popup offers Find when there is somewhere to
        // go, and is otherwise just closed.
        if (page == GalleryPage.UniqueTiles)
            Tap(World.FindAll<Label>().Any(static label => label.Text == "Find") ? "Find" : "Close");
        Play(0.5f);
    }
}
