using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Monetization;

/// <summary>The shop over any other screen. It is opened at one of its sections.</summary>
public class ShopPopup : PopupWithData<ShopKitProductsTypes>
{
    public override void SetData(ShopKitProductsTypes data)
    {
    }
}
