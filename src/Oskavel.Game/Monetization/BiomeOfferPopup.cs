using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Monetization;

/// <summary>Offers what belongs to a biome.</summary>
public abstract class BiomeOfferPopup : Popup;
