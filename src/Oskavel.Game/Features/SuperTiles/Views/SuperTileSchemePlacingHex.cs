using Oskavel.Game.Board.Geometry;

namespace Oskavel.Game.Features.SuperTiles.Views;

/// <summary>A hex of a blueprint that is being positioned.</summary>
public sealed class SuperTileSchemePlacingHex(SuperTile superTile, HexCoord localHexCoord) : SuperTileSchemeHexBase(superTile, localHexCoord);
