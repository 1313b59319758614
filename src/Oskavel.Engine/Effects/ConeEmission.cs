using System.Numerics;
using Oskavel.Engine.Numerics;

namespace Oskavel.Engine.Effects;

/// <summary>Emits upwards from a disc on the ground, tilted more towards the rim.</summary>
/// <param name="angle">Degrees from the upright at the rim.</param>
public sealed class ConeEmission(float angle, float radius = 0) : IEmission
{
    public Vector3 Center { get; set; }
    public float Angle { get; set; } = angle;
    public float Radius { get; set; } = radius;

    public (Vector3 Position, Vector3 Direction) Draw(RandomSource random)
    {
        Vector2 place = random.InsideUnitDisc();
        Vector2 slant = place * MathF.Tan(Math.Clamp(Angle, 0, 89) * Rotations.DegreesToRadians);
        return (
            Center + new Vector3(place.X, 0, place.Y) * Radius,
            Vector3.Normalize(new Vector3(slant.X, 1, slant.Y)));
    }
}
