/*
 * Names the axis of a move; diagonals and no direction share None.
 */
namespace Oskavel.Game.Core.Numbers;

public enum DirectionTypes
{
    None = 0,
    Horizontal = 1,
    Vertical = 2,
}
