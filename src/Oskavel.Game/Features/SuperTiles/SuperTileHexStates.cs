namespace Oskavel.Game.Features.SuperTiles;

/// <summary>How one hex of a blueprint stands with the board.</summary>
public enum SuperTileHexStates
{
    Empty = 0,

    /// <summary>Its tile has the required cover, or is the pending one.</summary>
    Success = 1,

    /// <summary>Views have a look for it; the rules never assign it.</summary>
    Busy = 2,

    /// <summary>It belongs to another super tile, or its tile can't serve.</summary>
    Forbidden = 3,
}
