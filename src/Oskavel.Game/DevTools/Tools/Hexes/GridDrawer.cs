using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Geometry;

namespace Oskavel.Game.DevTools.Tools.Hexes;

/// <summary>Describes a patch of the grid for a tool that draws it.</summary>
public sealed class GridDrawer : Component
{
    /// <summary>Columns and rows.</summary>
    public Vector2Int GridSize { get; init; } = new(5, 5);

    public HexCoord GridOffset { get; init; }

    /// <summary>Whether the offset is the middle of the patch, not its first hex.</summary>
    public bool Centerize { get; init; } = true;
}
