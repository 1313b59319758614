/*
 * Fills a row with one entry for each resource of a product, each made of an icon above its
 * amount. AddTo makes the row with the component on it, and Init then appends the entries. Init
 * does not empty the row, so Clear has to come first when it is filled again.
 */
using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Monetization.Coupon;
using Oskavel.Game.Monetization.Shop.Items;
using Oskavel.Game.Monetization.Shop.Products;
using Oskavel.Game.Rewards.Chests.Reveal;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Widgets;

namespace Oskavel.Game.Monetization.Shop.Ui.Items;

/// <summary>The row of the resources that a product gives, with plus signs between them.</summary>
public sealed class ShopItemsUIContainer : Component
{
    private const int ShortenAtLength = 4;

    private float IconSide { get; init; }

    private UiNode Row => (UiNode)Object;

    public static ShopItemsUIContainer AddTo(UiNode parent, float iconSide) =>
        parent.AddRow("Items", spacing: iconSide / 10).Add(new ShopItemsUIContainer { IconSide = iconSide });

    /// <summary>Adds the product's items to the row. Items that unlock something are left to the caller to show.</summary>
    public void Init(IShopItemContainer container, string productId, ShopManager shopManager)
    {
        IReadOnlyList<ShopItem> items = container.GetItems();
        for (int i = 0; i < items.Count; i++)
        {
            if (items[i] is FeatureShopItem)
                continue;

            if (items[i] is GameResourceShopItem resource)
                CreateItem(resource, productId, shopManager);
            // The plus is decided by the item that follows, so none trails the last one. A
            // feature, a resource and another resource give two entries with one plus between
            // them.
            if (i + 1 < items.Count && items[i + 1] is GameResourceShopItem)
                Row.AddIcon("plus", IconSide * 0.3f, Theme.Current.Small.Color);
        }
    }

    public void Clear() => Row.DestroyAllChildren(isImmediate: false);

    private void CreateItem(GameResourceShopItem item, string productId, ShopManager shopManager)
    {
        // The height of 1.6 sides is the icon's 1 plus the label's 0.6. With a side of 46 that is
        // 73.6, or 46 and 27.6, so the two do not overlap.
        UiNode entry = Row.AddChild(new UiNode(item.ResourceType.ToString()) { SizeDelta = IconSide * new Vector2(1.25f, 1.6f) });
        Image icon = entry.AddIcon("gift", IconSide);
        icon.Node.At(Align.Top, new Vector2(IconSide));
        icon.Sprite = ConfigAssets.Get<GameResourceShopConfig>().GetSprite(item.ResourceType, UISetTypes.Contemporary);
        // Only a plain sprite takes the resource's tint; others, or a missing one, keep the icon's
        // colour.
        if (icon.Sprite?.IsPlain == true)
            icon.Color = ConfigAssets.Get<ChestViewConfig>().GetResourceTint(item.ResourceType);

        Label amount = entry.AddFittedText(Theme.Current.Heading with { Size = IconSide * 0.48f });
        amount.Node.AlongBottom(IconSide * 0.6f);
        amount.Text = item.Amount.UIFormat(ShortenAtLength);
        GoldenCouponPrice.AddTo(amount, growing: entry).Init(productId, item, shopManager);
    }
}
