/*
 * Checks which special offers a player gets, when they come up and what buying one does. A test
 * starts the game at some progress, either with the shop merely switched on or with a list of
 * offers of its own from Selling. It then provokes a moment, such as a turn, an advertisement or a
 * tap, and reads the result from the popups, the buttons or the model. CloseOffers serves as the
 * usual probe: it returns the ids in the order in which the offers came up, and leaves the screen
 * free for the next step.
 */
using System.Numerics;
using Newtonsoft.Json;
using Oskavel.Engine.Input;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Storage;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Levels;
using Oskavel.Game.Monetization;
using Oskavel.Game.Monetization.Shop.Conditions;
using Oskavel.Game.Monetization.Shop.Items;
using Oskavel.Game.Monetization.Shop.Products;
using Oskavel.Game.Monetization.Shop.Ui.Items;
using Oskavel.Game.Monetization.SpecialOffers;
using Oskavel.Game.Monetization.SpecialOffers.Buttons;
using Oskavel.Game.Monetization.SpecialOffers.Popups;
using Oskavel.Game.Monetization.Store;
using Oskavel.Game.Monetization.Store.Popups;
using Oskavel.Game.Rewards.Collections;
using Oskavel.Game.Rewards.Gallery.Cards;
using Oskavel.Game.Rewards.Gallery.Popups;
using Oskavel.Game.Rewards.Gallery.Rooms;
using Oskavel.Game.Tests.Scenes;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Popups;
using static Oskavel.Game.Rewards.Collections.CollectionsConfigs;

namespace Oskavel.Game.Tests.Monetization.SpecialOffers;

public sealed class SpecialOffersTests : SpecialOffersFixture
{
    private const string Starter = "StarterBundle", First = "StandardOffer1", Second = "StandardOffer2";

    /// <summary>
    /// Progress 52 stands for level 53. One step earlier the kits list no special offer at all, and
    /// from there on three: the starter pack and two biome offers.
    /// </summary>
    [Theory]
    [InlineData(51, 0)]
    [InlineData(52, 3)]
    public void From_level_53_the_shop_lists_the_starter_pack_and_two_biome_offers_and_nothing_opens_by_itself(int progress, int count)
    {
        Start(progress, ShopOn);

        Shop.Kits.SelectMany(kit => kit.GetAvailableProducts()).OfType<SpecialOfferShopProduct>().Count().ShouldBe(count);
        Popup.ShouldBeNull();
        World.Find<SpecialOffersGameScreenButton>().ShouldBeNull();
    }

    [Fact]
    public void Each_biome_offer_in_the_shop_has_a_picture_of_its_own()
    {
        Start(52, ShopOn);
        Game.Tap("Shop tab");
        Play(1.5f);

        // Only images with a texture of their own are compared. If both biome offers used the same
        // picture, Distinct would leave one texture instead of two.
        World.FindAll<StarterPackShopUIItem>().SelectMany(strip => strip.Object.GetAllInChildren<Image>())
            .Select(image => image.Sprite).OfType<TextureSprite>().Select(sprite => sprite.At(sprite.Size, 1).Texture).Distinct().Count().ShouldBe(2);
    }

    [Fact]
    public void The_open_shop_stops_selling_what_a_chest_brings()
    {
        Start(52, ShopOn);
        Game.Tap("Shop tab");
        Play(1.5f);
        // Picked from what is on sale now, since the unlock below takes it out of the list.
        var landmark = Sold().SelectMany(offer => offer.ShopItems).OfType<UniqueFeatureShopItem>().First();

        GameModel.SetUnlock(landmark.UnlockKeys[0], UnlockState.Unlocked, "chest");
        // The shop stays open here, so it has to react to the unlock within one step, without
        // being opened again.
        Game.Step();

        // Still three strips: the offer that dropped out has to be replaced by another, not just
        // removed.
        Sold().Count().ShouldBe(3);
        Sold().SelectMany(offer => offer.ShopItems).ShouldNotContain(landmark);

        // Evaluated anew at each use, so the same call gives the offers before and after the
        // unlock.
        IEnumerable<SpecialOfferShopProduct> Sold() =>
            World.FindAll<StarterPackShopUIItem>().Select(strip => strip.ShopProduct).OfType<SpecialOfferShopProduct>();
    }

