using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;

namespace Oskavel.Game.Board.Grid;

/// <summary>A tile has been put on the board.</summary>
/// <param name="IsMoving">The player has moved it there from another slot.</param>
public readonly record struct GameHexRegisterData(HexCoord HexCoord, bool IsMoving, GameHex GameHex);
