/*
 * Tells two kinds of cover upgrade apart; a default value means NeighboursCount.
 */
namespace Oskavel.Game.Board.Grid;

public enum CoverUpgradeTypes
{
    NeighboursCount = 0,
    EdgeDistance = 1,
}
