using Oskavel.Game.Board.Geometry;

namespace Oskavel.Game.Features.SuperTiles;

/// <param name="Key">The id of the blueprint.</param>
/// <param name="GridPos">The place whose tile finished it.</param>
public readonly record struct SuperTileCompletionData(string Key, HexCoord GridPos);
