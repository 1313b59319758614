namespace Oskavel.Game.Ui.Screens.Offers;

/// <param name="Earned">Called in the moment in which the tiles are paid for; the popup closes after it.</param>
public sealed record TilesAddPopupArgs(int Tiles, Action? Earned = null);
