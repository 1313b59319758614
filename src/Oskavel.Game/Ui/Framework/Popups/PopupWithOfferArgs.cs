using Oskavel.Game.Monetization.Shop.Products;

namespace Oskavel.Game.Ui.Framework.Popups;

/// <summary>What a popup is opened with that may sell something too.</summary>
public abstract class PopupWithOfferArgs : PopupArgs
{
    public bool IsOfferEnable { get; init; }

    public ShopProduct? ShopProduct { get; init; }
}
