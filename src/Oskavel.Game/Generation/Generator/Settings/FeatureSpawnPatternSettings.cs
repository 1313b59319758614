using Newtonsoft.Json;

namespace Oskavel.Game.Generation.Generator.Settings;

/// <summary>The special tiles of a level, one after the other and then from the beginning.</summary>
[JsonObject(ItemNullValueHandling = NullValueHandling.Ignore)]
public sealed class FeatureSpawnPatternSettings
{
    /// <summary>A feature that is not listed has no limit.</summary>
    public List<FeatureSpawnLimit> FeaturesSpawnLimits { get; set; } = [];

    public List<FeaturePattern> FeaturesPatterns { get; set; } = [];
}
