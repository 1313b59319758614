using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.DevTools.Tools.Hexes;

internal static class DebugRay
{
    /// <summary>Shows a line that points up from a point of the ground plane.</summary>
    public static void Up(Vector2 point, Color color, float seconds = 5)
    {
        Vector3 foot = point.ConvertToVector3();
        DebugLines.Draw(foot, foot + Vector3.UnitY, color, seconds);
    }
}
