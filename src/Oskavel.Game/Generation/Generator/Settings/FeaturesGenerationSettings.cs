using Newtonsoft.Json;
using Oskavel.Game.Levels;

namespace Oskavel.Game.Generation.Generator.Settings;

/// <summary>How special tiles are kept apart, by levels. The first entry that holds a level counts.</summary>
[JsonObject(ItemNullValueHandling = NullValueHandling.Ignore)]
public sealed class FeaturesGenerationSettings
{
    public List<LevelGenerationSettings> LevelSettings { get; set; } = [];

    /// <summary>The turns that have to pass after a special tile; 0 where nothing is set.</summary>
    public int GetSpecialDelay(LevelTypes levelType, int levelId, int specialTilesCount)
    {
        List<int>? delays = LevelSettings
            .Find(level => level.LevelType.Contains(levelType) && level.IdFrom <= levelId && levelId <= level.IdTo)?.Delays;
        return delays is { Count: > 0 } ? delays[Math.Min(specialTilesCount, delays.Count - 1)] : 0;
    }
}
