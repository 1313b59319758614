namespace Oskavel.Game.Board.Grid;

/// <summary>When the pieces of tiles take a level from like neighbours.</summary>
public enum UpgradeModes
{
    None = 0,

    /// <summary>While a tile is put down and turned.</summary>
    Instant = 1,

    /// <summary>When a tile is placed.</summary>
    Placement = 2,
}
