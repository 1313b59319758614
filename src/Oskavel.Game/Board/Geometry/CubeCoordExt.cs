/*
 * Converts cube to axial coordinates by dropping S, without checking the sum.
 */
namespace Oskavel.Game.Board.Geometry;

public static class CubeCoordExt
{
    public static HexCoord ToHexCoord(this CubeCoord coord) => new(coord.Q, coord.R);
}
