/*
 * Checks that a popup shows its offer only when enabled, fills it only with a product the shop
 * lists, and undoes the offer's animation on closing. SalePopup passes its arguments on to
 * InitOffer and makes the offer's node and tween in Build.
 */
using System.Numerics;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Game.Monetization.Shop;
using Oskavel.Game.Monetization.Shop.Products;
using Oskavel.Game.Monetization.Shop.Ui;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Tests.Ui.Framework.Popups;

public sealed class PopupWithOfferTests : SamplePopupsFixture
{
    [Theory]
    [InlineData(true, "gems", 1)]
    [InlineData(true, "unknown", 0)]
    [InlineData(false, "gems", 0)]
    public void It_shows_the_product_that_is_sold_now(bool isEnabled, string id, int items)
    {
        // Only "gems" is listed, so an enabled offer for "unknown" stays empty and logs the error
        // named at the end.
        World.Require<ShopManager>().Config.ShopResourceConfig.ResourceInfos.Add(new ShopItemInfo { ItemtId = "gems" });
        World.Require<ShopManager>().SetDevInitialized(true);
        Popups.RegisterPopup(new UITemplate<SalePopup>());
        // The second opening shows that nothing is left over: there must again be one item and not
        // two.
        for (int opening = 0; opening < 2; opening++)
        {
            var args = new SaleArgs { IsOfferEnable = isEnabled, ShopProduct = new HardGameResourceShopProduct { ID = id } };
            var sale = (SalePopup)Popups.OpenWithDataAndResult<SalePopup, SaleArgs, bool>(args)!.GetView();
            Game.Play(2 * Moment);
            sale.Offer.IsActive.ShouldBe(isEnabled);
            sale.Offer.Children.Count.ShouldBe(items);
            if (items > 0)
                ((UiNode)sale.Offer.Children[0]).Size.ShouldBe(sale.Offer.Size);
            // The tween takes 0.2 s to reach 40 and has ended by now. It is expected there even
            // when the offer is hidden.
            sale.Offer.AnchoredPosition.ShouldBe(new Vector2(0, 40));
            PressEscape();
            Game.Play(Moment);
            // Closing puts the node back, so the next opening rises from zero again.
            sale.Offer.AnchoredPosition.ShouldBe(Vector2.Zero);
        }
        if (id == "unknown")
            Game.ExpectErrors("No ShopItemUI found for type unknown");
    }

    private sealed class SaleArgs : PopupWithOfferArgs;

    private sealed class SalePopup : PopupWithOfferBase<SaleArgs, bool>
    {
        public UiNode Offer => _offerRoot;

        public override void SetData(SaleArgs data) => InitOffer(data.IsOfferEnable, data.ShopProduct);

        protected override void Build(UiNode root)
        {
            AddCard(root, "Sale");
            _offerRoot = root.AddChild("Offer");
            _offerAnimation = _offerRoot.Add(new AuthoredTween("Rise", offer => ((UiNode)offer).AnchoredMoveYTo(40, 0.2f)));
        }
    }
}
