/*
 * Shows a blueprint that is neither placed nor completed, with placing hexes, a line outline and a
 * connection line. The base view calls Redraw after model updates that pass IsShownFor.
 */
using Oskavel.Game.Board.Geometry;

namespace Oskavel.Game.Features.SuperTiles.Views;

/// <summary>The blueprint while the player still moves and turns it.</summary>
public sealed class SuperTilePlacingView(SuperTile superTile) : SuperTileSchemeViewBase(superTile)
{
    private SuperTileConnection Connection => field ??= VisualRoot.AddChild("Connection").Add<SuperTileConnection>();

    protected override bool IsShownFor(SuperTileModel model) => !model.IsPlaced && !model.IsCompleted.Value;

    protected override SuperTileSchemeHexBase CreateHex(HexCoord local) => new SuperTileSchemePlacingHex(SuperTile, local);

    protected override HexAreaOutlineBase CreateOutline() => new HexAreaOutline();

    protected override void Redraw(SuperTileModel model)
    {
        base.Redraw(model);
        // Converted again on each redraw, so the line follows the current origin and rotation.
        Connection.Init(model.LocalConnections.Select(local => GridExt.LocalToWorld(local, model.Origin, model.SextantRotation)));
    }
}
