/*
 * Selects a point's look and counter; ConvertSessionResource falls back to the value 0.
 */
namespace Oskavel.Game.Ui.Framework.MovingPoints;

/// <summary>What flies to a counter.</summary>
public enum MovingPointTypes
{
    Star = 0,
    Tile = 1,
    Key = 2,
    Unique = 3,
    Soft = 4,
    Hard = 5,
    Skip = 6,
    SessionSoft = 7,
    Bonus = 8,
    Chameleon = 9,
}
