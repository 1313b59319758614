using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Art.Shapes;

/// <summary>One level of a turned shape: how high it lies, how far out, and in what colour.</summary>
internal readonly record struct Ring(float Height, float Radius, Color Color);
