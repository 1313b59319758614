/*
 * Looks at the shop as the player sees it, both as a tab of the main menu and as a popup in a
 * level. Each test starts the game through ShopUiFixture, sets gems, tickets, progress or unlocks
 * in GameModel, and then taps its way along. Results are read from captions, from the section that
 * is in view and from the purse. Chest tests use FindAllButOne to leave a single thing to win,
 * which brings about the sold-out captions.
 */
using Oskavel.Engine.Input;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Features.Talents;
using Oskavel.Game.Levels;
using Oskavel.Game.Monetization;
using Oskavel.Game.Monetization.Shop;
using Oskavel.Game.Monetization.Shop.Kits;
using Oskavel.Game.Monetization.Shop.Products;
using Oskavel.Game.Monetization.Shop.Ui.Items;
using Oskavel.Game.Monetization.Shop.Ui.Kits;
using Oskavel.Game.Rewards.Chests;
using Oskavel.Game.Rewards.Chests.Drops;
using Oskavel.Game.Rewards.Chests.Items;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Screens;
using Oskavel.Game.Ui.Screens.MainMenu;
using Oskavel.Game.Ui.Screens.Offers;

namespace Oskavel.Game.Tests.Monetization.Shop.Ui;

public sealed class ShopWindowTests : ShopUiFixture
{
    /// <summary>The one thing that <see cref="FindAllButOne"/> leaves to be found.</summary>
    private const string Missing = "creature_cow";

    private ShopManager Shop => World.Require<ShopManager>();

    /// <summary>
    /// True while the shop's tab announces something new.
    /// </summary>
    private bool IsTabMarked => World.Require<MainMenuWindowsController>().GetNewAvailableProperty(MainMenuStates.Shop).Value;

    [Theory]
    [InlineData(UISetTypes.Classic, 1280, 720)]
    [InlineData(UISetTypes.Contemporary, 720, 1280)]
    [InlineData(UISetTypes.Classic, 800, 600)]
    [InlineData(UISetTypes.Contemporary, 960, 700)]
    public void Every_product_has_a_card_within_the_window_and_every_chance_a_row(UISetTypes skin, int width, int height)
    {
        // Far enough on for offers to lie above the chests, so more kinds of card get measured.
        Start(progress: 60, skin, window: (width, height));
        Tap("Shop tab");

        List<ShopItemUI> cards = [.. Content.Object.GetAllInChildren<ShopItemUI>()];
        // The order is compared as well, so the cards must follow the kits and the products within
        // them.
        cards.Select(card => card.ShopProduct).ShouldBe(Shop.Kits.SelectMany(kit => kit.GetAvailableProducts()));
        var window = (UiNode)Content.Object;
        // The distance between the centres plus half the card's width has to stay below half the
        // window. In a window 720 wide, a card of 300 may lie less than 210 off centre.
        foreach (Rect card in cards.Select(card => window.RectOf((UiNode)card.Object)))
            (MathF.Abs(card.Center.X - window.Rect.Center.X) + card.Size.X / 2).ShouldBeLessThan(window.Size.X / 2);
        cards.ShouldAllBe(card => card.Object.GetAllInChildren<Button>().All(button => button.Node.Size.Y >= 48));
        foreach (ShopItemUI card in cards)
            CheckRoomOn((UiNode)card.Object);
    }

    /// <summary>Nothing stands out of the card, and no button or resource covers another.</summary>
    private static void CheckRoomOn(UiNode card)
    {
        // Gathers the buttons and the resources in the card's rows, measured in the card's
        // coordinates. A card that is itself a button is left out, as it would overlap everything.
        Rect[] parts =
        [
            .. card.GetAllInChildren<Button>().Select(static button => button.Node).Where(node => node != card)
                .Concat(card.GetAllInChildren<ShopItemsUIContainer>().SelectMany(static row => row.Object.Children).Cast<UiNode>())
                .Select(card.RectOf),
        ];
        parts.ShouldAllBe(part => part.Min.X >= card.Rect.Min.X && part.Max.X <= card.Rect.Max.X, card.Name);
        // Compares each pair once. Shrinking one side by 1 lets parts touch without counting as
        // overlapping.
        for (int i = 0; i < parts.Length; i++)
            parts.Skip(i + 1).ShouldNotContain(other => other.Grow(-1).Overlaps(parts[i]), card.Name);
    }

    [Fact]
    public void The_tab_opens_at_the_free_chests_though_offers_lie_above_them()
    {
        Start(progress: 60);
        Menu.SetState(MainMenuStates.Shop);
        // One step only: the right place must be there at once, not after a visible scroll.
        Game.Step();
        (Shows(ShopKitProductsTypes.Chest), Shows(ShopKitProductsTypes.StarterPack)).ShouldBe((true, false));
    }

