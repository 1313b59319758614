/*
 * Holds the state of one living particle, which its system ages, moves and copies by value.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;

namespace Oskavel.Engine.Effects;

internal struct Particle
{
    public Vector3 Position;
    public Vector3 Velocity;
    public float Age;
    public float Life;
    public float Size;
    public float Rotation;
    public float Spin;
    public Color Color;
}
