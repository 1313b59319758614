using Oskavel.Game.Monetization.Shop.Ui.Items;

namespace Oskavel.Game.Monetization.Shop.Ui;

/// <summary>The kinds of <see cref="ShopItemUI"/> that content can choose for a product.</summary>
public enum ShopItemViews
{
    Resource,
    SpecialOffer,
    StarterPack,
    Chest,
}
