/*
 * Makes a HexCoord from a CubeCoord's Q and R alone.
 */
namespace Oskavel.Game.Board.Model;

public static class CubeCoordExt
{
    public static HexCoord ToHexCoord(this CubeCoord coord) => new(coord.Q, coord.R);
}
