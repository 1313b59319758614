using Oskavel.Engine.Numerics;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Monetization.Coupon;
using Oskavel.Game.Monetization.Shop.Products;
using Oskavel.Game.Monetization.SpecialOffers;
using Oskavel.Game.Monetization.Store;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Screens.Hud;

namespace Oskavel.Game.Monetization.Shop.Ui.Items;

/// <summary>Shows a product with its price, and hands a tap on the price to the shop.</summary>
public abstract class ShopItemUI : UIElementBase
{
    protected const string Source = "shop";

    protected Image _stage = null!;
    protected Image _iconImage = null!;
    protected ShopManager _shopManager = null!;

    private UiNode? _priceRoot;
    private QuenPayOptionButtons.ItemPlacement _placement;
    private AuthoredTween _clickTweenAnim = null!;

    /// <summary>Null until <see cref="Init"/>.</summary>
    public ShopProduct? ShopProduct { get; private set; }

    /// <summary>Called once, after the view is made. Overrides call the base first.</summary>
    public virtual void Init(ShopProduct shopProduct, ShopManager shop)
    {
        (ShopProduct, _shopManager) = (shopProduct, shop);
        Object.Name = shopProduct.ID;
        GoldenCouponMultiplierFlag.AddTo((UiNode)Object).Init(shopProduct.ID, shop);
        ShopResourceConfig looks = shop.Config.ShopResourceConfig;
        _iconImage.Sprite = looks.GetResourceSprite(shopProduct.ID);
        _stage.Color = looks.GetResourceTint(shopProduct.ID) ?? Color.White;
        if (_priceRoot == null)
            return;

        if (shopProduct is IStoreProduct sold)
            AddPayOptions(_priceRoot, sold.GetProductName());
        else if (shopProduct is IHardProduct priced)
            AddGemPrice(_priceRoot, priced.GetHardPrice(), looks.GetResourceHardSprite(shopProduct.ID));
    }

    /// <summary>Call it before <see cref="Init"/>.</summary>
    public void UpdateQuenPayButtonPlacement(QuenPayOptionButtons.ItemPlacement placement) => _placement = placement;

    /// <summary>Adds the card and the coloured stage with the product's picture. Returns the stage, for the caller to place.</summary>
    protected UiNode AddCard(UiNode root, Insets aroundPicture)
    {
        root.Add<Image>(ShopLooks.Card.ApplyTo);
        (_stage, _iconImage) = root.AddStage(aroundPicture);
        _clickTweenAnim = _iconImage.Node.AddPulse();
        return _stage.Node;
    }

    /// <summary>Adds the node that <see cref="Init"/> fills with the buttons for a price in money or gems. The caller places it.</summary>
    protected UiNode AddPrice(UiNode parent, QuenPayOptionButtons.ItemPlacement placement)
    {
        (_priceRoot, _placement) = (parent.AddChild("Price"), placement);
        _priceRoot.Add<ColumnLayout>(static column => (column.Align, column.FillsAcross) = (Align.Center, true));
        return _priceRoot;
    }

    protected void Buy(PayOption option)
    {
        _clickTweenAnim.Restart(); // First, because the purchase may rebuild the kit, which destroys this view.
        _shopManager.InteractWithShopProduct(ShopProduct!, OfferOrigins.Player, option, Source);
    }

    private void AddPayOptions(UiNode parent, ShopProductNames name)
    {
        string price = _shopManager.GetProductLocalizedPrice(name);
        var buttons = QuenPayOptionButtons.AddTo(parent, ShopLooks.BuyButton.Size, _placement, ShopLooks.BuyButton);
        buttons.OnPurchaseClicked += Buy;
        buttons.Setup(new QuenPayOptionButtons.Data(name, _shopManager, price, price, Source));
        buttons.StackPair();
    }

    private void AddGemPrice(UiNode parent, int price, Sprite? icon)
    {
        Button button = parent.AddButton($"{price}", () => Buy(PayOption.None), ShopLooks.BuyButton, "gem");
        button.Object.Name = "Buy";
        button.Price = $"{price}";
        button.Require<Image>().Color = ShopLooks.GemButton;
        button.Object.Children[0].RequireInChildren<Image>(includeInactive: true).Sprite = icon;
    }
}
