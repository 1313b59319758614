using Oskavel.Game.Board.Model;

namespace Oskavel.Game.Board.Grid;

/// <summary>Something that claims places of the board and wants certain covers there.</summary>
public interface IGridUser
{
    /// <summary>Every place that it claims.</summary>
    IEnumerable<HexCoord> GetAllUserHexes();

    /// <summary>The cover that it wants at a place; None and Any stand for no wish.</summary>
    CoverTypes GetCoverTypeInWorldPos(HexCoord worldHexCoord);
}
