namespace Oskavel.Engine.Numerics;

/// <summary>A point of an authored curve, with its slope just before and just after it.</summary>
public readonly record struct CurveKey(float Time, float Value, float In = 0, float Out = 0);
