/*
 * Runs the real shop inside a test game and checks what is paid, granted and counted. Start boots
 * the first level with the shop on, waits until the shop is initialized, fills the purse and then
 * records the ID of every product bought in _bought. Tests call Ask, which only makes the request,
 * or BuyForMoney, which also waits for delivery, and compare gems, coins and _bought. Prices and
 * kits come from the authored config unless Start is given Remote, whose lists replace it. Purse
 * and unlocks are held in the static GameModel.
 */
using Newtonsoft.Json;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Features.UniqueTiles.Landmarks;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Levels;
using Oskavel.Game.Monetization;
using Oskavel.Game.Monetization.Shop;
using Oskavel.Game.Monetization.Shop.Items;
using Oskavel.Game.Monetization.Shop.Kits;
using Oskavel.Game.Monetization.Shop.Products;
using Oskavel.Game.Monetization.Store;
using Oskavel.Game.Monetization.Store.Popups;
using Oskavel.Game.Rewards.Chests;
using Oskavel.Game.Rewards.Collections;
using Oskavel.Game.Tests.Scenes;
using Oskavel.Game.Ui.Framework.Popups;
using R3;

namespace Oskavel.Game.Tests.Monetization.Shop;

public sealed class ShopManagerTests : IDisposable
{
    /// <summary>
    /// Each entry serves one rule: Mixed has two prices, AdsOnly has a cooldown and no price, Empty
    /// has a price but no resource to give, First gives 500 coins and a key next to a blank one,
    /// and Second may be bought twice for one coin each. Types and resources are written both as
    /// names and as numbers, so both spellings get read.
    /// </summary>
    private const string Products = """
        [
          { "Type": "ChestShopProduct", "Id": "Mixed", "PriceHard": 50, "PriceSoft": 1000, "ChestItem": { "Type": 4, "ChestPlacement": "CommonX10" } },
          { "Type": "ChestShopProduct", "Id": "AdsOnly", "Time": 600, "ChestItem": { "Type": 4, "ChestPlacement": "RareX10" } },
          { "Type": "HardGameResourceShopProduct", "Id": "Empty", "Price": 5 },
          { "Type": 3, "Id": "First", "StoreProductName": 31, "IsConsumable": true, "ShopItems": [
            { "Type": 2, "ResourceType": "Soft", "Amount": 500 }, { "Type": "FeatureShopItem", "UnlockKeys": ["Pack", " "] }] },
          { "Type": 3, "Id": "Second", "StoreProductName": 8, "BoughtCount": 2, "ShopItems": [{ "Type": 2, "ResourceType": 0, "Amount": 1 }] }
        ]
        """;

    /// <summary>
    /// The queue starts with an ID that no product has, so the kit must pass over it to reach
    /// First.
    /// </summary>
    private const string Kits = """[{ "Type": "QueuedShopKit", "NameLocKey": "shop_kit_gems", "ItemIds": ["Missing", "First", "Second"] }]""";

    /// <summary>
    /// A fragment of two settings without a comma at either end, because Start and its callers add
    /// the commas.
    /// </summary>
    private static readonly string Remote = $"{Setting("shop_products", Products)}, {Setting("shop_kits", Kits)}";

    private readonly TestGame _game = new();
    /// <summary>
    /// IDs in order of purchase, filled by the subscription that Start makes last.
    /// </summary>
    private readonly List<string> _bought = [];