    [Fact]
    public void Every_biome_has_two_offers_of_a_building_and_a_landmark_that_the_store_sells()
    {
        Start(52, ShopOn);

        foreach (BiomeConfig biome in ConfigAssets.Get<CoversConfig>().BiomeConfigs)
        {
            // The pattern wants the building first and the landmark second, and lets further items
            // such as gems follow. The offer belongs to the biome whose super tiles know the
            // building's first unlock key.
            Shop.SpecialOffers.Select(offer => offer.SpecialOfferShopProduct.ShopItems)
                .Count(items => items is [SuperFeatureShopItem building, UniqueFeatureShopItem, ..]
                    && biome.SuperTilesConfig.GetSuperTileConfig(building.UnlockKeys[0]) != null)
                .ShouldBe(2, $"{biome.BiomeType}");
        }
    }

    [Theory]
    [InlineData(UISetTypes.Classic)]
    [InlineData(UISetTypes.Contemporary)]
    public void A_biome_offer_shows_its_own_things_and_a_double_tap_buys_it_once(UISetTypes skin)
    {
        // With this setting at 0 a tap on Buy leads straight to the purchase, with no question
        // about the way to pay in between.
        Start(52, $""" {ShopOn} "game_ui_set_type": {(int)skin}, "is_quen_pay_enabled": 0 """);
        Show("MiddleEastOffer1");
        Tap("info");
        World.Find<AdvancedGallerySuperTilePopup>().ShouldNotBeNull();
        Play(0.3f);
        // Escape has to close the gallery popup alone. The offer beneath must still be there for
        // CloseOffers to find.
        Game.Strike(Key.Escape);
        CloseOffers().ShouldBe(["MiddleEastOffer1"]);

        Show(First);
        Popup.ShouldBeOfType<BiomeOfferPopup>();
        Popup.Object.GetAllInChildren<AdvancedGalleryUniqueTileView>().Select(card => card.GetItemId()).ShouldBe(["landmark_clock_tower"]);
        int before = Gems;
        // The point is taken once, before the first tap, so the second tap hits the same place
        // even if the button has gone by then.
        Vector2 buy = TestGame.PointOn(Game.FindNode("Buy"));
        Game.Tap(buy);
        Game.Tap(buy);
        Play(6);

        // The offer brings 200 gems, so a second purchase would show up here as 400.
        Gems.ShouldBe(before + 200);
        GameModel.GetUnlock("mountain_abbey").Value.ShouldBe(UnlockState.Unlocked);
        GameModel.GetUnlock("landmark_clock_tower").Value.ShouldBe(UnlockState.Unlocked);
        Product(First).IsAvailable().ShouldBeFalse();
        Popup.ShouldBeNull();
        World.Find<AdvancedGalleryBaseRenderRoom>().ShouldBeNull();
        Shop.IsSpecialOfferTriggered.ShouldBeFalse();
    }

    /// <summary>
    /// The product is StandardOffer1 in each case, whose building and landmark alone would lead to
    /// the biome popup. The name StarterPack9 has to win over them, and the skin then decides
    /// between the two starter pack popups.
    /// </summary>
    [Theory]
    [InlineData(UISetTypes.Classic, "StarterPack9", typeof(StarterPackSpecialOfferPopup), "Get")]
    [InlineData(UISetTypes.Contemporary, "StarterPack9", typeof(StarterPackSpecialOfferPopupContemporary), "Buy")]
    [InlineData(UISetTypes.Contemporary, First, typeof(BiomeOfferPopup), "Buy")]
    public void The_name_chooses_the_popup_before_the_items_do(UISetTypes skin, string name, Type popup, string button)
    {
        Start(52, $""" {ShopOn} "game_ui_set_type": {(int)skin}, "is_quen_pay_buttons_enabled_in_offer_popups": 0 """);
        Task<(bool, PayOption)> result = SpecialOfferPopups.Enqueue(name, new(new SpecialOffer(Product(First)), OfferOrigins.Player, "shop", Shop));
        Play(0.6f);

        Popup.ShouldBeOfType(popup);
        Tap(button);
        Play(1);
        // The tap on the button completes the result, while the question of how to pay is still
        // open on the screen.
        result.IsCompleted.ShouldBeTrue();
        World.Find<PurchaseMethodPopup>().ShouldNotBeNull();
    }

    [Fact]
    public void One_tap_asks_once_how_to_pay()
    {
        // With this setting at 0 the offer has a single Buy button, and the way to pay is asked
        // for in a popup of its own.
        Start(52, $""" {ShopOn} "is_quen_pay_buttons_enabled_in_offer_popups": 0 """);
        int before = Gems;
        Show(Starter);
        Popup.ShouldBeOfType<SpecialOfferCommonPopup>();
        Tap("Buy");
        Play(1);
        Tap(Localization.LocalizeCode("purchase_method_standard"));
        Play(6);

        Gems.ShouldBe(before + 300);
        // A second question, open or waiting in the queue, would keep the manager busy.
        World.Require<PopupManager>().IsBusy.ShouldBeFalse();
    }

