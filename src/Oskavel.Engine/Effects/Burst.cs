namespace Oskavel.Engine.Effects;

/// <summary>Particles that are born all at once, that long after the start of each round.</summary>
public readonly record struct Burst(float Time, int Count);
