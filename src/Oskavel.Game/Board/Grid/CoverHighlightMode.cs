namespace Oskavel.Game.Board.Grid;

/// <summary>The areas that light up when a tile that is not placed yet would join them.</summary>
public enum CoverHighlightMode
{
    None = 0,

    /// <summary>Those with a production tile.</summary>
    Production = 1,

    All = 2,
}
