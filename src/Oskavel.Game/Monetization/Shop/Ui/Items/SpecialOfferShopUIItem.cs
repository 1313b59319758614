/*
 * Lays out a strip with the picture at the left, the items in the middle and the price at the
 * right. Build makes the parts, and Init fills the row of items and, for a special offer only,
 * makes the whole strip a button.
 */
using System.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Game.Monetization.Shop.Products;
using Oskavel.Game.Monetization.SpecialOffers;
using Oskavel.Game.Monetization.Store;
using R3;

namespace Oskavel.Game.Monetization.Shop.Ui.Items;

/// <summary>A strip for a product of several items, in the shop and below other popups. A tap on it shows a special offer's popup.</summary>
public class SpecialOfferShopUIItem : ShopItemUI
{
    private const float StageWidth = 136, PriceWidth = 164;

    /// <summary>Between the picture and the price.</summary>
    protected UiNode _middle = null!;

    private ShopItemsUIContainer _itemsUIContainer = null!;

    public override void Init(ShopProduct shopProduct, ShopManager shop)
    {
        base.Init(shopProduct, shop);
        if (shopProduct is IShopItemContainer container)
            _itemsUIContainer.Init(container, shopProduct.ID, shop);
        if (shopProduct is SpecialOfferShopProduct offer)
            Object.Add<Button>().Clicked.Subscribe(_ => shop.ShowSpecialOffer(offer, OfferOrigins.Player, Source)).AddTo(_compositeDisposable);
    }

    protected override void Build(UiNode root)
    {
        UiNode stage = AddCard(root, new Insets(2)).Fill(new Insets(9, 12, 0, 9));
        (stage.AnchorMax, stage.OffsetMax) = (new Vector2(0, 1), new Vector2(9 + StageWidth, -9));
        // The stage ends at 9 + 136 = 145 and the middle starts at 152. At the right the price
        // reaches 12 + 164 = 176 inwards, and the middle stops at 182.
        _middle = root.AddChild("Middle").Fill(new Insets(StageWidth + 16, 10, PriceWidth + 18, 8));
        _middle.Add(new ColumnLayout { Spacing = 4, Align = Align.Center, FillsAcross = true });
        _itemsUIContainer = ShopItemsUIContainer.AddTo(_middle, iconSide: 46);
        // The height of 0 is only a start: the fitter sets it from the buttons, while the width
        // stays fixed.
        AddPrice(root, QuenPayOptionButtons.ItemPlacement.StorePacks).At(Align.Right, new Vector2(PriceWidth, 0), new Vector2(-12, 1))
            .Add<ContentFitter>(static fitter => fitter.FitsWidth = false);
    }
}
