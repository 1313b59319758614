using System.Numerics;
using Oskavel.Engine.Numerics;

namespace Oskavel.Engine.Effects;

/// <summary>Emits from one point in all directions.</summary>
public sealed class PointEmission : IEmission
{
    public Vector3 Center { get; set; }

    public (Vector3 Position, Vector3 Direction) Draw(RandomSource random) => (Center, random.Direction());
}
