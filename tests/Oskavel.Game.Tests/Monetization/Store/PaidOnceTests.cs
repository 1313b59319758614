/*
 * Plays a purchase that is disturbed in a different way in each named case, then compares the
 * store's ledger with the wallet and the saved counter. The test starts a game, runs the case's
 * play, lets everything settle and checks the totals. Kill replaces the running game by a new one
 * that starts from the files left behind, so Game, Buyer and Ledger are looked up through _run at
 * each use and must not be kept across a kill. Meanwhile a timer compares the stored ledger with
 * the stored gems throughout each game.
 */
using Oskavel.Engine.Storage;
using Oskavel.Game.Core;
using Oskavel.Game.Monetization;
using Oskavel.Game.Monetization.Store;
using Oskavel.Game.Monetization.Store.Popups;
using Oskavel.Game.Monetization.Store.Service;
using Oskavel.Game.Tests.Flow.Save;
using Oskavel.Game.Tests.Scenes;
using Oskavel.Game.Ui.Screens;

namespace Oskavel.Game.Tests.Monetization.Store;

/// <summary>Whatever goes wrong during a purchase, what is paid is granted exactly once, and what isn't granted isn't paid.</summary>
public sealed class PaidOnceTests : IDisposable
{
    private const string ShopOn = """ "shop_enabled": 1 """;

