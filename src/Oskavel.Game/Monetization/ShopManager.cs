using Oskavel.Engine.Streams;
using Oskavel.Game.Core;

namespace Oskavel.Game.Monetization;

/// <summary>Sells what the player can buy.</summary>
public sealed class ShopManager : ManagerBase<ShopConfig>
{
    private readonly ReactiveValue<bool> _isInitialized = new();

    /// <summary>There is something to buy.</summary>
    public ReadOnlyReactiveValue<bool> IsInitialized => _isInitialized;

    /// <summary>Popups may sell something too.</summary>
    public bool IsPopupOfferEnable() => false;

    /// <summary>Scrolls to a section.</summary>
    public void ShowKit(ShopKitProductsTypes kit)
    {
    }
}
