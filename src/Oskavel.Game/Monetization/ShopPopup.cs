using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Monetization;

/// <summary>Where the player buys things.</summary>
public sealed class ShopPopup : Popup;