    [Fact]
    public void An_expired_offer_is_passed_over_until_the_next_level_issues_it_again()
    {
        Start(52, Selling(Offer(Starter, """ "LifeTime": 600, """), Offer("Pack1", """ "LifeTime": 600, """)));
        // One second past the lifetime of 600, so both offers have run out.
        Game.Runtime.Clock.SetUtcNow(Game.Runtime.Clock.UtcNow.AddSeconds(601));
        Product(Starter).IsAvailable().ShouldBeFalse();

        StartLevel();

        // Issued again when the level starts. The range leaves up to ten seconds for the time that
        // StartLevel plays.
        Product(Starter).GetRemainingSeconds().ShouldBeInRange(590, 600);
        Shop.SpecialOffers.Select(offer => offer.SpecialOfferShopProduct.ID).ShouldBe([Starter, "Pack1"]);
        // Only the first of the two gets a new lifetime. The other stays in the list with no time
        // left.
        Product("Pack1").GetRemainingSeconds().ShouldBe(0);
    }

    /// <summary>
    /// Issued 1000 seconds ago, the offer has used up 1000. After 300,000 seconds its lifetime is
    /// over, and at -5000 the time of issue lies in the future: in both cases it starts afresh with
    /// nothing used.
    /// </summary>
    [Theory]
    [InlineData(1000, 1000)]
    [InlineData(300_000, 0)]
    [InlineData(-5000, 0)]
    public void The_lifetime_runs_on_across_a_restart(int secondsAway, int used)
    {
        // The time of issue is put into the store before the game starts, as an earlier run would
        // have left it. The check allows 60 seconds for the start itself.
        Start(52, ShopOn, store => store.SetText(
            $"SpecialOffer_IssuedTime_{Starter}", Game.Runtime.Clock.UtcNow.AddSeconds(-secondsAway).ToString("O")));

        (Product(Starter).LifeTimeSeconds - Product(Starter).GetRemainingSeconds()).ShouldBeInRange(used, used + 60);
    }

    /// <summary>
    /// The lower priority number comes first, so Second (1) precedes First (5) although the list
    /// names them the other way round. A limit of 1 leaves just Second. Starter asks for one bought
    /// product, which this player doesn't have, so it is missing in both cases.
    /// </summary>
    [Theory]
    [InlineData(999, new[] { Second, First })]
    [InlineData(1, new[] { Second })]
    public void A_placement_shows_its_offers_by_priority_up_to_the_limit(int limit, string[] shown)
    {
        Start(3, $""" "shop_popup_offers_max_count": {limit}, """ + Selling(
            Offer(First, At(OfferPlacementTypes.OnGameStart, priority: 5)),
            Offer(Second, At(OfferPlacementTypes.OnGameStart, priority: 1)),
            Offer(Starter, At(OfferPlacementTypes.OnGameStart, """{ "Type": 7, "MinProductsBoughtCount": 1 }"""))));

        CloseOffers().ShouldBe(shown);
    }

    [Fact]
    public void Each_moment_shows_the_offers_that_list_it()
    {
        // One offer for each moment, so the id that comes up tells which moment has fired.
        Start(3, Selling(
            Offer("Pack1", At(OfferPlacementTypes.OnShopOpen)),
            Offer("Pack2", At(OfferPlacementTypes.AfterAnyTurn, """{ "Type": 10, "TurnDelay": 2 }, { "Type": 8, "MaxCount": 0 }""")),
            Offer("Pack3", At(OfferPlacementTypes.AfterFirstInterstitial)),
            Offer(First, At(OfferPlacementTypes.AfterAnyInterstitial, """{ "Type": 1, "ShowEveryInterstitialCount": 2 }""")),
            Offer(Second, At(OfferPlacementTypes.OnLevelCompleted))));
        // Clears the screen of whatever the start has brought up, so that it can't be counted for
        // a later moment.
        CloseOffers();

        // An opening by request shows no offer, and uses the request up: the next opening, without
        // a new request, brings Pack1.
        Shop.SetIsShopOpenedByRequest(true);
        Shop.OpenedAndCreated();
        CloseOffers().ShouldBeEmpty();
        Shop.OpenedAndCreated();
        CloseOffers().ShouldBe(["Pack1"]);

        StartLevel();
        // The turn delay of 2 holds Pack2 back on the first turn. Once shown, it doesn't return on
        // the third or fourth.
        AfterEach(4, World.Require<GameManager>().Session.Value!.TurnInc).ShouldBe(["", "Pack2", "", ""]);

        MonetizationManager ads = World.Require<MonetizationManager>();
        ads.SetAdsMode(AdsModes.Silent);
        AfterEach(3, () => TaskUtils.AvoidUnobserved(ads.ShowInterstitialAsync("test"))).ShouldBe(["Pack3", "", First]);

        World.Require<GameManager>().ExitToMainMenu("");
        // The way back to the menu takes an unknown time, so the test waits for the popup itself
        // and then lets it move in.
        Game.StepUntilInRealTime(() => Popup != null, seconds: 0.25f);
        Play(2);
        CloseOffers().ShouldBe([Second]);

        // Gives one entry for each repetition: an empty text where no offer came up, or the joined
        // ids where several did.
        List<string> AfterEach(int times, Action act) => [.. Enumerable.Range(0, times).Select(_ =>
        {
            act();
            return string.Concat(CloseOffers());
        })];
    }

