namespace Oskavel.Game.Core.Numbers;

/// <summary>Directions as on a screen, laid on the ground: up is +z, right is +x.</summary>
public enum Directions
{
    None = 0,
    Left = 1,
    Right = 2,
    Up = 3,
    Down = 4,
    UpRight = 5,
    DownRight = 6,
    DownLeft = 7,
    UpLeft = 8,
}
