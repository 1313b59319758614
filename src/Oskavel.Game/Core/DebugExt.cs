using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Core;

public static class DebugExt
{
    private const int FewestSegments = 3;

    /// <summary>Shows developers a circle that lies flat around a point, for this frame.</summary>
    public static void DrawCircle(Vector3 centerPos, float radius, int segCount, Color color)
    {
        int count = Math.Max(FewestSegments, segCount);
        Quaternion step = Rotations.AboutY(360f / count);
        Vector3 arm = Vector3.UnitX * radius;
        for (int i = 0; i < count; i++)
        {
            Vector3 next = Vector3.Transform(arm, step);
            DebugLines.Draw(centerPos + arm, centerPos + next, color);
            arm = next;
        }
    }

    /// <summary>Shows developers a closed outline that lies flat on the ground, moved by an offset, for so many seconds.</summary>
    public static void DrawOutline(ReadOnlySpan<Vector2> corners, Vector3 offset, Color color, float seconds)
    {
        Vector3 from = corners[^1].ConvertToVector3() + offset;
        foreach (Vector2 corner in corners)
        {
            Vector3 to = corner.ConvertToVector3() + offset;
            DebugLines.Draw(from, to, color, seconds);
            from = to;
        }
    }
}
