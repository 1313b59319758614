using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Features.SpecialTiles;

/// <summary>On what terms a unique tile is offered.</summary>
public sealed class UniqueTilesUnlockPopupArgs : PopupWithOfferArgs;
