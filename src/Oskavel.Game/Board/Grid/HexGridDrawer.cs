using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Board.Grid;

/// <summary>For developers: outlines a block of hexes around the origin with debug lines when it is enabled.</summary>
public sealed class HexGridDrawer : Component
{
    private const float Duration = 10;

    /// <summary>Columns and rows.</summary>
    public Vector2Int GridSize { get; init; }

    protected override void OnEnable()
    {
        for (int row = 0; row < GridSize.Y; row++)
        {
            for (int column = 0; column < GridSize.X; column++)
            {
                var hex = new HexCoord(column - GridSize.X / 2, row - GridSize.Y / 2);
                for (int corner = 0; corner < 6; corner++)
                    DebugLines.Draw(hex.Corner(corner).ConvertToVector3(), hex.Corner(corner + 1).ConvertToVector3(), Color.White, Duration);
            }
        }
    }
}
