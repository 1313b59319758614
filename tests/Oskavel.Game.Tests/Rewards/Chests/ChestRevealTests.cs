/*
 * Plays the chest popup with made-up drops and judges it by what is on the screen: cards, labels,
 * buttons and cameras. Show queues the popup and returns a task that completes when it is closed;
 * Skip and AwaitEnd bring it to the final view, where Continue is seen. Most drops come from
 * OneOfEachKind, whose four entries and their order are what the expected counts rest on. Game
 * time moves only when a test steps or plays it.
 */
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core;
using Oskavel.Game.Features.SpecialTiles;
using Oskavel.Game.Rewards.Chests;
using Oskavel.Game.Rewards.Chests.Drops;
using Oskavel.Game.Rewards.Chests.Items;
using Oskavel.Game.Rewards.Chests.Reveal;
using Oskavel.Game.Rewards.Chests.Reveal.Views;
using Oskavel.Game.Rewards.Gallery;
using Oskavel.Game.Rewards.Gallery.Popups;
using Oskavel.Game.Tests.Ui.Screens;

namespace Oskavel.Game.Tests.Rewards.Chests;

public sealed class ChestRevealTests : FirstLevelFixture
{
    private const float Stride = 0.05f;

    private ChestPopup Popup => World.Require<ChestPopup>();

    /// <summary>
    /// Collected anew at each read, so it follows the cards as they are dealt and cleared.
    /// </summary>
    private DropBase[] Cards => [.. Popup.Object.GetAllInChildren<DropBase>()];

    /// <summary>
    /// Counts cameras that are on and draw into a target of their own; one that draws straight to
    /// the screen has no target and is left out.
    /// </summary>
    private int DrawingRooms => World.Scene.Roots.SelectMany(root => root.GetAllInChildren<Camera>()).Count(camera => camera.IsOn && camera.Target != null);

    [Fact]
    public void Cards_are_dealt_one_by_one_and_only_what_is_seen_is_drawn()
    {
        // The scene may have such cameras already, so later counts are taken relative to this one.
        int before = DrawingRooms;
        Task shown = Show(OneOfEachKind());
        // Four cards, so 3 are left once the first is out. The room counts fit one for a content
        // card, none for coins and one more while cards are dealt: 2, 2, 2, 1. At the end the
        // three content cards make 3.
        foreach ((string left, string kind, int rooms) in new[] { ("3", "Great building", 2), ("2", "Creature", 2), ("1", "Epic", 2), ("0", "Coins", 1) })
        {
            Game.StepUntil(() => TextOn("Cards left") == left, Stride);
            Cards.ShouldHaveSingleItem().Object.GetAllInChildren<Label>().Select(label => label.Text).ShouldContain(kind);
            (DrawingRooms - before, IsSeen("Continue")).ShouldBe((rooms, false));
        }

        AwaitEnd();
        (Cards.Length, IsSeen("Caption"), IsSeen("Skip"), DrawingRooms - before).ShouldBe((4, true, false, 3));
        Game.Tap("Continue");
        Game.Play(Moment);
        (shown.IsCompletedSuccessfully, DrawingRooms).ShouldBe((true, before));
    }

    [Fact]
    public void No_card_changes_its_face_more_than_three_times_a_second()
    {
        _ = Show(OneOfEachKind());
        List<double> changes = [];
        for (int i = 0; i < 10; i++) // Four cards come face down and turn over, the epic one with a turn more.
        {
            // Even rounds wait until a card's back is seen, odd ones until none is. Four cards
            // make 8 changes and the epic card's extra turn 2 more, hence 10.
            bool turnsDown = i % 2 == 0;
            Game.StepUntil(() => Cards.Any(card => card.Object.GetAllInChildren<Graphic>().Any(part => part.Object.Name == "Back")) == turnsDown);
            changes.Add(Game.Runtime.Clock.ExactTime);
        }

        // Three changes a second means that more than a third of a second lies between one and the
        // next.
        changes.Zip(changes.Skip(1), (last, next) => next - last).ShouldAllBe(seconds => seconds > 1 / 3.0);
    }

