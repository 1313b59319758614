/*
 * Identifies a level together with its id, so types can share ids.
 */
namespace Oskavel.Game.Levels;

public enum LevelTypes
{
    Main = 0,
    Extra = 1,
    Endless = 2,
    Bonus = 3,
    Predefined = 4,
}
