using Oskavel.Engine.Scenes;
using Oskavel.Game.Monetization.Shop;
using Oskavel.Game.Monetization.Shop.Products;
using Oskavel.Game.Monetization.Store;

namespace Oskavel.Game.Monetization;

/// <summary>Shows a product, with what it costs.</summary>
public class ShopItemUI : Component
{
    /// <summary>The ways to pay; null where there is only one.</summary>
    protected QuenPayOptionButtons? QuenPayOptionButtons { get; init; }

    public ShopProduct? ShopProduct { get; private set; }

    public virtual void Init(ShopProduct shopProduct, ShopManager shop) => ShopProduct = shopProduct;

    public void UpdateQuenPayButtonPlacement(QuenPayOptionButtons.ItemPlacement placement) =>
        QuenPayOptionButtons?.Placement = placement;
}
