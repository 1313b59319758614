using System.Numerics;

namespace Oskavel.Engine.Walking;

/// <summary>A path over a surface, from its start through the corners to its end. An invalid one has no corners.</summary>
public sealed record WalkPath(WalkPathStatus Status, IReadOnlyList<Vector3> Corners)
{
    public static readonly WalkPath Invalid = new(WalkPathStatus.Invalid, []);

    public float Length
    {
        get
        {
            float length = 0;
            for (int i = 1; i < Corners.Count; i++)
                length += Vector3.Distance(Corners[i - 1], Corners[i]);
            return length;
        }
    }
}
