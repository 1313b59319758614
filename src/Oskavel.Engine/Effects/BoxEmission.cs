/*
 * Scales a random offset of up to half a unit on each axis by the size, which puts Center in the
 * middle; Direction isn't normalized, so its length multiplies the particle's speed.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;

namespace Oskavel.Engine.Effects;

/// <summary>Emits from anywhere in a box, all in the same direction.</summary>
public sealed class BoxEmission(Vector3 size) : IEmission
{
    public Vector3 Center { get; set; }
    public Vector3 Size { get; set; } = size;
    public Vector3 Direction { get; set; } = Vector3.UnitY;

    public (Vector3 Position, Vector3 Direction) Draw(RandomSource random)
    {
        var place = new Vector3(random.Range(-0.5f, 0.5f), random.Range(-0.5f, 0.5f), random.Range(-0.5f, 0.5f));
        return (Center + place * Size, Direction);
    }
}
