using System.Numerics;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;

namespace Oskavel.Game.Board.Model;

/// <summary>A hex that belongs to a place of the board.</summary>
public abstract class GridHexBase : HexBase
{
    public HexCoord GridPos { get; private set; }

    /// <summary>The centre of its place. While the hex is lifted or dropped, it is somewhere else itself.</summary>
    public Vector3 WorldPos { get; private set; }

    /// <summary>There from the moment that the board has put it on its place.</summary>
    public GridBehaviour Board { get; private set; } = null!;

    public abstract GridHexTypes GetGriHexType();

    public virtual void Init(HexCoord hexCoord, GridBehaviour gridBeh)
    {
        GridPos = hexCoord;
        WorldPos = hexCoord.WorldPosition();
        Board = gridBeh;
    }
}
