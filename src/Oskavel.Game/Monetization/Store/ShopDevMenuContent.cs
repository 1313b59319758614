/*
 * Fills one tab of the developer menu with controls for the shop, the StoreManager and the
 * TestStore. AddContent requires both stores while it builds the tab, whereas two of the buttons
 * look up their manager at each click.
 */
using Oskavel.Game.DevTools.Menu;
using Oskavel.Game.Monetization.Shop;
using Oskavel.Game.Monetization.Store.Service;

namespace Oskavel.Game.Monetization.Store;

/// <summary>Switches the shop, starts the store, and tells the test store how to answer.</summary>
public sealed class ShopDevMenuContent : DevMenuContent
{
    private const string TabName = "Features/Shop";

    public override void AddContent()
    {
        _devMenu.CreateToggleButtonForManager<ShopManager>("Enable Shop", TabName);
        _devMenu.CreateButton("Toggle Availability", ToggleAvailability, TabName);
        // Looked up on the click, so without a StoreManager the button does nothing.
        _devMenu.CreateButton("Init IAPManager", static () => FindObjectOfType<StoreManager>()?.Initialize(), TabName);

        TestStore store = Require<TestStore>();
        // The choice starts from the store's current mode, and a pick is written straight back to
        // that same store.
        _devMenu.CreateChoice("Test Store", Enum.GetValues<TestStoreModes>(), store.Mode, mode => store.Mode = mode, TabName);
        _devMenu.CreateClosingButton("Restore Purchases", Require<StoreManager>().RestorePurchases, TabName);
    }

    private static void ToggleAvailability()
    {
        // Flips the current state: an initialized shop becomes uninitialized, and the next click
        // turns it back.
        if (FindObjectOfType<ShopManager>() is { } shop)
            shop.SetDevInitialized(!shop.IsInitialized.Value);
    }
}
