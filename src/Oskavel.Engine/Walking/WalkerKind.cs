namespace Oskavel.Engine.Walking;

/// <summary>What a kind of walker needs of the ground. Each surface is made for one kind, and only that kind walks on it.</summary>
/// <param name="Radius">How far it keeps from the surface's edge.</param>
/// <param name="MaxSlope">Degrees; steeper faces are walls.</param>
/// <param name="MaxStep">Heights between neighbouring faces that it climbs.</param>
public sealed record WalkerKind(string Name, float Radius = 0.1f, float MaxSlope = 45f, float MaxStep = 0.2f);
