using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Monetization.Shop;
using Oskavel.Game.Monetization.Shop.Products;
using Oskavel.Game.Monetization.Store;

namespace Oskavel.Game.Ui.Framework.Popups;

/// <summary>
/// A popup with a place for a product of the shop. <c>Build</c> names the place and how it arrives, and <c>SetData</c> says
/// through <see cref="InitOffer"/> what is sold.
/// </summary>
public abstract class PopupWithOfferBase<TData, TResult> : PopupWithDataAndResult<TData, TResult>
    where TData : PopupArgs
{
    protected UiNode _offerRoot = null!;
    protected AuthoredTween _offerAnimation = null!;

    [Peer] private ShopManager _shopManager = null!;
    private ShopProduct? _shopProduct;
    private UiNode? _offerPlace;
    private Vector2 _offerStartPosition;

    /// <summary>Nothing is offered while the shop can't sell, nor a product that is sold out.</summary>
    protected void InitOffer(bool isOfferEnable, ShopProduct? shopProduct)
    {
        _shopProduct = isOfferEnable && _shopManager.IsInitialized.Value && shopProduct?.IsAvailable() == true ? shopProduct : null;
        _offerPlace?.SetActive(_shopProduct != null);
    }

    /// <summary>Adds a row for a bundle to a card. Its room is kept from the start, so that no button moves when the bundle pops up.</summary>
    protected void AddOfferPlace(UiNode card)
    {
        _offerPlace = card.AddChild(new UiNode("Offer place") { SizeDelta = new Vector2(card.SizeDelta.X - 48, 180) });
        _offerRoot = _offerPlace.AddChild("Offer").AlongTop(150);
        _offerPlace.AddTestStoreNote().Node.AlongBottom(26);
        _offerAnimation = _offerRoot.Add(new AuthoredTween("Pop up", static offer =>
            Tween.Between(0.6f, 1, 0.3f, scale => offer.LocalScale = new Vector3(scale)).Ease(Ease.OutBack)));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _offerStartPosition = _offerRoot.AnchoredPosition;
    }

    protected override void OnOpenStart()
    {
        _offerRoot.SetActive(false);
        base.OnOpenStart();
    }

    protected override void OnOpenComplete()
    {
        base.OnOpenComplete();
        if (_shopProduct != null)
            ShowOffer(_shopProduct);
        _offerAnimation.Restart();
    }

    protected override void OnCloseStart()
    {
        _offerRoot.AnchoredPosition = _offerStartPosition;
        _offerRoot.DestroyAllChildren(isImmediate: false);
        base.OnCloseStart();
    }

    private void ShowOffer(ShopProduct product)
    {
        _offerRoot.SetActive(true);
        if (_shopManager.Config.ShopResourceConfig.GetShopItemUI(product.ID)?.Create(_offerRoot) is not { } item)
            return;

        item.UpdateQuenPayButtonPlacement(QuenPayOptionButtons.ItemPlacement.OfferPopup);
        item.Init(product, _shopManager);
        (item.Object as UiNode)?.Fill();
    }
}
