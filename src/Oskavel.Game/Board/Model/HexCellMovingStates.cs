/*
 * Tells a hex cell in motion from one put down; the default value is Moving.
 */
namespace Oskavel.Game.Board.Model;

public enum HexCellMovingStates
{
    Moving = 0,
    Placed = 1,
}
