using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;

namespace Oskavel.Game.Board.Grid;

/// <summary>A tile has left the board.</summary>
/// <param name="SextantRotation">How far it was turned.</param>
/// <param name="IsErased">True for a placed tile, false for one that was taken back before it was placed.</param>
/// <param name="CoverTypes">One for each piece. The list is the tile's own and holds only until the event is over.</param>
public readonly record struct GameHexEraseData(
    HexCoord HexCoord, int SextantRotation, bool IsErased, IReadOnlyList<CoverTypes> CoverTypes);
