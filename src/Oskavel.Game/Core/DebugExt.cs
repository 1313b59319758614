using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;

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
}
