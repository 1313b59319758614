using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Monetization.Shop;
using Oskavel.Game.Monetization.Shop.Items;
using Oskavel.Game.Monetization.Shop.Products;
using Oskavel.Game.Monetization.Store;
using Oskavel.Game.Monetization.Store.Popups;
using Oskavel.Game.Monetization.Store.Service;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Tests.Monetization.Store;

/// <summary>A player who buys the smallest pack of gems through the shop of a started game.</summary>
internal sealed class Buyer(TestGame game)
{
    public const ShopProductNames Pack = ShopProductNames.Gems1;

    public ShopManager Shop => World.Require<ShopManager>();
    public StoreManager Store => World.Require<StoreManager>();
    public TestStore Service => World.Require<TestStore>();
    public PopupManager Popups => World.Require<PopupManager>();
    public int Gems => GameModel.GetGameResourceParam(GameResourceTypes.HardCurrency, 0).Value;
    public int GemsInPack => ((IShopItemContainer)Product).GetItems().OfType<GameResourceShopItem>().Single().Amount;

    /// <summary>The popup that the player sees on top, or null.</summary>
    public Popup? Popup => Popups.Container.Children.Select(child => child.Get<Popup>()).LastOrDefault(popup => popup != null);

    public IEnumerable<string> PopupTexts => Popup!.Object.GetAllInChildren<Label>().Select(label => label.Text);

    private World World => game.Runtime.World;
    private ShopProduct Product => Shop.Config.GetShopProduct($"{Pack}")!;

    public void Buy(PayOption option = PayOption.Standard) => Shop.InteractWithShopProduct(Product, 1, option, "shop");

    /// <summary>Plays until a popup is on top and takes taps.</summary>
    public void Await<TPopup>()
        where TPopup : Popup
    {
        game.StepUntil(() => Popup is TPopup, seconds: 0.05f);
        game.Step(16, 0.05f);
    }

    public void Press(string textCode)
    {
        string text = Localization.LocalizeCode(textCode);
        game.Tap(Popup!.Object.GetAllInChildren<Button>().Single(button => button.Node.Name == text).Node);
    }

    /// <summary>Checks what the player is told, and closes it.</summary>
    public void Read(PurchaseNotices notice)
    {
        Await<PurchaseNoticePopup>();
        PopupTexts.ShouldContain(Localization.LocalizeCode($"purchase_notice_{notice}_descr"));
        Press("ok");
        game.Step(10, 0.05f);
    }

    public void Claim()
    {
        Await<NonConfirmedPurchasesPopup>();
        Press("purchase_claim");
    }

    /// <summary>Plays until a purchase has ended and its gems have landed.</summary>
    public void Settle() => game.Step(70, 0.1f);
}
