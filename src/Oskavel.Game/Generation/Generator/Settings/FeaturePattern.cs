namespace Oskavel.Game.Generation.Generator.Settings;

/// <summary>The feature that gives the next special tile, and after how many turns.</summary>
public readonly record struct FeaturePattern(int TurnsBeforeFeatureSpawn, FeatureTypes FeatureType);
