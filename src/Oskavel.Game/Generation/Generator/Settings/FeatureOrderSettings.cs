namespace Oskavel.Game.Generation.Generator.Settings;

/// <summary>When a feature is asked for a tile: the lower, the earlier.</summary>
public readonly record struct FeatureOrderSettings(FeatureTypes FeatureType, int Order);
