using System.Numerics;
using Oskavel.Engine.Numerics;

namespace Oskavel.Engine.Effects;

/// <summary>Where particles are born and which way they set out, in the space of their system.</summary>
public interface IEmission
{
    (Vector3 Position, Vector3 Direction) Draw(RandomSource random);
}
