/*
 * Stacks a stage with the picture and the amount above the price, and relies on the base class for
 * the picture, the price and the purchase.
 */
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Monetization.Coupon;
using Oskavel.Game.Monetization.Shop.Products;
using Oskavel.Game.Monetization.Store;
using Oskavel.Game.Ui.Framework.Widgets;

namespace Oskavel.Game.Monetization.Shop.Ui.Items;

/// <summary>An upright card for a pack of one currency, or of charges of one skill.</summary>
public sealed class ResourceShopUIItem : ShopItemUI
{
    private const int ShortenAtLength = 6;

    private Label _countLabel = null!;

    public override void Init(ShopProduct shopProduct, ShopManager shop)
    {
        base.Init(shopProduct, shop);
        // Any other product, or a pack without an item, keeps the picture and price from the base
        // but shows no amount.
        if (shopProduct is not GameResourceShopProduct { Item: { } item } pack)
            return;

        _countLabel.Text = pack.GetResourceAmount().UIFormat(ShortenAtLength);
        GoldenCouponPrice.AddTo(_countLabel).Init(pack.ID, item, shop);
    }

    protected override void Build(UiNode root)
    {
        root.Add(new ColumnLayout { Spacing = 8, Padding = new Insets(9, 13, 9, 9), FillsAcross = true });
        UiNode stage = AddCard(root, new Insets(2, 42, 2, 6));
        // The stage takes the height that the price leaves over, so the card fills its cell
        // whatever the price needs.
        stage.Add<LayoutItem>(static item => item.FlexibleHeight = 1);
        _countLabel = stage.AddFittedText(Theme.Current.Heading with { Size = 36 });
        _countLabel.Node.AlongBottom(46, above: 2, sides: 8);
        AddPrice(root, QuenPayOptionButtons.ItemPlacement.StoreItem);
    }
}
