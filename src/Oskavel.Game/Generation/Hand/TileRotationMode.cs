namespace Oskavel.Game.Generation.Hand;

/// <summary>Whether the tiles of the stack are turned like they are going to be placed.</summary>
public enum TileRotationMode
{
    Off = 0,
    Instant = 1,

    /// <summary>The current tile swings into each turn.</summary>
    Smooth = 2,
}
