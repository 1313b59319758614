using Oskavel.Game.Board.Covers;

namespace Oskavel.Game.Generation;

/// <summary>A sector of a tile. Sectors with the same group form one piece.</summary>
public readonly record struct HexTileSector(CoverTypes CoverType, int GroupID);