    private static int Gems => GameModel.GetGameResourceParam(GameResourceTypes.HardCurrency, 0).Value;
    private static int Coins => GameModel.GetGameResourceParam(GameResourceTypes.Soft, 0).Value;
    private World World => _game.Runtime.World;
    private ShopManager Shop => World.Require<ShopManager>();
    private PopupManager Popups => World.Require<PopupManager>();

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(PayOption.Standard, 80)]
    [InlineData(PayOption.QuenPay, 96)]
    public void Gems_for_money_are_granted_once_also_after_the_shop_was_switched_off_and_on(PayOption option, int gems)
    {
        Start();
        // Off and on again must not leave two listeners for one purchase, which would grant 160
        // gems instead of 80.
        Shop.SetEnable(false, devLockState: false);
        Shop.IsInitialized.Value.ShouldBeFalse();
        Shop.SetEnable(true, devLockState: false);

        BuyForMoney("Gems1", option);

        (Gems, _bought.Count).ShouldBe((gems, 1));
        Shop.IsProductBought("Gems1").ShouldBeTrue();
        Shop.IsSpecialOfferTriggered.ShouldBeFalse();
        World.Require<StoreManager>().StoreProducts.ShouldBeEmpty();
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_purchase_closes_the_shop_popup_only_if_it_was_made_there(bool isMadeThere)
    {
        Start();
        // Asked before the shop popup opens, so the purchase belongs to no popup and must leave
        // the one opened next alone.
        if (!isMadeThere)
            Ask("Gems1", PayOption.Standard);
        World.Require<MonetizationManager>().RequestGameResource(GameResourceTypes.HardCurrency);
        if (isMadeThere)
        {
            _game.Play(1);
            Ask("Gems1", PayOption.Standard);
        }

        // Six seconds, enough for the payment to finish and for a popup that should close to be
        // gone.
        _game.Step(60, seconds: 0.1f);

        (Gems, Popups.IsBusy).ShouldBe((80, !isMadeThere));
    }

    [Fact]
    public void Two_requests_for_a_product_ask_once_how_to_pay()
    {
        Start();
        Ask("Gems1", PayOption.MethodsPopUp);
        Ask("Gems1", PayOption.MethodsPopUp);
        _game.Play(1);
        // Closing one popup must leave nothing behind; a second request that had queued its own
        // would keep IsBusy true.
        Popups.CloseView<PurchaseMethodPopup>();
        _game.Play(1);

        (Popups.IsBusy, Shop.IsSpecialOfferTriggered).ShouldBe((false, false));
    }

    [Fact]
    public void Coins_that_still_fly_when_the_program_pauses_are_paid_for_and_there()
    {
        // The pack costs 5 gems, so 7 pay for one and the 2 left over can't pay for another.
        Start(gems: 7);
        Ask("Coins1");
        Ask("Coins1");
        // No step runs between the requests and the pause, so the coins can only have arrived
        // through the pause itself.
        _game.Runtime.Events.Pause(true);

        (Gems, Coins).ShouldBe((2, 100));
        // Read from the preferences and not from the model, to show that the purchase was also
        // stored by then.
        _game.Runtime.Preferences.GetInt("ShopKit_BoughtCount_shop_kit_coins").ShouldBe(1);
    }

    [Theory]
    [InlineData(50, 1000, true)]
    [InlineData(50, 999, false)]
    [InlineData(49, 1000, false)]
    public void A_chest_with_two_prices_is_paid_in_both_or_in_neither(int gems, int coins, bool isSold)
    {
        Start(Remote, gems, coins);
        GameModel.SetIntParam(GameKeys.Progress, 21); // The first country alone has too few things for ten chests.
        // Remembers the lowest balance on the way. With 49 gems and 1000 coins, taking the coins
        // and giving them back would end at 1000 too, but the dip would show here.
        int lowestCoins = coins;
        GameModel.GetGameResourceParam(GameResourceTypes.Soft, 0).Subscribe(owned => lowestCoins = Math.Min(lowestCoins, owned));
        Ask("Mixed");

        (Gems, lowestCoins, _bought.Count).ShouldBe(isSold ? (0, 0, 1) : (gems, coins, 0));
    }

    [Fact]
    public void Only_the_first_single_chest_is_free_even_for_a_double_click()
    {
        Start(gems: 100);
        Ask("ChestCommonX1");
        // Comes while the first chest is still open, so it must neither open another nor cost
        // gems.
        Ask("ChestCommonX1");
        CloseChest();
        (Gems, _bought.Count).ShouldBe((100, 1));

        // The free one is used up, so this chest costs 15 gems: 100 becomes 85.
        Ask("ChestCommonX1");
        (Gems, _bought.Count).ShouldBe((85, 2));
    }

    [Fact]
    public void A_chest_for_an_advertisement_waits_for_its_cooldown()
    {
        Start(Remote);
        // Without advertisements the request can't be met, so nothing may be counted as bought and
        // the chest has to stay available.
        World.Require<MonetizationManager>().SetAdsMode(AdsModes.Off);
        var chest = (ChestShopProduct)Product("AdsOnly");
        // A stored time that can't be parsed must count as no claim at all, not as an error or an
        // endless wait.
        GameModel.SetStringParam(chest.GetLastClaimKey(), "no date");
        Ask("AdsOnly");
        (_bought.Count, chest.IsRewardAvailable()).ShouldBe((0, true));

        World.Require<MonetizationManager>().SetAdsMode(AdsModes.Silent);
        Ask("AdsOnly");
        CloseChest();
        // Refused because the cooldown of 600 seconds has just begun.
        Ask("AdsOnly");
        // An hour back puts the claim in the future; the chest must not open early because of
        // that.
        MoveClock(-3600);
        Ask("AdsOnly");
        _bought.Count.ShouldBe(1);

        // The clock is still behind the claim, yet the wait is one cooldown. A new product has only the stored time, as after a restart.
        new ChestShopProduct { ID = "AdsOnly", Time = 600 }.GetRemainingSeconds().ShouldBeInRange(590, 600);
        // Asking for the remaining time must allocate nothing.
        TestGame.MemoryTaken(() => chest.GetRemainingSeconds()).ShouldBe(0);
        // One full cooldown after the clock was set back, the chest is free again.
        MoveClock(600);
        chest.HasNotification().ShouldBeTrue();
    }

    [Theory]
    [InlineData("Empty")]
    [InlineData("Mixed")]
    public void Nothing_is_paid_for_what_cannot_be_granted(string id)
    {
        // The purse covers either price, so a refusal can only come from what the product would
        // give.
        Start(Remote, gems: 50, coins: 1000);
        // Takes away the source of Mixed's chest; Empty has nothing to give in any case.
        World.Require<ChestManager>().SetEnable(false, devLockState: false);
        Ask(id);

        (Gems, Coins, _bought.Count).ShouldBe((50, 1000, 0));
        // Gems1 exists only in the authored list, which Remote has replaced, so the lookup fails
        // and logs the second error expected below.
        Shop.CanGrant(ShopProductNames.Gems1).ShouldBeFalse();
        _game.ExpectErrors("nothing to grant", "No ShopProduct found for product name Gems1");
    }

    [Fact]
    public void A_queued_kit_offers_each_product_until_it_is_bought_out()
    {
        Start(Remote);
        ShopKit kit = Shop.Kits.Single();
        // First is sold out after one purchase and Second after its BoughtCount of 2. The coins
        // add up to 500 + 1 + 1 = 502.
        foreach (string id in (string[])["First", "Second", "Second"])
        {
            kit.GetAvailableProducts().Single().ID.ShouldBe(id);
            BuyForMoney(id, PayOption.Standard);
        }

        kit.IsAvailable().ShouldBeFalse();
        (Coins, GameModel.GetUnlock("Pack").Value).ShouldBe((502, UnlockState.Unlocked));
    }

    [Fact]
    public void A_restored_product_unlocks_its_keys_and_pays_no_currency_again()
    {
        Start(Remote);
        BuyForMoney("First", PayOption.Standard);
        // Takes the key away again, so that only the restore can bring it back.
        GameModel.SetUnlock("Pack", UnlockState.Locked, "test");

        World.Require<StoreManager>().RestorePurchases();
        _game.Step(40, seconds: 0.1f);

        (Coins, _bought.Count, GameModel.GetUnlock("Pack").Value).ShouldBe((500, 1, UnlockState.Unlocked));
        // The restore raises the product's own count to 2, although OnProductBought was not raised
        // a second time and no coins were paid.
        Product("First").GetBoughtCount().ShouldBe(2);
    }

    [Fact]
    public void A_bought_landmark_is_unlocked_and_enters_the_hand_only_if_the_level_has_its_cover()
    {
        Start($"{Remote}, \"game_unique_tiles_enabled\": 1");
        List<CoverTypes> covers = World.Require<GameManager>().Session.Value!.GenerationRule.GetCoversList();
        // Splits the landmarks by whether this level's rule uses their cover. Both groups must
        // have a member, since Last throws on an empty one.
        ILookup<bool, string> keysByFit = LandmarkTable.Of(BiomeTypes.Standard).ToLookup(row => covers.Contains(row.Cover), row => row.Key);
        (string fitting, string other) = (keysByFit[true].Last(), keysByFit[false].Last());
        ((SpecialOfferShopProduct)Product("First")).ShopItems.Add(new UniqueFeatureShopItem { UnlockKeys = [fitting, other, "Unknown"] });

        BuyForMoney("First", PayOption.Standard);

        GameModel.GetUnlock(other).Value.ShouldBe(UnlockState.Unlocked);
        // As text, the hand can be searched for a landmark's key wherever in the tile data it
        // stands.
        string hand = JsonConvert.SerializeObject(World.Require<TilesHand>().GetTilesData());
        hand.ShouldContain(fitting);
        hand.ShouldNotContain(other);
    }

    [Fact]
    public void Kits_take_their_place_as_the_player_progresses()
    {
        Start();
        Names().ShouldBe(["gems", "coins", "tickets"]);

        // One below the chests: hints, erasers and stashes have joined, in front of the tickets.
        GameModel.SetIntParam(GameKeys.Progress, 20);
        Names().ShouldBe(["gems", "coins", "hints", "erasers", "stashes", "tickets"]);

        // A single step further the two chest kits appear, and they go to the front of the list.
        GameModel.SetIntParam(GameKeys.Progress, 21);
        Names().Take(3).ShouldBe(["common_chests", "rare_chests", "gems"]);

        // Leaves out kits that contain special offers and strips the shared prefix from the rest.
        // Each call reads Shop.Kits anew, so it sees the current progress.
        IEnumerable<string> Names() => Shop.Kits.Where(kit => kit.Products.All(product => product is not SpecialOfferShopProduct))
            .Select(kit => kit.NameKey["shop_kit_".Length..]);
    }

    /// <summary>
    /// The cases are broken JSON, an entry without a type, an unknown condition inside an offer,
    /// and an unknown kit type.
    /// </summary>
    [Theory]
    [InlineData("shop_products", "[{", "")]
    [InlineData("shop_products", """[{ "Id": "A" }]""", "EffectType 'None' is not supported.")]
    [InlineData("shop_products", """[{ "Type": 3, "OfferShowPlacement": [{ "Conditions": [{ "Type": 14 }] }] }]""", "Offer type: '14' is not supported.")]
    [InlineData("shop_kits", """[{ "Type": 9 }]""", "shopkitType '9' is not supported.")]
    public void An_unreadable_remote_list_leaves_the_authored_one_in_force(string key, string text, string reason)
    {
        Start(Setting(key, text));

        // Both getters must return the authored instances, even though only one of the two lists
        // is bad.
        Shop.Config.GetShopProducts().ShouldBeSameAs(Shop.Config.ShopProducts);
        Shop.Config.GetShopKits().ShouldBeSameAs(Shop.Config.ShopKits);
        // Single also demands that the failure is logged just once, however often the lists are
        // asked for.
        string error = _game.TakeErrors().Single();
        error.ShouldStartWith($"{key} can't be read: ");
        error.ShouldContain(reason);
    }

    [Theory]
    [InlineData(0, 1, false, false)]
    [InlineData(1, 1, true, true)]
    [InlineData(1, 0, true, false)]
    public void The_map_shows_gems_and_tickets_once_a_level_is_won(int progress, int ticketsOn, bool showsGems, bool showsTickets)
    {
        Start($"\"game_is_skiptickets_enable\": {ticketsOn}");
        // Must be set before leaving the level, because the counters are judged on arrival at the
        // map.
        GameModel.SetIntParam(GameKeys.Progress, progress);
        World.Require<GameManager>().ExitToMainMenu("");
        _game.StepUntil(() => World.Require<MainMenuManager>().State.Value == MainMenuStates.Map, seconds: 0.1f);

        GameModel.GetGameResourceState(GameResourceTypes.HardCurrency).Value.ShouldBe(showsGems);
        GameModel.GetGameResourceState(GameResourceTypes.SkipTicket).Value.ShouldBe(showsTickets);
    }

    /// <summary>
    /// Makes one "key": "text" pair. The settings hold a list as a string, so its quotes and line
    /// breaks have to be escaped.
    /// </summary>
    private static string Setting(string key, string text) => $"\"{key}\": {JsonConvert.ToString(text)}";

    private void Start(string settings = "", int gems = 0, int coins = 0)
    {
        _game.StartFirstLevel(new StartConditions { Settings = $""" "shop_enabled": 1, "chests_placement_config": "", {settings} """ });
        // The shop isn't ready as soon as the level starts; product lookups and purchases have to
        // wait for this.
        _game.StepUntil(() => Shop.IsInitialized.Value);
        GameModel.SetGameResourceParam(GameResourceTypes.HardCurrency, gems);
        GameModel.SetGameResourceParam(GameResourceTypes.Soft, coins);
        Shop.OnProductBought.Subscribe(product => _bought.Add(product.ID));
    }

    /// <summary>
    /// Expects an ID from the list in force; an unknown one gives null in spite of the mark.
    /// </summary>
    private ShopProduct Product(string id) => Shop.Config.GetShopProduct(id)!;

    /// <summary>
    /// Lets no time pass, so two calls in a row act like a double click.
    /// </summary>
    private void Ask(string id, PayOption option = PayOption.None) => Shop.InteractWithShopProduct(Product(id), 1, option, "shop");

    private void BuyForMoney(string id, PayOption option)
    {
        // Counted first, so the wait ends with this purchase and not with an earlier one.
        int before = _bought.Count;
        Ask(id, option);
        _game.StepUntil(() => _bought.Count > before, seconds: 0.1f);
        // Four more seconds, so that flying coins land and an unwanted second grant would show up.
        _game.Step(40, seconds: 0.1f);
    }

    private void CloseChest()
    {
        // The chest needs time to open before its popup can be closed.
        _game.Play(1);
        Popups.CloseView<ChestPopup>();
        _game.Play(1);
        Popups.CloseView<CollectionPopup>(); // The chest may have completed one.
        _game.StepUntil(() => !Popups.IsBusy);
    }

    /// <summary>
    /// Relative to the game's own clock; negative seconds turn it back.
    /// </summary>
    private void MoveClock(int seconds) => _game.Runtime.Clock.SetUtcNow(_game.Runtime.Clock.UtcNow.AddSeconds(seconds));
}
