using System.Numerics;
using System.Runtime.CompilerServices;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Core;

namespace Oskavel.Game.Board.Geometry;

public static class TriCoordExt
{
    /// <summary>Shows developers the rim of a triangle, moved by an offset, for so many seconds.</summary>
    public static void DrawTri(this TriTile triTile, TriGridLayout layout, Vector3 offset, Color color, float time)
    {
        InlineArray3<Vector2> corners = layout.GetTriangleCornersPositions(triTile);
        DebugExt.DrawOutline(corners, offset, color, time);
    }
}
