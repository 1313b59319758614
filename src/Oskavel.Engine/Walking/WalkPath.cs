using System.Numerics;

namespace Oskavel.Engine.Walking;

/// <summary>A path over a surface, from its start through the corners to its end. An invalid one has no corners.</summary>
public sealed record WalkPath(WalkPathStatus Status, IReadOnlyList<Vector3> Corners)
{
    public float Length => LengthOf(Corners);

    internal static float LengthOf(IReadOnlyList<Vector3> corners)
    {
        float length = 0;
        for (int i = 1; i < corners.Count; i++)
            length += Vector3.Distance(corners[i - 1], corners[i]);
        return length;
    }
}
