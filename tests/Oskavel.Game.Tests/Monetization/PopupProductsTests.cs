/*
 * Checks that the skill and revive popups sell shop products only when allowed, and that gems
 * bought on the way to a revive can pay for it. StartSelling sets the switches for the shop and
 * its popup offers, OfferRevive opens the revive offer, and the tests look for ShopItemUI or
 * follow the purchase through.
 */
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.Features.Skills;
using Oskavel.Game.Features.Skills.Recharge;
using Oskavel.Game.Monetization.Shop.Ui;
using Oskavel.Game.Monetization.Shop.Ui.Items;
using Oskavel.Game.Tests.Features.Skills;
using Oskavel.Game.Ui.Screens.Offers;

namespace Oskavel.Game.Tests.Monetization;

public sealed class PopupProductsTests : SkillsFixture
{
    /// <summary>
    /// Both switches must be on for either popup to sell. The revive popup also stops selling once
    /// the player has gems enough, as with 300, while the skill popup does not.
    /// </summary>
    [Theory]
    [InlineData(1, 1, 0, true, true)]
    [InlineData(1, 1, 300, false, true)]
    [InlineData(1, 0, 0, false, false)]
    [InlineData(0, 1, 0, false, false)]
    public void Popups_sell_a_product_only_when_they_may(int shop, int offers, int gems, bool withRevive, bool withRecharge)
    {
        StartSelling(shop, offers);
        GameModel.SetGameResourceParam(GameResourceTypes.HardCurrency, gems);
        Skills.OfferSkillWithPopup(SkillTypes.Hint);
        Play(1);
        (World.Require<AddSkillPopup>().Object.GetInChildren<ShopItemUI>() != null).ShouldBe(withRecharge);
        Game.Tap("Close");
        Play(1);

        OfferRevive();
        (World.Find<ShopItemUI>() != null).ShouldBe(withRevive);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Gems_bought_from_the_revive_offer_pay_for_its_tiles(bool throughTooltip)
    {
        StartSelling(shop: 1, offers: throughTooltip ? 0 : 1);
        int tiles = Tiles;
        OfferRevive();
        if (throughTooltip)
        {
            Game.Tap("Buy");
            Play(0.5f);
            Game.Tap("To the shop");
            Play(1);
            World.Find<ShopPopup>().ShouldNotBeNull();
        }

        // The product's node can be a button itself, so the first button without a ShopItemUI on
        // its own object is taken.
        Game.Tap(Game.Find(throughTooltip ? "Gems1" : "CurrencyBundle5").GetAllInChildren<Button>().First(button => button.Object.Get<ShopItemUI>() == null).Node);
        Play(7);
        World.Find<ShopPopup>().ShouldBeNull();
        int gems = Stored(GameResourceTypes.HardCurrency);
        gems.ShouldBeGreaterThanOrEqualTo(80);

        Game.Tap("Buy");
        Play(1);
        World.Find<LevelEndAdsPopup>().ShouldBeNull();
        (Tiles, Stored(GameResourceTypes.HardCurrency)).ShouldBe((tiles + 20, gems - 5));
    }

    private void StartSelling(int shop, int offers) => Start($"""
        {Global}, "shop_enabled": {shop}, "shop_popup_offers_enable": {offers}, "game_buy_tiles_buy_button_active_from_continuation": 1
        """);

    private void OfferRevive()
    {
        // The request stays open until the player decides, so it is not awaited here.
        TaskUtils.AvoidUnobserved(Manager.RequestRevive());
        Play(1);
    }
}
