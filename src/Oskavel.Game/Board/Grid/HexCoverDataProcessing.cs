using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;

namespace Oskavel.Game.Board.Grid;

/// <summary>May return another tile in place of the one that a tap is about to put somewhere; null refuses the tap.</summary>
public delegate HexCoverData? HexCoverDataProcessing(HexCoord hexCoord, HexCoverData hexCoverData);