    [Fact]
    public void A_plus_leads_to_its_section_and_too_few_gems_lead_on_to_the_gems()
    {
        Start();
        Tap(Game.Find(nameof(GameResourceTypes.Soft)).RequireInChildren<Button>().Node);
        (Menu.State.Value, Shows(ShopKitProductsTypes.Soft), Shows(ShopKitProductsTypes.Chest)).ShouldBe((MainMenuStates.Shop, true, false));

        var pack = (HardGameResourceShopProduct)Shop.Config.GetShopProduct("Coins1")!;
        // Exactly the price of one pack, so the first tap buys it and the second finds 0 gems and
        // scrolls to the gem section.
        GameModel.SetGameResourceParam(GameResourceTypes.HardCurrency, pack.GetHardPrice());
        Tap(BuyButton(pack.ID));
        // The coins need time to arrive before they are counted.
        Play(3);
        Tap(BuyButton(pack.ID));
        (Amount(GameResourceTypes.Soft), Amount(GameResourceTypes.HardCurrency)).ShouldBe((pack.GetResourceAmount(), 0));
        (Shows(ShopKitProductsTypes.Hard), Shows(ShopKitProductsTypes.Soft)).ShouldBe((true, false));
    }

    [Fact]
    public void Too_few_coins_for_a_talent_offer_the_bag_and_the_way_to_the_coins()
    {
        Start();
        Tap("Talents tab");
        // Works for talents too, since the button is found below any object with the given name.
        Tap(BuyButton($"Talent {PerkTypes.AddTileToHand}"));
        World.Find<NotEnoughSoftPopup>().ShouldNotBeNull();
        Tap(Localization.LocalizeCode("to_the_shop"));
        (Menu.State.Value, Shows(ShopKitProductsTypes.Soft)).ShouldBe((MainMenuStates.Shop, true));
    }

    [Fact]
    public void In_a_level_the_popup_opens_at_each_section_that_is_asked_for_and_shows_a_kit_that_opened_later()
    {
        // Starts one short of the chests, so that their kit is missing until the progress is
        // raised below.
        Start(ChestsProgress - 1);
        new Player(Game).StartLevel(LevelTypes.Main, 1, seconds: 0.1f);
        // Two different resources in turn show that the popup scrolls anew each time it opens.
        foreach (GameResourceTypes wanted in new[] { GameResourceTypes.SkipTicket, GameResourceTypes.HardCurrency })
        {
            World.Require<MonetizationManager>().RequestGameResource(wanted);
            Play(1);
            Shows(MonetizationManager.ResourceToShopKitType(wanted)).ShouldBeTrue();
            Content.GetShopKitUIByType(ShopKitProductsTypes.Chest).ShouldBeNull();
            Tap("Close");
            Popups.IsBusy.ShouldBeFalse();
        }

        // Raised while the level is running: the next popup must contain the chest section that
        // was null before.
        GameModel.SetIntParam(GameKeys.Progress, ChestsProgress);
        Play(0.2f);
        World.Require<MonetizationManager>().RequestShopProduct(ShopKitProductsTypes.Chest);
        Play(1);
        Shows(ShopKitProductsTypes.Chest).ShouldBeTrue();
    }

    [Fact]
    public void A_revive_that_the_player_cannot_pay_leads_to_the_gems_and_waits_under_the_shop()
    {
        Start();
        new Player(Game).StartLevel(LevelTypes.Main, 1, seconds: 0.1f);
        // Costs 50 gems, which the new player doesn't have, so "Buy" has to lead on to the shop.
        Popups.OpenWithDataAndResult<LevelEndAdsPopup, LevelEndAdsPopupArgs, bool>(new LevelEndAdsPopupArgs { ShowBuyButton = true, BuyCost = 50 });
        Play(1);
        Tap("Buy");
        Tap("To the shop");
        Shows(ShopKitProductsTypes.Hard).ShouldBeTrue();

        // Closes only the shop; the revive offer underneath must still be there for the player to
        // answer.
        Game.Strike(Key.Escape);
        Play(1);
        Popups.GetTopContext()!.GetView().ShouldBeOfType<LevelEndAdsPopup>();
        // After the shop has closed, the gem counter must hang below the status bar.
        Game.Find(nameof(GameResourceTypes.HardCurrency)).Parent!.Parent!.Parent!.Name.ShouldBe(nameof(StatusBar));
    }

