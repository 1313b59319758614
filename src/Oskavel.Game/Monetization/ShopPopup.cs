using Oskavel.Game.Monetization.Shop.Kits;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Monetization;

/// <summary>The shop over any other screen. It is opened at one of its sections.</summary>
public abstract class ShopPopup : PopupWithData<ShopKitProductsTypes>;
