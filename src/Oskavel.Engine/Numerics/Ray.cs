using System.Numerics;

namespace Oskavel.Engine.Numerics;

/// <summary>A half line; the direction has length 1.</summary>
public readonly record struct Ray(Vector3 Origin, Vector3 Direction)
{
    public Vector3 At(float distance) => Origin + Direction * distance;

    /// <summary>Where the ray meets the horizontal plane at a height; false when it runs along it or away from it.</summary>
    public bool TryHitHeight(float height, out Vector3 point)
    {
        float distance = (height - Origin.Y) / Direction.Y;
        point = At(distance);
        return float.IsFinite(distance) && distance >= 0;
    }
}
