/*
 * Hands its cover to the builder on a click; its look is set once, on waking, as the cover stays
 * fixed.
 */
using Oskavel.Game.Board.Covers;

namespace Oskavel.Game.DevTools.Tools.TileBuilding;

/// <summary>Gives all six sides one cover.</summary>
public sealed class SetAllCoverTypeButton(TileBuilder tileBuilder, CoverTypes coverType) : CoverTypeButton
{
    protected override void OnClick() => tileBuilder.SetAllTCoverType(coverType);

    protected override void OnWake() => UpdateVisual(coverType);
}
