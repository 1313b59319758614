/*
 * Drives purchases through a running game and a test store, and checks what the player receives,
 * reads and can do next. Start opens the first level with the shop enabled, waits until the shop
 * is initialized and then begins to fill _answers and _events. After that a test sets
 * _buyer.Service.Mode to choose how the store answers, lets _buyer buy, press and read, and
 * compares the gems, the ledger and the recorded events. The mode has to be set before the
 * purchase that it is meant for. Tests whose shop stays closed, or that need a stored ledger,
 * start the game themselves and so record neither answers nor events.
 */
using System.Numerics;
using Newtonsoft.Json.Linq;
using Oskavel.Engine.Input;
using Oskavel.Engine.Storage;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Levels;
using Oskavel.Game.Monetization;
using Oskavel.Game.Monetization.Store;
using Oskavel.Game.Monetization.Store.Popups;
using Oskavel.Game.Monetization.Store.Service;
using Oskavel.Game.PublisherSdk;
using Oskavel.Game.Tests.Scenes;

namespace Oskavel.Game.Tests.Monetization.Store;

public sealed class StoreTests : IDisposable
{
    private readonly TestGame _game = new();
    private readonly Buyer _buyer;
    /// <summary>
    /// Holds one entry for each OnPurchaseProduct call since Start, in order, so a list such as
    /// [false, true] also proves that no purchase was answered twice.
    /// </summary>
    private readonly List<bool> _answers = [];
    private readonly List<(string Name, JObject Slots)> _events = [];

    public StoreTests() => _buyer = new Buyer(_game);

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_purchase_says_that_no_money_is_charged_and_can_not_be_left()
    {
        Start();
        _buyer.Buy(PayOption.QuenPay);
        _buyer.Await<PurchaseProcessingPopup>();
        _buyer.PopupTexts.ShouldContain("Test store: no money is charged.");
        // Escape would close an ordinary popup. The 0.4 seconds give a closing popup time to go,
        // so finding the same type afterwards shows that the key had no effect.
        _game.Strike(Key.Escape);
        _game.Play(0.4f);
        _buyer.Popup.ShouldBeOfType<PurchaseProcessingPopup>();

        _buyer.Settle();
        _answers.ShouldBe([true]);
        // Paying by QuenPay brings a fifth more, and the cast cuts off the fraction: a pack of 99
        // gems would give 118, not 119.
        _buyer.Gems.ShouldBe((int)(_buyer.GemsInPack * 1.2f));
        _buyer.Store.BoughtProducts.Single().productName.ShouldBe("Gems1");
        // The preference holds the binary form of a DateTime as text. That form includes the kind,
        // so the check for UTC below tests what was written and not how it is read here.
        DateTime bought = DateTime.FromBinary(long.Parse(_game.Runtime.Preferences.GetText(GameKeys.Shop.LastPurchaseTimestamp)));
        bought.Kind.ShouldBe(DateTimeKind.Utc);
        bought.ShouldBe(_game.Runtime.Clock.UtcNow, TimeSpan.FromSeconds(10));
        ResultCodes().ShouldBe([1]);
    }

    /// <summary>
    /// The last two columns are the name of the event that must be tracked exactly once and the
    /// number of payments left pending. A purchase that is left pending or not confirmed keeps its
    /// payment in the ledger, while a cancelled or failed one leaves none.
    /// </summary>
    [Theory]
    [InlineData(TestStoreModes.Cancel, PurchaseNotices.Cancelled, 0, "iap_payment_cancelled", 0)]
    [InlineData(TestStoreModes.Fail, PurchaseNotices.Failed, 3, "iap_payment_failed", 0)]
    [InlineData(TestStoreModes.NoNetwork, PurchaseNotices.NoNetwork, 2, "iap_payment_failed", 0)]
    [InlineData(TestStoreModes.LeavePending, PurchaseNotices.Pending, 3, "iap_payment_failed", 1)]
    [InlineData(TestStoreModes.FailConfirmation, PurchaseNotices.NotConfirmed, 3, "c_iap_confirm_error", 1)]
    public void The_player_is_told_why_a_purchase_brought_nothing(TestStoreModes mode, PurchaseNotices notice, int code, string report, int payments)
    {
        Start();
        _buyer.Service.Mode = mode;
        _buyer.Buy();
        _buyer.Read(notice);

        _answers.ShouldBe([false]);
        (_buyer.Gems, _buyer.Service.Ledger.Pending.Count).ShouldBe((0, payments));
        ResultCodes().ShouldBe([code]);
        _events.Count(tracked => tracked.Name == report).ShouldBe(1);
    }