    /// <summary>
    /// The key names the test case. The number is how many payments the ledger must show at the
    /// end: 0 where the store never gets to book one, otherwise 1, however often the play tries to
    /// buy.
    /// </summary>
    private static readonly Dictionary<string, Case> Cases = new()
    {
        ["killed before the store is asked"] = new(0, test =>
        {
            test.Buyer.Buy();
            // Two frames are too few for the store to book a payment, so nothing may be granted
            // later.
            test.Game.Step(2);
            test.Kill();
        }),
        ["killed after the payment"] = new(1, test =>
        {
            test.Pay();
            test.Kill();
            // The payment was booked but not granted, so the new game has to offer it for
            // claiming.
            test.Buyer.Claim();
        }),
        ["killed after the payment, while the level's coins wait for its next save"] = new(1, test =>
        {
            test.Game.Runtime.World.Require<MonetizationManager>().AddSoft(5);
            test.Pay();
            test.Kill();
            test.Buyer.Claim();
        }),
        ["killed after the payment, and the store is lost"] = new(1, test =>
        {
            test.Pay();
            // The copy must hold the ledger before the store's file is deleted, or the payment
            // would vanish with it.
            test.Game.StepUntilInRealTime(() => test._run.ReadCopy(TestStoreLedger.Key) != null, seconds: 0); // The store doesn't answer yet.
            test.Kill(left => File.Delete(Path.Combine(left.FullName, GameStart.StoreFile)));
            test.Game.ExpectErrors("goes on from its copy");
            test.Buyer.Await<ConfirmPopup>();
            test.Game.Tap("Yes");
            test.Buyer.Claim();
        }),
        ["killed after the payment, and again before the claim"] = new(1, test =>
        {
            test.Pay();
            test.Kill();
            // Waits for the popup and leaves it unanswered: merely showing a claim must not use it
            // up.
            test.Buyer.Await<NonConfirmedPurchasesPopup>();
            test.Kill();
            test.Buyer.Claim();
        }),
        ["killed in the frame after the confirmation"] = new(1, test =>
        {
            test.Pay();
            // The purchase has just left the pending list. Whether the new game finds it pending
            // again depends on what was stored by then, so the claim is conditional.
            test.Game.StepUntil(() => test.Ledger.Pending.Count == 0);
            test.Kill();
            test.ClaimIfPending();
        }),
        ["killed while the gems fly"] = new(1, test =>
        {
            test.Pay();
            test.Game.StepUntil(() => test.Buyer.Gems > 0);
            test.Kill();
            test.ClaimIfPending();
        }),
        ["killed after a save, with the gems still flying"] = new(1, test =>
        {
            test.Pay();
            test.Game.StepUntil(() => test.Ledger.Pending.Count == 0);
            // Stores the confirmation before the gems have landed. The kill must not cost the
            // player those still in flight.
            test._run.Saves.TryToSaveBeforeAd();
            test.Kill();
            test.ClaimIfPending();
        }),
        ["killed in the frame after the claim"] = new(1, test =>
        {
            test.Pay();
            test.Kill();
            test.Buyer.Claim();
            test.Kill();
            test.ClaimIfPending();
        }),
        ["the buy button is clicked twice"] = new(1, test =>
        {
            test.Buyer.Buy();
            // Pay buys as well, so there are three attempts in all: two before the payment is
            // booked and one after.
            test.Pay();
            test.Buyer.Buy();
        }),
        ["the way to pay is asked for twice"] = new(1, test =>
        {
            test.Buyer.Buy(PayOption.MethodsPopUp);
            test.Buyer.Buy(PayOption.MethodsPopUp);
            test.Buyer.Await<PurchaseMethodPopup>();
            test.Buyer.Press("purchase_method_standard");
        }),
        ["a purchase is claimed twice"] = new(1, test =>
        {
            test.Pay();
            test.Kill();
            test.Buyer.Await<NonConfirmedPurchasesPopup>();
            // The record is fetched before the claim and handed in again after it. The outdated
            // record must not grant a second pack.
            PurchaseRecord record = test.Buyer.Store.PendingProductsList.Single();
            test.Buyer.Claim();
            test.Buyer.Store.ConfirmPurchasedProduct(record);
        }),
        ["a pending product is bought again"] = new(1, test =>
        {
            test.Buyer.Service.Mode = TestStoreModes.LeavePending;
            test.Buyer.Buy();
            test.Buyer.Read(PurchaseNotices.Pending);
            // The store would sell again now, but the pending purchase blocks a new one. The
            // player gets the same notice and no second payment is booked.
            test.Buyer.Service.Mode = TestStoreModes.Sell;
            test.Buyer.Buy();
            test.Buyer.Read(PurchaseNotices.Pending);
            test.Buyer.Claim();
        }),
        ["a restore runs during the purchase"] = new(1, test =>
        {
            test.Pay();
            // The purchase under way isn't something to restore, and the restore must not grant it
            // a second time.
            test.Buyer.Store.RestorePurchases();
            test.Buyer.Read(PurchaseNotices.NothingToRestore);
        }),
        ["the clock is set back"] = new(1, test => test.PayAndSetClock(days: -400)),
        ["the clock is set forward"] = new(1, test => test.PayAndSetClock(days: 400)),
        ["the answer comes after the popup has given up"] = new(1, test => test.Pay(), """ "shop_processpopup_autoclose_delay": 0.1 """),
        ["the shop is switched off during the purchase"] = new(1, test =>
        {
            test.Pay();
            test.Buyer.Shop.SetEnable(false, devLockState: false);
            // With the shop off the payment can't be confirmed. It stays pending until the shop is
            // on again and offers it for claiming.
            test.Buyer.Read(PurchaseNotices.NotConfirmed);
            test.Buyer.Shop.SetEnable(true, devLockState: false);
            test.Buyer.Claim();
        }),
        ["the shop was switched off and on again"] = new(1, test =>
        {
            test.Buyer.Shop.SetEnable(false, devLockState: false);
            test.Buyer.Shop.SetEnable(true, devLockState: false);
            test.Pay();
        }),
        ["the list of products is garbage"] = new(1, test =>
        {
            test.Pay();
            // The unreadable list has to be reported, yet the purchase goes through all the same.
            test.Game.TakeErrors().ShouldNotBeEmpty();
        }, """ "shop_products": "[{\"Type\": 7, ]]" """),
        ["the shop has nothing to grant for the product"] = new(0, test =>
        {
            GameDebug.LogsEnabled = false; // As in a player's game.
            // Asks the store directly, since the shop has no product of this name to start from.
            // The purchase must be refused before anything is paid.
            test.Buyer.Store.BuyProduct(ShopProductNames.SkipTickets6);
            test.Buyer.Read(PurchaseNotices.Unavailable);
            test.Game.ExpectErrors("No ShopProduct found for product name SkipTickets6");
        }),
        ["the store's own records are garbage"] = new(1, test =>
        {
            test._run.Store.SetText(TestStoreLedger.Key, """{ "Pending": [null, { "Number": 3 }], "Owned": null }""");
            // The garbage has to be written out before the kill, otherwise the next game would not
            // meet it.
            test._run.Saves.FinishWriting();
            test.Kill();
            test.Pay();
        }),
    };

