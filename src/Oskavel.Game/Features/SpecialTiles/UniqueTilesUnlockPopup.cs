using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Features.SpecialTiles;

/// <summary>Offers a unique tile that the player does not have yet.</summary>
public abstract class UniqueTilesUnlockPopup : Popup;
