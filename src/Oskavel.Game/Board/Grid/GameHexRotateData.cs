using Oskavel.Game.Board.Geometry;

namespace Oskavel.Game.Board.Grid;

/// <summary>The tile that is being placed has been turned.</summary>
public readonly record struct GameHexRotateData(HexCoord HexCoord, int SextantRotation, int PrevSextantRotation);
