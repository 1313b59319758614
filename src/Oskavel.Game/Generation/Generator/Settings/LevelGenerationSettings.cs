using Newtonsoft.Json;
using Oskavel.Game.Levels;

namespace Oskavel.Game.Generation.Generator.Settings;

/// <summary>For how many turns special tiles are held back after each other.</summary>
[JsonObject(ItemNullValueHandling = NullValueHandling.Ignore)]
public sealed class LevelGenerationSettings
{
    public List<LevelTypes> LevelType { get; set; } = [];
    public int IdFrom { get; set; }
    public int IdTo { get; set; }

    /// <summary>The turns by the number of special tiles that there were; the last one repeats.</summary>
    public List<int> Delays { get; set; } = [];
}
