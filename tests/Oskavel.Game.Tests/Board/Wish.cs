using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;

namespace Oskavel.Game.Tests.Board;

/// <summary>A grid user that wants one cover wherever it is registered.</summary>
public sealed class Wish(CoverTypes cover) : IGridUser
{
    public IEnumerable<HexCoord> GetAllUserHexes() => [];

    public CoverTypes GetCoverTypeInWorldPos(HexCoord worldHexCoord) => cover;
}
