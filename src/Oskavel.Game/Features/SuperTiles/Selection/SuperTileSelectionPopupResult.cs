/*
 * Carries the chosen key out of the popup; null prints as empty text.
 */
namespace Oskavel.Game.Features.SuperTiles.Selection;

public sealed record SuperTileSelectionPopupResult(string? ChosenKey)
{
    public override string ToString() => ChosenKey ?? "";
}