    [Fact]
    public void A_timed_chest_is_free_then_for_an_advertisement_then_sold_while_its_time_runs()
    {
        Start(window: (720, 1280));
        var chest = (ChestShopProduct)Shop.Config.GetShopProduct("ChestRareX1")!;
        IsTabMarked.ShouldBeTrue();
        Tap("Shop tab");
        TextsOn(chest.ID).ShouldBe(["Open 1", "Free"]);
        // The free opening. It marks the chest as used, and the next one then costs an
        // advertisement or a ticket.
        Tap(BuyButton(chest.ID));
        CloseChest();
        TextsOn(chest.ID).ShouldBe(["Open 1", "Use ticket"], "A ticket was in the chest.");

        Tap("Map tab");
        IsTabMarked.ShouldBeFalse("The player has seen the shop in this run.");
        // Starts the waiting time directly, without an advertisement or a ticket.
        chest.MarkRewardClaimed();
        Tap("Shop tab");
        // While the time runs, the card has a third caption: the wait comes second and the price
        // in gems last.
        TextsOn(chest.ID)[1].ShouldMatch("^Next free chest: <color=#32FF2F>.+</color>$");
        TextsOn(chest.ID)[2].ShouldBe($"{chest.GetHardPrice()}");
        chest.ResetCooldown();
        // With tickets gone and the wait over, only the advertisement is left, hence "Watch".
        GameModel.SetGameResourceParam(GameResourceTypes.SkipTicket, 0);
        // A little over a second, so that the open card notices the change without being opened
        // again.
        Play(1.1f);
        TextsOn(chest.ID).ShouldBe(["Open 1", "Watch"]);
    }

    [Fact]
    public void A_chest_takes_gems_only_for_what_the_player_lacks_and_brings_the_last_thing_that_is_missing()
    {
        // Stored as opened before the start, so the common chest is no longer free.
        Start(stored: static store => store.SetInt(ChestManager.SaveKey(ChestPlacement.CommonX1), 1));
        FindAllButOne();
        GameModel.SetGameResourceParam(GameResourceTypes.HardCurrency, 700);
        // The rare chest loses its free opening here and its advertisement on the next line, which
        // leaves gems as the only way to pay.
        GameModel.SetIntParam(ChestManager.SaveKey(ChestPlacement.RareX1), 1);
        ((ChestShopProduct)Shop.Config.GetShopProduct("ChestRareX1")!).MarkRewardClaimed();
        Tap("Shop tab");
        // The one missing thing can't come from common chests, so those are sold out; ten rare
        // chests would need more than the one that is left.
        foreach ((string chest, string why) in new[] { ("ChestCommonX1", "Sold out"), ("ChestCommonX10", "Sold out"), ("ChestRareX10", "Too few left") })
        {
            TextsOn(chest)[^1].ShouldBe(why);
            // These taps must do nothing, which the unchanged 700 gems prove afterwards.
            Tap(BuyButton(chest));
        }

        Amount(GameResourceTypes.HardCurrency).ShouldBe(700);
        Tap("Chances");
        TextsOn(nameof(ChestProbabilityHint)).ShouldContain("Sold out");
        Tap("Map tab");
        Tap("Shop tab");
        // Costs 35 gems, 700 to 665, and must bring the missing thing because nothing else is
        // left.
        Tap(BuyButton("ChestRareX1"));
        (Amount(GameResourceTypes.HardCurrency), GameModel.IsUnlocked(Missing)).ShouldBe((665, true));
        CloseChest();
        TextsOn("ChestRareX1")[^1].ShouldBe("Later", "The next one is free.");
    }

    [Fact]
    public void Chests_are_sold_out_once_the_last_thing_has_come_from_elsewhere()
    {
        Start();
        FindAllButOne();
        Tap("Shop tab");
        TextsOn("ChestRareX10")[^1].ShouldBe("Too few left");
        // Unlocked behind the shop's back while its tab is open; the card has to follow by itself.
        GameModel.SetUnlock(Missing, UnlockState.Unlocked, "");
        Play(1.1f);
        TextsOn("ChestRareX10")[^1].ShouldBe("Sold out");
    }

    [Fact]
    public void The_chances_of_a_kit_show_until_the_next_press()
    {
        Start();
        Tap("Shop tab");
        Tap("Chances");
        // The second press closes the first hint and opens a new one, so there must be one and not
        // two.
        Tap("Chances");
        World.FindAll<ChestProbabilityHint>().Count.ShouldBe(1);
        // Skips the first three captions and the last one, leaving the rows for each rarity. The
        // two chances add up to 100%.
        string.Join(' ', TextsOn(nameof(ChestProbabilityHint))[3..^1])
            .ShouldBe("Common – 2 9 left Special 80% 6 6 left Rare 20% 2 5 left", "The landmarks of three countries.");
        // Any press counts, even one on the tab that is already open.
        Tap("Shop tab");
        World.Find<ChestProbabilityHint>().ShouldBeNull();
    }

    /// <summary>
    /// Unlocks everything the chests can drop in every biome apart from Missing. A type without
    /// content in a biome gives null and is passed over.
    /// </summary>
    private void FindAllButOne()
    {
        ContentCatalog catalog = World.Require<ChestManager>().DropGenerator.Catalog;
        foreach (GameContentTypes type in Enum.GetValues<GameContentTypes>().Reverse()) // The prizes of collections before their landmarks.
        {
            foreach (string id in Enum.GetValues<BiomeTypes>().SelectMany(biome => catalog.GetBiomeIds(type, biome) ?? []).Where(static id => id != Missing))
                GameModel.SetUnlock(id, UnlockState.Unlocked, "");
        }
    }
}
