namespace Oskavel.Game.Features.SuperTiles;

/// <summary>How one hex of a blueprint stands with the board.</summary>
public enum SuperTileHexStates
{
    Empty = 0,

    /// <summary>Its tile has the required cover, or is the pending one.</summary>
    Success = 1,

    /// <summary>It lies under clouds or a lock, where the blueprint can't be placed.</summary>
    Busy = 2,

    /// <summary>It belongs to another super tile, or its tile can't serve.</summary>
    Forbidden = 3,
}
