namespace Oskavel.Game.Board.Geometry;

/// <summary>Where a hex is shown.</summary>
public enum HexPlaces
{
    /// <summary>Nowhere: it waits in a pool.</summary>
    Pool = 0,

    TileHand = 1,

    /// <summary>On the board, and can still be turned and taken back.</summary>
    Placing = 2,

    /// <summary>Placed on the board.</summary>
    Field = 3,

    /// <summary>In a popup or another picture of the interface.</summary>
    Preview = 4,
}
