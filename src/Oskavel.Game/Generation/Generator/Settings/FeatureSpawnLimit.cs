namespace Oskavel.Game.Generation.Generator.Settings;

/// <summary>How many tiles a feature may give in one level.</summary>
public readonly record struct FeatureSpawnLimit(FeatureTypes FeatureType, int LimitCount);
