/*
 * Builds a card with a soft currency bag and a button to the shop. Build lays it out, and the
 * opening steps then read what can change between openings: whether the shop is ready and whether
 * the bag has a charge left.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Monetization.Shop;
using Oskavel.Game.Monetization.Shop.Kits;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Screens.Hud;

namespace Oskavel.Game.Monetization;

/// <summary>Tells the player that the wallet holds too little, and where to get more.</summary>
public sealed class NotEnoughSoftPopup : Popup
{
    private Button _shopButton = null!;

    public NotEnoughSoftPopup() => Prewarm = false;

    protected internal override bool KeepsStatusBar => true;

    protected internal override GameResourceTypes? PaysWith => GameResourceTypes.Soft;

    protected override void Build(UiNode root)
    {
        UiNode card = AddCard(root, Localization.LocalizeCode("not_enough_coins"), width: 520);
        card.AddIcon("coin", 96);
        card.AddText(Localization.LocalizeCode("not_enough_coins_descr"));
        card.AddSoftBag();
        _shopButton = card.AddButton(Localization.LocalizeCode("to_the_shop"), GoToShop);
    }

    protected override void OnOpenStart()
    {
        base.OnOpenStart();
        // OpenShop refuses while the shop is not initialized, so the button is hidden then instead
        // of leading nowhere.
        _shopButton.Object.SetActive(Runtime.Current.World.Require<ShopManager>().IsInitialized.Value);
    }

    protected override void OnOpenComplete()
    {
        base.OnOpenComplete();
        // The rewarded offer is reported only while the bag can be taken: a charge of 1 is
        // tracked, 0 is not.
        if (GameModel.GetIntParam(GameKeys.Monetization.SoftBagCharge, 0).Value > 0)
            AnalyticsManager.Instance.TrackRewardedOffer("ad_rewarded_soft_talents");
    }

    private void GoToShop()
    {
        // RequestShopProduct tracks nothing, so the opening is reported here, and this popup
        // closes only after the request.
        Runtime.Current.World.Require<MonetizationManager>().RequestShopProduct(ShopKitProductsTypes.Soft);
        AnalyticsManager.Instance.TrackShopOpen(AnalyticsManager.ShopOpenedByRequest, nameof(NotEnoughSoftPopup));
        Close();
    }
}
