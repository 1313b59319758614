/*
 * Steers the test store through the pages of the developer menu, and checks that purchases and
 * restores follow the choice made there. The menu fixture does the choosing and clicking, while
 * Buyer plays the customer and reads the notices, the ledger and the gems.
 */
using Oskavel.Engine.Ui;
using Oskavel.Game.Monetization.Store;
using Oskavel.Game.Monetization.Store.Popups;
using Oskavel.Game.Tests.DevTools.Menu;
using Oskavel.Game.Tests.Scenes;

namespace Oskavel.Game.Tests.Monetization.Store;

public sealed class StorePagesTests() : DevMenuFixture(new StartConditions { Settings = """ "shop_enabled": 1 """ })
{
    private const string ShopPage = "Features/Shop";

    private Buyer Buyer => new(Game);

    [Fact]
    public void The_test_store_does_what_the_menu_tells_it()
    {
        Choose(ShopPage, "Test Store", "NoNetwork");
        Click(ShopPage, "Restore Purchases");
        // Without a network the player learns that the restore failed, not that there was nothing
        // to restore.
        Buyer.Read(PurchaseNotices.NotRestored);

        Click(ShopPage, "Toggle Availability");
        Buyer.Shop.IsInitialized.Value.ShouldBeFalse();
        Click(ShopPage, "Toggle Availability");
        Buyer.Shop.IsInitialized.Value.ShouldBeTrue();
    }

    [Fact]
    public void In_the_developer_mode_of_advertisements_a_purchase_waits_for_the_developer()
    {
        Choose("ADs", "ADS Mode", "Dev");
        Menu.SetContentIsVisible(false);
        Buyer.Buy();
        Buyer.Settle();
        // Settling is long enough for a normal purchase, so zero payments show that the store is
        // waiting for the tap on Pay.
        Buyer.Service.Ledger.Payments.ShouldBe(0);
        World.Require<DevPaymentPopup>().Object.GetAllInChildren<Label>().ShouldContain(label => label.Text == "$0.99");

        Game.Tap(World.Require<DevPaymentPopup>().Object.GetAllInChildren<Button>().Single(button => button.Node.Name == "Pay").Node);
        Buyer.Settle();
        Buyer.Gems.ShouldBe(Buyer.GemsInPack);
    }
}
