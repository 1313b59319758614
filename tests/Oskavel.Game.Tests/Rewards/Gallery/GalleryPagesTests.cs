/*
 * Checks what the pages of the advanced gallery show and how their cards react to taps, unlocks,
 * filters and scrolling. Open starts a game at progress 12 and enters the gallery; Show then
 * switches pages by writing to the model, and Unlock changes a key and waits for the view to
 * follow. Much of it concerns render rooms, the small scenes that cards and popups draw into
 * textures: a card has one, it is drawn only while its card is in view, and it must vanish with
 * it.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Features.SpecialTiles;
using Oskavel.Game.Levels;
using Oskavel.Game.Rewards.Collections;
using Oskavel.Game.Rewards.Gallery;
using Oskavel.Game.Rewards.Gallery.Cards;
using Oskavel.Game.Rewards.Gallery.Pages;
using Oskavel.Game.Rewards.Gallery.Popups;
using Oskavel.Game.Rewards.Gallery.Rooms;
using Oskavel.Game.Tests.Scenes;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Tests.Rewards.Gallery;

public sealed class GalleryPagesTests : IDisposable
{
    private const string Carousel = "landmark_carousel", Glasshouse = "landmark_glasshouse";

    private readonly TestGame _game = new();

    private World World => _game.Runtime.World;
    private AdvancedGalleryManager Gallery => World.Require<AdvancedGalleryManager>();
    /// <summary>
    /// Looked up on each access, because switching pages replaces the view; the same holds for List
    /// and Cards below.
    /// </summary>
    private AdvancedGalleryPageView Page => World.Require<AdvancedGalleryPageView>();
    private ScrollView List => Page.Object.RequireInChildren<ScrollView>();
    /// <summary>
    /// A snapshot in hierarchy order that also contains the cards nested inside collections. Read
    /// it again after a change.
    /// </summary>
    private List<AdvancedGalleryBaseItemView> Cards => [.. Page.Object.GetAllInChildren<AdvancedGalleryBaseItemView>()];
    private static int Gems => GameModel.GetGameResourceParam(GameResourceTypes.HardCurrency, 0).Value;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Landmarks_are_grouped_by_cover_and_follow_the_filters_and_their_unlocks()
    {
        Open(GalleryPage.UniqueTiles);
        Cards.Take(5).Select(card => card.GetItemId())
            .ShouldBe([Carousel, "landmark_clock_tower", "landmark_ferris_wheel", "landmark_lighthouse", "landmark_tree_house"]);
        TextsOn(Carousel).ShouldBe(["Found in chests"]);
        // The card of a locked landmark keeps its camera off; winning the landmark switches it on.
        Cards[0].RenderRoom!.Camera.IsOn.ShouldBeFalse();
        Unlock(Carousel);
        Cards[0].RenderRoom!.Camera.IsOn.ShouldBeTrue();
        // The +1 is the reward waiting to be claimed, shown along with the landmark's name.
        TextsOn(Carousel).ShouldBe(["+1", Localization.LocalizeCode(Gallery.GetUniqueTileConfig(Carousel)!.Name)]);
        TextsOn("Town").ShouldContain("1/3");

        // With locked landmarks filtered out only the carousel is left, and of the cover
        // separators only its own. A change of the model reaches the page with the next step.
        Gallery.Model.UnlockTypeFilters.Remove(UnlockState.Locked);
        _game.Step();
        Cards.ShouldHaveSingleItem().GetItemId().ShouldBe(Carousel);
        Page.Object.GetAllInChildren<AdvancedGalleryCoverTypeSeparator>().ShouldHaveSingleItem();
        // The carousel is taken out by its rarity, so the message is the only label left and no
        // room may go on drawing.
        Gallery.Model.RarityFilter.Remove(RarityType.Common);
        _game.Step();
        Page.Object.GetAllInChildren<Label>().ShouldHaveSingleItem().Text.ShouldBe("No landmarks match these filters.");
        DrawnRooms().ShouldBeEmpty();
    }

    [Theory]
    [InlineData(GalleryPage.UniqueTiles, "landmark_lighthouse", "Win level 17")]
    [InlineData(GalleryPage.SuperTile, "wine_estate", "Win level 27")]
    [InlineData(GalleryPage.Life, "creature_sheep", "Win level 19")]
    public void A_locked_card_shows_the_number_of_its_level(GalleryPage page, string key, string hint)
    {
        Open(page);
        TextsOn(key).ShouldContain(hint);
    }

    /// <summary>
    /// A wide and a tall window lay out different numbers of cards in view, so both are tried.
    /// </summary>
    [Theory]
    [InlineData(1280, 720)]
    [InlineData(720, 1280)]
    public void Only_cards_in_view_are_drawn_each_into_its_own_texture_and_leaving_removes_all_rooms(int width, int height)
    {
        Open(GalleryPage.UniqueTiles, (width, height));
        foreach (GalleryPage page in AdvancedGalleryManager.Pages)
        {
            Show(page);
            ShouldDrawWhatIsSeen();
            // Scrolls far, so that other cards come into view; the drag afterwards tests a short
            // move in the other kind of input.
            _game.Scroll(List.Node, notches: -20);
            Play(1);
            ShouldDrawWhatIsSeen();
            _game.Drag(List.Node, new Vector2(0, -150));
            Play(1);
            ShouldDrawWhatIsSeen();

            // The next biome is chosen while the cards of the first are still being made.
            Gallery.Model.SelectedBiome.Value = BiomeTypes.WildWest;
            // No step lies between the two assignments, so the page is rebuilt while an earlier
            // build is unfinished. The list must end at its top again.
            Gallery.Model.SelectedBiome.Value = BiomeTypes.Standard;
            Play(1);
            List.Content!.AnchoredPosition.Y.ShouldBe(0);
            // One room for each card shows that cards dropped halfway left no room behind.
            World.FindAll<AdvancedGalleryBaseRenderRoom>().Count.ShouldBe(Cards.Count);
            ShouldDrawWhatIsSeen();
        }

        World.Require<MainMenuManager>().SetState(MainMenuStates.Map);
        Play(1);
        // Leaving the gallery must remove the rooms of all pages visited, not only of the last.
        World.FindAll<AdvancedGalleryBaseRenderRoom>().ShouldBeEmpty();
    }

    [Fact]
    public void The_pointer_leads_to_waiting_gems_which_are_paid_once()
    {
        Open(GalleryPage.UniqueTiles);
        int gems = Gems;
        Unlock(Glasshouse);
        // The glasshouse is out of view, so the pointer is there; tapping it scrolls to the card,
        // after which the pointer goes away.
        _game.Tap(World.Require<AdvancedGalleryRewardPointerOffScreen>().Button.Node);
        Play(1);
        Gallery.ScrolledToView.Value!.GetItemId().ShouldBe(Glasshouse);
        World.Find<AdvancedGalleryRewardPointerOffScreen>().ShouldBeNull();

        // The first tap only claims the gems and opens nothing. The second, with the reward
        // claimed, opens the popup and must not pay again.
        _game.Tap(Glasshouse);
        World.Require<PopupManager>().IsBusy.ShouldBeFalse();
        _game.Tap(Glasshouse);
        // The wait lets the gems arrive before they are counted: exactly 3 more than before, with
        // nothing pending.
        Play(4);
        (Gems, Gallery.PendingUnlockRewards.Count).ShouldBe((gems + 3, 0));
        World.Require<AdvancedGalleryUniqueTilePopup>().RenderRoom!.Camera.IsOn.ShouldBeTrue();
    }

    [Theory]
    [InlineData(CollectionRewardType.Super, GalleryPage.SuperTile)]
    [InlineData(CollectionRewardType.Life, GalleryPage.Life)]
    public void A_locked_prize_leads_to_its_collection_which_counts_and_pays(CollectionRewardType type, GalleryPage page)
    {
        Open(page);
        CollectionsConfigs.CollectionConfigItem collection =
            World.Require<CollectionsManager>().GetCollectionsByBiome(BiomeTypes.Standard).First(item => item.Reward.RewardType == type);
        // Only one of the required landmarks is won, so the prize stays locked and the collection
        // reads 1 of its count.
        Unlock(collection.RequiredUniqueIds[0]);
        // The prize has to be in view before it can be tapped.
        Gallery.SetScrollToId(collection.Reward.RewardEntityId);
        Play(1);
        _game.Tap(collection.Reward.RewardEntityId);
        Play(1);
        Gallery.ScrolledToView.Value!.GetItemId().ShouldBe(collection.UniqueId);
        TextsOn(collection.UniqueId).ShouldContain($"1/{collection.RequiredUniqueIds.Count}");

        // Goes back to the page of the prize, so the collection is completed while another page is
        // open.
        Show(page);
        foreach (string key in collection.RequiredUniqueIds)
            Unlock(key);
        Play(1);
        // Dismisses the popup of the completed collection, which would otherwise take the taps
        // below.
        _game.Tap("Continue");
        Gallery.SwitchPageAndScrollToId(GalleryPage.Collections, collection.UniqueId);
        Play(1);
        TextsOn(collection.UniqueId).ShouldContain("Complete");
        _game.Tap(collection.RequiredUniqueIds[0]);
        _game.Tap((UiNode)Gallery.ScrolledToView.Value!.UnlockReward.Object);
        // One landmark and the collection's own prize were claimed, so just the other required
        // landmarks remain pending.
        Gallery.PendingUnlockRewards.ShouldBe(collection.RequiredUniqueIds.Skip(1), ignoreOrder: true);
    }

    [Theory]
    [InlineData(GalleryPage.SuperTile, "wine_estate", "Win level 27")]
    [InlineData(GalleryPage.Life, "creature_sheep", "Win level 19")]
    public void A_prize_that_is_unlocked_while_its_page_is_open_loses_its_lock(GalleryPage page, string key, string hint)
    {
        Open(page);
        Unlock(key);
        Play(1);
        TextsOn(key).ShouldNotContain(hint);
        // The locked card and its room are replaced; a room left over would make this count too
        // high.
        World.FindAll<AdvancedGalleryBaseRenderRoom>().Count.ShouldBe(Cards.Count);
    }

    /// <summary>
    /// On the collections page the creature appears as a prize beside landmarks, so it is tested
    /// there as well.
    /// </summary>
    [Theory]
    [InlineData(GalleryPage.Life)]
    [InlineData(GalleryPage.Collections)]
    public void A_creature_moves_only_when_it_is_won(GalleryPage page)
    {
        const string Duck = "creature_duck";
        Open(page);
        HasMoved().ShouldBeFalse();
        Unlock(Duck);
        HasMoved().ShouldBeTrue();

        bool HasMoved()
        {
            Play(1);
            // Landmark rooms are passed over, and the last creature room is the one watched. It is
            // fetched anew on each call, since an unlock may replace the card.
            SceneObject room = Cards.Select(card => card.RenderRoom).OfType<AdvancedGalleryLifeRenderRoom>().Last().Object;
            List<Matrix4x4> before = Places(room);
            // Guards against comparing an empty room, which would never seem to move.
            before.Count.ShouldBeGreaterThan(2);
            Play(3);
            // The matrices are compared exactly, so the smallest move of any part counts.
            return !Places(room).SequenceEqual(before);
        }

        static List<Matrix4x4> Places(SceneObject room) => [.. room.GetAllInChildren<MeshRenderer>().Select(part => part.Object.ToWorld)];
    }

    [Fact]
    public void A_drag_turns_a_building_only_in_the_closer_look_and_a_double_tap_opens_one_popup()
    {
        Open(GalleryPage.UniqueTiles);
        Unlock("cathedral");
        // Without this the first click would claim the reward instead of opening the popup.
        Gallery.RemovePendingUnlockReward("cathedral");
        Show(GalleryPage.SuperTile);
        Button card = _game.Find("cathedral").Require<Button>();
        card.Click();
        // Clicked again before any step, while the first popup is still opening. A second popup
        // would keep the manager busy after the single close at the end.
        card.Click();
        Play(1);
        var popup = World.Require<AdvancedGallerySuperTilePopup>();
        AdvancedGallerySupertileRenderRoom room = popup.RenderRoom!;
        DegreesTurnedByDrag().ShouldBeLessThan(5);
        _game.Tap("magnifier");
        Play(0.3f);
        // A drag of 120 units turns the building by about 60 degrees, or half a degree per unit.
        DegreesTurnedByDrag().ShouldBe(60, tolerance: 12);

        // Escape leaves only the closer look. The popup stays open, and a drag no longer turns the
        // building.
        _game.Strike(Engine.Input.Key.Escape);
        Play(0.3f);
        DegreesTurnedByDrag().ShouldBeLessThan(5);
        _game.Tap("Close");
        Play(1);
        (room.IsDestroyed, World.Require<PopupManager>().IsBusy).ShouldBe((true, false));

        float DegreesTurnedByDrag()
        {
            Vector3 before = room.RotationRoot.Forward;
            _game.Drag(popup.RectTransform, new Vector2(120, 0));
            // The angle between the two forward directions comes from their dot product: 0.5 gives
            // 60 degrees. Rounding can push the product just above 1, where Acos returns NaN,
            // hence the Min.
            return float.RadiansToDegrees(MathF.Acos(MathF.Min(1, Vector3.Dot(before, room.RotationRoot.Forward))));
        }
    }

    private void Open(GalleryPage page, (int, int)? window = null)
    {
        // Progress 12 is stored before the start, and the gallery is then entered by state rather
        // than by a tap on its tab.
        _game.StartFirstLevel(new StartConditions { Window = window, Stored = static store => store.SetInt(GameKeys.Progress, 12) });
        Play(0.5f);
        World.Require<MainMenuManager>().SetState(MainMenuStates.Gallery);
        Play(1);
        Show(page);
    }

    private void Show(GalleryPage page)
    {
        Gallery.Model.Page.Value = page;
        Play(1);
    }

    private void Unlock(string key)
    {
        GameModel.SetUnlock(key, UnlockState.Unlocked, "Test");
        Play(0.3f);
    }

    /// <summary>
    /// The number of steps is cut off, not rounded up: Play(1) makes 20 steps, while anything under
    /// 0.05 s makes none.
    /// </summary>
    private void Play(float seconds) => _game.Step((int)(seconds * 20), seconds: 0.05f);

    /// <summary>
    /// Searches only inside the page and takes the first object of that name; it throws if there is
    /// none.
    /// </summary>
    private string[] TextsOn(string name) =>
        [.. Page.Object.GetAllInChildren<Component>().First(part => part.Object.Name == name).Object.GetAllInChildren<Label>().Select(label => label.Text)];

    /// <summary>
    /// A room counts as drawn when its camera has a texture to draw into, even if the camera is
    /// off, as it is for a locked landmark.
    /// </summary>
    private List<AdvancedGalleryBaseRenderRoom> DrawnRooms() => [.. World.FindAll<AdvancedGalleryBaseRenderRoom>().Where(room => room.Camera.Target != null)];

    private void ShouldDrawWhatIsSeen()
    {
        // The landmarks of a collection are drawn while any part of its card is seen.
        List<AdvancedGalleryBaseItemView> seen =
            [.. Cards.Where(card => List.Shows((card.Object.GetInParents<AdvancedGalleryCollectionView>() ?? card).Node))];
        // An empty list would let all the checks below pass without proof.
        seen.ShouldNotBeEmpty();
        // Works both ways: a card in view without a drawn room fails, and so does a drawn room
        // whose card is out of view.
        DrawnRooms().ShouldBe(seen.Select(card => card.RenderRoom!), ignoreOrder: true);
        List<Texture?> pictures = [.. seen.Select(card => card.Object.RequireInChildren<TextureImage>().Texture)];
        pictures.ShouldBeUnique();
        // Compared in order, so each card must show the texture of its own room and not that of a
        // neighbour.
        pictures.ShouldBe(seen.Select(card => card.RenderRoom!.Camera.Target.ShouldNotBeNull()));
    }
}