    [Fact]
    public void Conditions_hold_within_their_bounds()
    {
        // The values set here lie right on the bounds of the cases below, so that a neighbouring
        // number already changes the answer.
        Start(9, ShopOn);
        GameModel.SetIntParam(GameKeys.Analytics.LaunchCount, 3);
        GameModel.SetIntParam(GameKeys.Shop.BoughtTotalCount, 2);
        GameModel.SetGameResourceParam(GameResourceTypes.HardCurrency, 100);
        GameModel.SetGameResourceParam(GameResourceTypes.HintBooster, 4);
        // 25 hours ago: more than the passing "1d", less than the failing "1d 2h".
        GameModel.SetStringParam(GameKeys.Shop.LastPurchaseTimestamp, $"{Game.Runtime.Clock.UtcNow.AddHours(-25).ToBinary()}");
        BiomeTypes biome = World.Require<LevelsManager>().GetOrCreateLevel(LevelTypes.Main, 9)!.Biome;
        (string Members, string Passing, string Failing)[] cases =
        [
            ("2, 'ProgressRangeToShow': #", "{ 'X': 9, 'Y': 9 }", "{ 'X': 5, 'Y': 8 }"),
            ("3, 'MinLaunchCountToShow': #", "3", "2"),
            ("4, 'MinHardCountToShow': #", "100", "99"),
            ("6, 'BoosterType': 'Hint', 'Count': #", "4", "3"),
            ("7, 'MinProductsBoughtCount': #", "2", "3"),
            ("9, 'BoosterType': '#'", $"{biome}", "CandyLand"),
            ("11, 'ProgressDelay': 3, 'StartProgress': #", "6", "12"),
            ("11, 'ProgressDelay': 0, 'StartProgress': #", "9", "8"),
            ("12, 'MaxProductsBoughtCount': #", "2", "1"),
            ("13, 'MinTime': '#'", "1d", "1d 2h"),
        ];
        // Go by the numbers, not the names. MinProductsBoughtCount is a lower bound: 2 purchases
        // pass 2 and fail 3. MinHardCountToShow works the other way: 100 gems pass 100 and fail
        // 99, and the launch and booster counts behave alike. For type 11 at progress 9, a delay
        // of 3 holds from start 6 (6 + 3 = 9) but not from 12, and a delay of 0 holds at start 9
        // but not at 8.
        var checker = new ShopOfferConditionsChecker(Shop);

        // Each pair is checked in one go, and the members serve as the message that names the
        // failing case.
        foreach ((string members, string passing, string failing) in cases)
            (Holds(members.Replace("#", passing)), Holds(members.Replace("#", failing))).ShouldBe((true, false), members);
        Holds("1, 'ShowEveryInterstitialCount': 0").ShouldBeTrue();
        Holds("10, 'TurnDelay': 1").ShouldBeFalse();
        // The total of 2 purchases set above doesn't help, as this condition asks for one
        // particular offer.
        Holds("5, 'BoughtOfferName': 'StarterBundle'").ShouldBeFalse();
        // Neither text that isn't a number nor a number beyond the range of a DateTime may throw.
        // The condition simply fails, even with a minimum of zero seconds.
        foreach (string unreadable in (string[])["", "soon", $"{long.MaxValue}"])
        {
            GameModel.SetStringParam(GameKeys.Shop.LastPurchaseTimestamp, unreadable);
            Holds("13, 'MinTime': '0s'").ShouldBeFalse();
        }

        // The members begin with the value of Type, which the condition is read by. Json.NET
        // accepts the single quotes, which saves escaping.
        bool Holds(string members) =>
            checker.IsOfferConditionsValid(JsonConvert.DeserializeObject<OfferConditionBase>($"{{ 'Type': {members} }}"));
    }

