using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Core.Numbers;

/// <summary>A pair of floats that records hold, mostly as a range from X to Y. Pairs are equal when they nearly are.</summary>
public readonly record struct Vec2(float X, float Y)
{
    public bool Equals(Vec2 other) => Floats.Approximately(X, other.X) && Floats.Approximately(Y, other.Y);

    public override int GetHashCode() => (X, Y).GetHashCode();
}
