using Newtonsoft.Json;
using Oskavel.Game.Levels;

namespace Oskavel.Game.Generation.Generator.Settings;

/// <summary>The patterns for the levels of a type.</summary>
[JsonObject(ItemNullValueHandling = NullValueHandling.Ignore)]
public sealed class PatternSettings
{
    public LevelTypes LevelType { get; set; }
    public List<RangePatternSettings> RangeLevelSettings { get; set; } = [];
}
