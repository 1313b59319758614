/*
 * Ties a span of level ids to its spawn pattern; where spans in a list overlap, the first one
 * wins.
 */
using Newtonsoft.Json;
using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Generation.Generator.Settings;

[JsonObject(ItemNullValueHandling = NullValueHandling.Ignore)]
public sealed class RangePatternSettings
{
    /// <summary>The first and the last level.</summary>
    public Vec2Int Range { get; set; }

    public FeatureSpawnPatternSettings FeatureSpawnPatternSettings { get; set; } = new();
}