    [Fact]
    public void The_map_and_the_level_have_a_button_for_each_offer_until_it_is_bought()
    {
        // Pack1 lists the same placement with the lowest priority number, yet gets no button. The
        // other two stand in order of priority.
        Start(3, """ "is_quen_pay_enabled": 0, """ + Selling(
            Offer(First, At(OfferPlacementTypes.OnGameScreen, priority: 5)),
            Offer(Starter, At(OfferPlacementTypes.OnGameScreen, priority: 1)),
            Offer("Pack1", At(OfferPlacementTypes.OnGameScreen))));
        Buttons<SpecialOffersMapScreenUi>().ShouldBe([ShopProductNames.StarterBundle, ShopProductNames.StandardOffer1]);

        StartLevel();
        // The first button belongs to the starter pack, whose priority number is the lower one.
        // Buying it has to leave StandardOffer1 alone on both bars.
        Game.Tap((UiNode)World.Require<SpecialOffersGameScreenUI>().Object.GetInChildren<SpecialOffersGameScreenButton>()!.Object);
        Play(0.6f);
        Tap("Buy");
        Play(8);
        Buttons<SpecialOffersGameScreenUI>().ShouldBe([ShopProductNames.StandardOffer1]);

        World.Require<GameManager>().ExitToMainMenu("");
        Game.StepUntilInRealTime(() => World.Require<GameManager>().GameState.Value == GameStates.MainMenu, seconds: 0.25f);
        Play(1);
        Buttons<SpecialOffersMapScreenUi>().ShouldBe([ShopProductNames.StandardOffer1]);

        IEnumerable<ShopProductNames?> Buttons<TBar>()
            where TBar : Component =>
            World.Require<TBar>().Object.GetAllInChildren<SpecialOffersGameScreenButton>().Select(button => button.SpecialOfferProductName);
    }

    /// <summary>
    /// StandardOffer1 sells the mountain abbey together with the clock tower. A collection that
    /// rewards the abbey must therefore require that landmark, and any other gives the message. A
    /// null fault expects no message.
    /// </summary>
    [Theory]
    [InlineData("landmark_clock_tower", null)]
    [InlineData(Mill, "Paid collection a does not match offer StandardOffer1 contents!")]
    public void A_collection_whose_building_is_sold_must_ask_for_the_offers_landmark(string landmark, string? fault)
    {
        CollectionConfigItem[] collections =
        [
            new() { UniqueId = "a", RequiredUniqueIds = [landmark], Reward = new() { RewardType = CollectionRewardType.Super, RewardEntityId = "mountain_abbey" } },
        ];
        // Written twice: once to turn the collections into JSON, and once more to make that JSON
        // the string that the setting holds.
        Game.LoadGameScene(new StartConditions { Settings = $""" "feature_collections_configs": {Json.Write(Json.Write(collections))} """ });

        (new CollectionValidation().Run().SingleOrDefault()?.Message).ShouldBe(fault);
    }

    [Fact]
    public void The_gallery_finds_a_landmark_in_the_first_offer_that_may_be_shown()
    {
        // The landmark looked for is the second key, so a search that read just the first would
        // miss it.
        const string Item = $$"""{ "Type": 6, "UnlockKeys": ["{{Fort}}", "{{Mill}}"] }""";
        // Starter holds the item too but lists no placement, so the gallery must pass it over.
        Start(3, Selling(
            Offer(Starter, item: Item),
            Offer(First, At(OfferPlacementTypes.OnGameScreen, priority: 3), Item),
            Offer(Second, At(OfferPlacementTypes.OnGameScreen, priority: 1), Item)));
        // The mill is a unique tile, so a search among the super tiles finds no offer.
        Shop.TryShowOfferForSuperTile(Mill).ShouldBeFalse();

        // Second comes first with priority 1. Each offer may be bought once, so registering the
        // purchase makes way for the next.
        foreach (string expected in (string[])[Second, First])
        {
            Find().ShouldBe([expected]);
            Product(expected).RegisterBought();
        }

        // Starter is still unbought here, but without a placement it doesn't count, so nothing is
        // left to show.
        Shop.TryShowOfferForUniqueTile(Mill).ShouldBeFalse();

        List<string> Find()
        {
            // Takes the player's way, through the landmark's popup and its Find button, instead of
            // calling the shop.
            World.Require<PopupManager>()
                .Open<AdvancedGalleryUniqueTilePopup, AdvancedGalleryUniqueTilePopupArgs>(new(Gallery.GetUniqueTileConfig(Mill)!, BiomeTypes.Standard));
            Play(0.6f);
            Tap("Find");
            return CloseOffers();
        }
    }
}