    [Fact]
    public void A_late_answer_leaves_the_popup_of_the_next_purchase_open()
    {
        // With this delay the first popup goes away before the store has answered, which the empty
        // _answers below confirms. Only then can the first answer arrive while the popup of the
        // second purchase is open.
        Start(""" "shop_processpopup_autoclose_delay": 0.9 """);
        _buyer.Buy();
        _game.StepUntil(() => _buyer.Popup != null);
        _game.StepUntil(() => !_buyer.Popups.IsBusy);
        _answers.ShouldBeEmpty();

        _buyer.Store.BuyProduct(ShopProductNames.Gems2);
        _game.StepUntil(() => _buyer.Popup != null);
        // The task has to be taken from the second popup before the first answer arrives. Looking
        // for an open popup afterwards would not show whether this one had already begun to close.
        Task closing = _buyer.Popups.GetTopContext()!.WaitForCloseStart();
        _game.StepUntil(() => _answers.Count > 0);
        _game.Play(0.25f);

        closing.IsCompleted.ShouldBeFalse();
    }

    [Fact]
    public void A_claim_that_fails_is_offered_again_on_the_map_and_not_before()
    {
        Start();
        _buyer.Service.Mode = TestStoreModes.FailConfirmation;
        _buyer.Buy(PayOption.QuenPay);
        _buyer.Read(PurchaseNotices.NotConfirmed);
        _buyer.Claim();
        _buyer.Read(PurchaseNotices.NotConfirmed);
        // The second failure must not lead to a third offer at once, so no popup may be left until
        // the menu changes to the map.
        _buyer.Settle();
        _buyer.Popup.ShouldBeNull();

        _buyer.Service.Mode = TestStoreModes.Sell;
        _game.Runtime.World.Require<MainMenuManager>().SetState(MainMenuStates.Map);
        _buyer.Claim();
        _buyer.Settle();
        // The claimed payment still brings the extra fifth of QuenPay, although it is paid out
        // long after the purchase.
        _buyer.Gems.ShouldBe((int)(_buyer.GemsInPack * 1.2f));
        _buyer.Store.PendingProductsList.ShouldBeEmpty();
    }

    /// <summary>
    /// The mode of the store is left alone here, so both notices come from the ads mode. The ledger
    /// must show no payment, and the special offer must not be triggered either.
    /// </summary>
    [Theory]
    [InlineData(AdsModes.Off, PurchaseNotices.Unavailable)]
    [InlineData(AdsModes.Dev, PurchaseNotices.Cancelled)]
    public void A_purchase_that_never_reaches_the_store_is_answered_too(AdsModes mode, PurchaseNotices notice)
    {
        Start();
        _game.Runtime.World.Require<MonetizationManager>().SetAdsMode(mode);
        _buyer.Buy(PayOption.QuenPay);
        _buyer.Read(notice);

        _answers.ShouldBe([false]);
        _buyer.Service.Ledger.Payments.ShouldBe(0);
        _buyer.Shop.IsSpecialOfferTriggered.ShouldBeFalse();
    }

    [Fact]
    public void After_a_failed_web_payment_the_player_can_choose_again()
    {
        Start();
        _buyer.Service.Mode = TestStoreModes.Fail;
        _buyer.Buy(PayOption.MethodsPopUp);
        _buyer.Await<PurchaseMethodPopup>();
        _buyer.PopupTexts.ShouldContain("20%");
        _buyer.Press("purchase_method_web");
        _buyer.Read(PurchaseNotices.Failed);

        _buyer.Service.Mode = TestStoreModes.Sell;
        // Pressing again without another Buy works only because the popup with the methods is
        // still open after the failure. Each attempt is answered separately, hence false and then
        // true.
        _buyer.Press("purchase_method_web");
        _buyer.Settle();
        _answers.ShouldBe([false, true]);
        _buyer.Popup.ShouldBeNull();
    }

    /// <summary>
    /// Two separate buttons appear only for the source "shop" with both settings left as they are.
    /// Otherwise there is a single Buy button: it reports MethodsPopUp if just the buttons are
    /// switched off, and None if web payment is off or the source is another one.
    /// </summary>
    [Theory]
    [InlineData("", "shop", "Standard", PayOption.Standard)]
    [InlineData("", "shop", "Web", PayOption.QuenPay)]
    [InlineData("", "elsewhere", "Buy", PayOption.None)]
    [InlineData(""" "is_quen_pay_enabled": 0 """, "shop", "Buy", PayOption.None)]
    [InlineData(""" "is_quen_pay_buttons_enabled_in_store_items": 0 """, "shop", "Buy", PayOption.MethodsPopUp)]
    public void The_pay_buttons_offer_web_payment_where_the_settings_allow(string settings, string source, string button, PayOption option)
    {
        Start(settings);
        List<PayOption> clicks = [];
        var buttons = QuenPayOptionButtons.AddTo((UiNode)_buyer.Popups.Container.Parent!, new Vector2(300, 70));
        buttons.OnPurchaseClicked += clicks.Add;
        buttons.Setup(new QuenPayOptionButtons.Data(Buyer.Pack, _buyer.Shop, "$1", "$1", source));
        _game.Step();

        // Single also fails when two buttons have the same name, so a row that is set up twice
        // would be noticed.
        _game.Tap(buttons.Object.GetAllInChildren<Button>().Single(shown => shown.Node.Name == button).Node);
        clicks.ShouldBe([option]);
    }