    [Fact]
    public void A_click_hurries_the_chest_and_ends_a_hold_but_never_hides_a_card_before_it_has_turned()
    {
        _ = Show(OneOfEachKind());
        Game.Tap((UiNode)Popup.Object);
        Game.Play(0.6f);
        // This tap comes too early to put the first card away: 1.5 seconds later 3 cards are still
        // left. The next tap finds the card turned, ends its hold, and within two steps the count
        // is 2.
        Game.Tap("Next card");
        Game.Play(1.5f);
        TextOn("Cards left").ShouldBe("3");

        Game.Tap("Next card");
        Game.Step(2);
        TextOn("Cards left").ShouldBe("2");
    }

    [Fact]
    public void Nothing_that_is_seen_moves_when_the_whole_screen_takes_a_tap()
    {
        _ = Show(OneOfEachKind());
        Game.Play(Moment);
        // A button as large as the popup takes taps from the whole screen. Inactive ones are
        // included because they may be switched on later in the reveal.
        Button[] areas = [.. Popup.Object.GetAllInChildren<Button>(includeInactive: true).Where(button => button.Node.Size == Popup.RectTransform.Size)];
        // Without this the check below would pass on an empty list.
        areas.ShouldNotBeEmpty();
        // Only fully transparent graphics may lie under such a button, so whatever a press does to
        // them stays unseen.
        areas.SelectMany(area => area.Object.GetAllInChildren<Graphic>(includeInactive: true)).ShouldAllBe(graphic => graphic.Alpha == 0);
    }

