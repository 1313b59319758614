/*
 * Checks the frame around the gallery pages: the biome bar, the dots for waiting rewards, the
 * filter panel, the crown of a completed biome, and the simple gallery used when the advanced one
 * is off. The tests tap by name and compare the result with the model and the visible texts.
 * Rewards and filters carry over from one tap to the next, so the steps within a test can't be
 * reordered.
 */
using Oskavel.Engine.Input;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core;
using Oskavel.Game.Levels;
using Oskavel.Game.Rewards.Gallery;
using Oskavel.Game.Rewards.Gallery.Filters;
using Oskavel.Game.Rewards.Gallery.Pages;
using Oskavel.Game.Rewards.Gallery.Simple;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Tests.Rewards.Gallery;

public sealed class GalleryWindowTests : GalleryFixture
{
    private AdvancedGalleryModel Model => Gallery.Model;

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(720, 1280)]
    public void Every_biome_can_be_chosen_without_scrolling(int width, int height)
    {
        // At progress 75 all biomes can be selected, so each tap in the loop must take effect.
        Start(progress: 75, window: (width, height));
        Tap("Gallery tab");
        Play(1);
        var bar = (UiNode)Game.Find("Standard biome").Parent!;

        // The bar may not be larger than the area around it, or it would need scrolling. One unit
        // is allowed for rounding.
        bar.Size.X.ShouldBeLessThanOrEqualTo(((UiNode)bar.Parent!).Size.X + 1);
        bar.Size.Y.ShouldBeLessThanOrEqualTo(((UiNode)bar.Parent!).Size.Y + 1);
        foreach (BiomeTypes biome in Gallery.AllBiomes)
        {
            Tap($"{biome} biome");
            Model.SelectedBiome.Value.ShouldBe(biome);
        }
    }

    [Theory]
    [InlineData(UISetTypes.Classic, 1280, 720)]
    [InlineData(UISetTypes.Contemporary, 720, 1280)]
    public void The_gallery_opens_at_a_waiting_reward_and_its_dots_lead_to_the_others(UISetTypes skin, int width, int height)
    {
        Start(progress: 7, $"\"game_ui_set_type\": {(int)skin}", window: (width, height));
        HasNews("Gallery tab").ShouldBeFalse();
        string creature = Gallery.GetItemKeys(GalleryPage.Life, BiomeTypes.Standard).First();
        // Three rewards in three biomes: a creature in Standard, the fort in WildWest and a
        // landmark in MiddleEast, which progress 7 hasn't reached.
        Unlock(creature, Fort, Gallery.GetItemKeys(GalleryPage.UniqueTiles, BiomeTypes.MiddleEast).First());
        HasNews("Gallery tab").ShouldBeTrue();

        // Of the three rewards the gallery opens at the fort. WildWest shows no dot while it is
        // the selected biome, and MiddleEast none because it is locked.
        Tap("Gallery tab");
        Play(1);
        (Model.Page.Value, Model.SelectedBiome.Value).ShouldBe((GalleryPage.UniqueTiles, BiomeTypes.WildWest));
        (HasNews("Standard biome"), HasNews("WildWest biome"), HasNews("MiddleEast biome")).ShouldBe((true, false, false));
        TextsOn("MiddleEast biome").ShouldContain("Level 11");
        Tap(Fort);
        // A tap on a biome that isn't reached leaves the selection as it was.
        Tap("MiddleEast biome");
        Model.SelectedBiome.Value.ShouldBe(BiomeTypes.WildWest);

        Tap("Standard biome");
        HasNews("Life page").ShouldBeTrue();
        Tap("Life page");
        Play(1);
        Gallery.ScrolledToView.Value!.GetItemId().ShouldBe(creature);
        TextsOn("Title").ShouldBe(["Creatures", "1/6"]);
        // The creature has only been looked at, not claimed, so the dot on the tab has to return.
        Tap("Map tab");
        HasNews("Gallery tab").ShouldBeTrue();

        Tap("Gallery tab");
        Play(1);
        Tap(creature);
        // Opening the gallery a second time must not leave the earlier page beside the new one.
        World.FindAll<AdvancedGalleryPageView>().ShouldHaveSingleItem();
        Tap("Map tab");
        // The MiddleEast reward is still pending, but it can't be claimed yet and so gives no dot.
        HasNews("Gallery tab").ShouldBeFalse();
        // Hidden pages are searched too: leaving destroys the page rather than switching it off.
        World.FindAll<AdvancedGalleryPageView>(includeInactive: true).ShouldBeEmpty();
    }

    [Fact]
    public void Filters_belong_to_their_page_and_select_all_ignores_the_rarities_when_it_decides()
    {
        Start(progress: 3);
        Tap("Gallery tab");
        Tap("filter");
        Tap("Locked filter");
        Model.UnlockTypeFilters.ShouldBe([UnlockState.Unlocked]);
        // The badge adds up covers, unlock states and rarities that are still selected. With five
        // covers it would read 9. When everything is selected it is empty.
        TextsOn("filter").ShouldBe([$"{Model.AvailableCovers.Count + 1 + 4 - 1}"]);
        Tap("All filter");
        TextsOn("filter").ShouldBeEmpty();

        // One rarity is taken off while all covers and unlock states stay on. The All button
        // ignores the rarity, takes everything as selected and therefore clears all three lists
        // instead of filling them.
        Tap("Rare filter");
        Tap("All filter");
        (Model.UnlockTypeFilters.Count, Model.CoverTypeFilters.Count, Model.RarityFilter.Count).ShouldBe((0, 0, 0));
        TextsOn("filter").ShouldBe(["0"]);

        Tap("Collections page"); // The first tap beside the panel closes it.
        Tap("Collections page");
        // The landmarks' filters have just been cleared, but the collections page starts with its
        // own complete selection.
        Model.AreAllFiltersSelected.ShouldBeTrue();
        Tap("filter");
        // Collections have no cover or rarity to filter by, only whether they are unlocked.
        World.FindAll<AdvancedGalleryFilterButton>().Select(button => button.Object.Name).ShouldBe(["All filter", "Unlocked filter", "Locked filter"], ignoreOrder: true);
        Game.Strike(Key.Escape);
        World.FindAll<AdvancedGalleryFilterButton>().ShouldBeEmpty();
    }

    [Fact]
    public void A_biome_is_crowned_when_all_of_its_pages_are_complete()
    {
        Start(progress: 3);
        Tap("Gallery tab");
        // One complete page is not enough for the crown.
        Unlock(Gallery.GetItemKeys(GalleryPage.UniqueTiles, BiomeTypes.Standard));
        TextsOn("Standard biome").ShouldNotContain("Complete");
        // Covers the landmarks again along with the other pages; unlocking a key twice does no
        // harm here.
        Unlock(AdvancedGalleryManager.Pages.SelectMany(page => Gallery.GetItemKeys(page, BiomeTypes.Standard)));
        TextsOn("Standard biome").ShouldContain("Complete");
    }

    [Fact]
    public void The_simple_gallery_lists_every_landmark_and_swaps_an_earned_one_in_place()
    {
        // One landmark is owned, one is offered for an ad, and new content is flagged, which puts
        // the dot on the tab.
        Start(progress: 3, """ "advanced_gallery_enabled": 0, "game_unique_tiles_enabled": 1 """, static store =>
        {
            store.SetInt(Castle, (int)UnlockState.Unlocked);
            store.SetInt(Fort, (int)UnlockState.AvailableForAds);
            store.SetInt(GameKeys.Unique.UniqueTilesNewContentAvailable, 1);
        });
        GameModel.SetGameResourceParam(GameResourceTypes.SkipTicket, 1);
        HasNews("Gallery tab").ShouldBeTrue();
        int total = Gallery.GetTotalItemsCount(GalleryPage.UniqueTiles);

        Menu.SetState(MainMenuStates.Gallery);
        SceneObject cards = Game.Find("Cards");
        // The first cards are there at once and the rest follow over later steps. One step per
        // landmark is enough to finish the list.
        cards.Children.Count.ShouldBe(7);
        Game.Step(total);
        // The offered landmark comes first, then the owned one, then the locked ones, whose cards
        // all share one name.
        cards.Children.Select(card => card.Name).ShouldBe([Fort, Castle, .. Enumerable.Repeat("Locked", total - 2)]);

        Tap("Watch");
        GameModel.GetUnlock(Fort).Value.ShouldBe(UnlockState.Unlocked);
        Play(1);
        // Closes the popup that shows the landmark just earned.
        World.Require<PopupManager>().CloseLast();
        Play(1);
        (cards.Children.Count, cards.Children[0].Name).ShouldBe((total, Fort));
        World.Find<DecorUiItemForAds>().ShouldBeNull();
        // The castle and the fort now both count as owned, and the fort kept its place at the
        // front.
        TextsOn("Cabinet").ShouldContain($"2/{total}");

        Tap("By country");
        Game.Step(total);
        // Sorted by biome, landmarks follow the order of the biomes and their keys, so the owned
        // ones stand among the locked ones.
        cards.Children.Select(card => card.Name).ShouldBe(
            Gallery.UsedBiomes.SelectMany(biome => Gallery.GetItemKeys(GalleryPage.UniqueTiles, biome)).Select(key => key is Fort or Castle ? key : "Locked"));
        Game.Find("By country").Child("On")!.IsActive.ShouldBeTrue();
        Tap("By country");
        Game.Step(total);
        // Back in the default order the two owned landmarks may stand either way round, so the
        // next check makes sure that they come first.
        cards.Children.Select(card => card.Name).ShouldBe([Castle, Fort, .. Enumerable.Repeat("Locked", total - 2)], ignoreOrder: true);
        cards.Children.Take(2).ShouldAllBe(card => card.Name != "Locked");
        Game.Find("By country").Child("On")!.IsActive.ShouldBeFalse();
        Tap("Map tab");
        // Having visited the gallery clears the flag for new content.
        HasNews("Gallery tab").ShouldBeFalse();
    }
}
