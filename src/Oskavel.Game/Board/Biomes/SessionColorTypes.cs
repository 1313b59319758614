/*
 * Numbers the colour slots that an EnvironmentColorData entry can fill.
 */
namespace Oskavel.Game.Board.Biomes;

public enum SessionColorTypes
{
    CameraBackground = 0,
    BoundHexBackground = 1,
    BoundHexCross = 2,
    BoundHexLocked = 3,
    BoundHexLockedCross = 4,
    BoundHexPin = 5,
}