    [Fact]
    public void A_single_card_stays_where_it_is_without_a_caption()
    {
        var drop = new DropResult();
        // Two of one resource make a single card marked +2, not two cards.
        drop.AddResource(GameResourceTypes.HintBooster, 2);
        _ = Show(drop);
        AwaitEnd();
        Cards.ShouldHaveSingleItem().Object.GetAllInChildren<Label>().Select(label => label.Text).ShouldBe(["+2", "Hints", "Tools"]);
        IsSeen("Caption").ShouldBeFalse();
    }

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(720, 1280)]
    public void Skipping_shows_all_cards_side_by_side_on_the_screen(int width, int height)
    {
        // The size is set before the popup opens, so the reveal is laid out for it from the start.
        Game.Runtime.Screen.Set(width, height);
        DropResult drop = OneOfEachKind();
        // The first key is already in the drop, so it is skipped. Four cards and nine more make
        // 13.
        foreach (string id in IdsOf(GalleryPage.UniqueTiles).Skip(1).Take(9))
            drop.AddContent(GameContentTypes.Unique, RarityType.Rare, id);
        _ = Show(drop);
        Skip();

        UiNode room = Game.FindNode("Room for all cards");
        // The cards' rectangles are brought into the room's own coordinates, without which they
        // could not be compared.
        Rect[] places = [.. Cards.Select(card => room.RectOf((UiNode)card.Object))];
        places.Length.ShouldBe(13);
        places.ShouldAllBe(place => room.Rect.Contains(place.Min) && room.Rect.Contains(place.Max) && place.Width > 100);
        // A place overlaps itself, so a count of 1 means that no two cards overlap.
        places.ShouldAllBe(place => places.Count(place.Overlaps) == 1);
    }

    [Theory]
    [InlineData(GalleryPage.SuperTile, nameof(AdvancedGallerySuperTilePopup))]
    [InlineData(GalleryPage.UniqueTiles, nameof(AdvancedGalleryUniqueTilePopup))]
    public void A_gathered_card_opens_its_closer_look_over_the_reveal(GalleryPage page, string popup)
    {
        _ = Show(OneOfEachKind());
        Skip();
        // The view on a content card is named after its item. A card without such a view yields
        // null, which matches no key.
        Game.Tap((UiNode)Cards.Single(card => card.Object.GetInChildren<ContentViewBase>()?.Object.Name == IdsOf(page).First()).Object);
        Game.Play(Moment);
        Open.ShouldBe([nameof(ChestPopup), popup]);

        PressEscape();
        Game.Play(2 * Moment);
        Cards.Length.ShouldBe(4);
    }

    [Theory]
    [InlineData(0.2f)]
    [InlineData(2.2f)]
    [InlineData(3.5f)]
    public void The_back_key_skips_to_all_cards_at_any_moment_then_closes_it_and_the_next_chest_starts_afresh(float seconds)
    {
        Task first = Show(OneOfEachKind());
        // Queued behind the first; it must not show until that one is closed.
        Task second = Show(OneOfEachKind());
        Game.StepUntil(() => IsSeen("Skip"), Stride);
        Game.Play(seconds);
        PressEscape();
        AwaitEnd();
        (first.IsCompleted, Cards.Length).ShouldBe((false, 4));
        // The first press only skipped to the final view and this one closes it. The second popup
        // then begins with no cards left over and no Skip button yet.
        PressEscape();
        Game.Play(2 * Moment);
        (first.IsCompletedSuccessfully, second.IsCompleted, Cards.Length, IsSeen("Skip")).ShouldBe((true, false, 0, false));

        Skip();
        Cards.Length.ShouldBe(4);
    }

    [Fact]
    public void What_cannot_be_shown_is_logged_and_the_rest_is_gathered()
    {
        // The four sound entries are joined by an unknown item, an undefined resource and, below,
        // an undefined placement. Each costs one error, and the four cards still appear.
        DropResult drop = OneOfEachKind();
        drop.AddContent(GameContentTypes.Super, RarityType.Common, "nothing");
        drop.AddResource((GameResourceTypes)99, 1);
        _ = Show(drop, (ChestPlacement)99);
        AwaitEnd();
        Cards.Length.ShouldBe(4);
        Game.ExpectErrors("no chest model", "nothing", "cannot be shown");
    }

    [Fact]
    public void Every_placement_has_a_chest_and_every_resource_a_picture()
    {
        var config = ConfigAssets.Get<ChestViewConfig>();
        // Walks the enums themselves, so a placement or resource added without a picture fails
        // here.
        Enum.GetValues<ChestPlacement>().ShouldAllBe(placement => config.GetChest(placement) != null);
        Enum.GetValues<GameResourceTypes>().ShouldAllBe(type => config.GetResourceSprite(type) != null);
    }

    private IEnumerable<string> IdsOf(GalleryPage page) => World.Require<AdvancedGalleryManager>().GetItemKeys(page, BiomeTypes.Standard);

    /// <summary>
    /// The order counts: the dealing test expects building, creature, epic tile and coins in turn.
    /// Tests that look a card up again use the same first key of IdsOf.
    /// </summary>
    private DropResult OneOfEachKind()
    {
        var drop = new DropResult();
        drop.AddContent(GameContentTypes.Super, RarityType.Common, IdsOf(GalleryPage.SuperTile).First());
        drop.AddContent(GameContentTypes.Life, RarityType.Rare, IdsOf(GalleryPage.Life).First());
        drop.AddContent(GameContentTypes.Unique, RarityType.Epic, IdsOf(GalleryPage.UniqueTiles).First());
        drop.AddResource(GameResourceTypes.Soft, 75);
        return drop;
    }

    /// <summary>
    /// Returns while the popup is still open, or still queued if another is showing; the task ends
    /// when it is closed.
    /// </summary>
    private Task<bool> Show(DropResult drop, ChestPlacement placement = ChestPlacement.RareX1)
    {
        Task<bool> shown = Popups.EnqueueOpenWithDataAndResult<ChestPopup, ChestPopUpData, bool>(new ChestPopUpData(placement, drop));
        Game.Play(Moment);
        return shown;
    }

    private void Skip()
    {
        Game.StepUntil(() => IsSeen("Skip"), Stride);
        Game.Step();
        Game.Tap("Skip");
        AwaitEnd();
    }

    private void AwaitEnd()
    {
        Game.StepUntil(() => IsSeen("Continue"), Stride);
        Game.Play(Moment);
    }
}