    private KillableGame _run = null!;

    public static TheoryData<string> Names => [.. Cases.Keys];

    private TestGame Game => _run.Game;
    private Buyer Buyer => new(Game);
    private TestStoreLedger Ledger => Buyer.Service.Ledger;

    /// <summary>
    /// Disposes the last game only; Kill has disposed the earlier ones.
    /// </summary>
    public void Dispose() => _run.Dispose();

    [Theory]
    [MemberData(nameof(Names))]
    public void What_is_paid_is_granted_exactly_once(string name)
    {
        (int payments, Action<PaidOnceTests> play, string settings) = Cases[name];
        Start(new KillableGame(settings: $"{ShopOn}, {settings}"));

        play(this);
        Buyer.Settle();

        (Ledger.Payments, Ledger.Pending.Count).ShouldBe((payments, 0));
        Buyer.Gems.ShouldBe(payments * Buyer.GemsInPack);
        // Read from the store rather than the model, so the purchase must also have been saved,
        // and counted once.
        _run.Store.GetInt(GameKeys.Shop.BoughtTotalCount).ShouldBe(payments);
        Buyer.Store.StoreProducts.ShouldBeEmpty();
        Buyer.Popup.ShouldBeNull();
        Buyer.Shop.IsSpecialOfferTriggered.ShouldBeFalse();
    }

    private void Start(KillableGame run)
    {
        _run = run;
        Game.StepUntil(() => Buyer.Shop.IsInitialized.Value);
        // Each new game gets its own timer, so the books are also checked after a kill.
        Game.Runtime.Timers.Every(TestGame.Frame, CheckBooks, realTime: true);
    }

    /// <summary>Each payment is either pending or in the wallet, as the next commit would store them.</summary>
    private void CheckBooks()
    {
        // With one payment still pending the stored gems must be 0, and once it is confirmed, one
        // full pack. Storing the grant and the confirmation separately would fail in the frame
        // between them.
        Preferences store = _run.Store;
        var stored = TestStoreLedger.Load();
        store.GetInt(nameof(GameResourceTypes.HardCurrency)).ShouldBe((stored.Payments - stored.Pending.Count) * Buyer.GemsInPack);
    }

    /// <summary>
    /// The files are taken before the old game is disposed, and any damage is done before the new
    /// game starts from them.
    /// </summary>
    private void Kill(Action<DirectoryInfo>? damage = null)
    {
        DirectoryInfo left = _run.LeaveBehind();
        damage?.Invoke(left);
        _run.Dispose();
        Start(KillableGame.After(left));
    }

    /// <summary>Buys, and plays until the store has booked the payment and not yet answered.</summary>
    private void Pay()
    {
        Buyer.Buy();
        Game.StepUntil(() => Ledger.Payments > 0);
    }

    /// <summary>In a level a grant is stored with the next save. A kill before that undoes the confirmation too.</summary>
    private void ClaimIfPending()
    {
        if (Ledger.Pending.Count > 0)
            Buyer.Claim();
    }

    /// <summary>
    /// The clock jumps after the payment and before the store's answer. The kill then makes a new
    /// game start with the changed date.
    /// </summary>
    private void PayAndSetClock(int days)
    {
        Pay();
        Game.Runtime.Clock.SetUtcNow(Game.Runtime.Clock.UtcNow.AddDays(days));
        Buyer.Settle();
        Kill();
        ClaimIfPending();
    }

    private sealed record Case(int Payments, Action<PaidOnceTests> Play, string Settings = "");
}
