using Oskavel.Game.Board.Geometry;

namespace Oskavel.Game.Features.BoardEffects;

/// <summary>A place of the board and the effects on it.</summary>
public readonly record struct BoardUpdateData(HexCoord HexCoord, Hex Hex);