    /// <summary>
    /// The sign is dropped, so 0.8 gives 20 just as 1.2 does. 1.125 is exactly 12.5 percent away
    /// from one and must give 12, so a half is not rounded up.
    /// </summary>
    [Theory]
    [InlineData(1.2f, 20)]
    [InlineData(0.8f, 20)]
    [InlineData(1.125f, 12)]
    public void A_multiplier_is_shown_as_its_distance_from_one(float multiplier, int percent) => multiplier.ToPercentage().ShouldBe(percent);

    /// <summary>
    /// The first text is no valid JSON, and the second is valid but its one product is null. Both
    /// must end in the same error and the same closed shop.
    /// </summary>
    [Theory]
    [InlineData("{ \"shopProducts\": [ oops")]
    [InlineData("{ \"shopProducts\": [null] }")]
    public void With_a_garbage_catalogue_the_shop_stays_closed_and_nothing_is_paid(string catalogue)
    {
        // The catalogue must be in place before the level starts. Start can't be used here, since
        // it waits for a shop that is never initialized.
        File.WriteAllText(Path.Combine(ContentCopy.Use(), IAPSettings.File), catalogue);
        _game.StartFirstLevel(new StartConditions { Settings = """ "shop_enabled": 1 """ });
        _buyer.Store.BuyProduct(Buyer.Pack);
        _buyer.Read(PurchaseNotices.Unavailable);

        _game.TakeErrors().ShouldContain(error => error.Contains("No products are defined"));
        _buyer.Shop.IsInitialized.Value.ShouldBeFalse();
        _buyer.Service.Ledger.Payments.ShouldBe(0);
    }

    [Fact]
    public void What_was_bought_to_keep_is_owned_from_the_start_and_can_be_restored()
    {
        const string Products = """
            [{ "Type": "SpecialOfferShopProduct", "Id": "StandardOffer1", "StoreProductName": "StandardOffer1",
               "ShopItems": [{ "Type": "GameResourceShopItem", "ResourceType": "HardCurrency", "Amount": 5 }] }]
            """;
        // The setting shop_products is a text that contains JSON, so Json.Write quotes the array
        // once more before it goes into the settings. The ledger is stored ahead of the start, so
        // the product is already owned when the store opens.
        _game.StartFirstLevel(new StartConditions
        {
            Settings = $""" "shop_enabled": 1, "shop_kits": "[]", "shop_products": {Json.Write(Products)} """,
            Stored = static _ => new TestStoreLedger { Owned = ["oskavel.standard_offer_1"] }.Save(),
        });
        _buyer.Store.StoreInitialProducts.Single().productName.ShouldBe("StandardOffer1");

        _buyer.Store.BuyProduct(ShopProductNames.StandardOffer1);
        _buyer.Read(PurchaseNotices.AlreadyOwned);
        _buyer.Store.RestorePurchases();
        _buyer.Read(PurchaseNotices.Restored);
        // The product contains 5 HardCurrency, yet neither the refused purchase nor the restoring
        // may pay them out, so the gems stay at 0.
        _buyer.Store.ToRestoreProducts.ShouldBe(_buyer.Store.StoreInitialProducts);
        (_buyer.Gems, _buyer.Service.Ledger.Payments).ShouldBe((0, 0));
    }

    /// <summary>
    /// The settings are JSON members without braces, appended after a comma. With the default the
    /// text ends in that comma, which its reader has to accept. Both subscriptions follow the wait,
    /// so nothing tracked while the shop starts is counted.
    /// </summary>
    private void Start(string settings = "")
    {
        _game.StartFirstLevel(new StartConditions { Settings = $""" "shop_enabled": 1, {settings} """ });
        _game.StepUntil(() => _buyer.Shop.IsInitialized.Value);
        _buyer.Store.OnPurchaseProduct += (isBought, _) => _answers.Add(isBought);
        Quendle.config.eventTracked += (name, slots) => _events.Add((name, slots));
    }

    /// <summary>
    /// Reads the list anew on each call, in the order of tracking. The tests expect 1 for a sale, 0
    /// for a cancelled purchase, 2 without a network and 3 for other failures. An event without
    /// param2 makes the cast throw.
    /// </summary>
    private IEnumerable<int> ResultCodes() => _events.Where(tracked => tracked.Name == "iap_result").Select(tracked => (int)tracked.Slots["param2"]!);
}
