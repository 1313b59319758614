using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;

namespace Oskavel.Game.Board.Grid;

/// <summary>Something that claims places of the board and wants certain covers there.</summary>
public interface IGridUser
{
    /// <summary>Every place that it claims.</summary>
    IEnumerable<HexCoord> GetAllUserHexes();

    /// <summary>The cover that it wants at a place; CoverTypes.None and Any mean no preference.</summary>
    CoverTypes GetCoverTypeInWorldPos(HexCoord worldHexCoord);
}
