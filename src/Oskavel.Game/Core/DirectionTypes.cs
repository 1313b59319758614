/*
 * Names one of two axes, or none, which is the default.
 */
namespace Oskavel.Game.Core;

public enum DirectionTypes
{
    None = 0,
    Horizontal = 1,
    Vertical = 2,
}
