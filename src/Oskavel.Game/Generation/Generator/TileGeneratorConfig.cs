using Newtonsoft.Json;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Core.RemoteSettings;
using Oskavel.Game.Generation.Generator.Settings;
using Oskavel.Game.Levels;

namespace Oskavel.Game.Generation.Generator;

/// <summary>
/// How the generator chooses among common and special tiles. Remote settings can replace each list; the first value read is
/// cached for the whole run.
/// </summary>
public sealed class TileGeneratorConfig : ManagerConfigBase
{
    [JsonProperty("CurrentGenerator")]
    private readonly GeneratorTypes _currentGenerator = GeneratorTypes.Classic;

    [JsonProperty("IsPatternOn")]
    private readonly bool _isPatternOn = true;

    [JsonProperty("IsGlobalFallbackEnabled")]
    private readonly bool _isGlobalFallbackEnabled = true;

    [JsonProperty("GlobalFallbackType")]
    private readonly FeatureTypes _globalFallbackType = FeatureTypes.None;

    private List<PatternSettings>? _patternsInUse;
    private List<FeatureOrderSettings>? _ordersInUse;
    private FeaturesGenerationSettings? _generationSettingsInUse;

    /// <summary>How often a common tile is thrown away before the simplest one is taken.</summary>
    public int MaxRandTriesCount { get; set; } = 10;

    /// <summary>From how many of the last tiles a new one has to differ.</summary>
    public int UniqQueueLen { get; set; } = 3;

    /// <summary>Special tiles by pattern, for each type and range of levels.</summary>
    public List<PatternSettings> FeaturesPatterns { get; set; } = [];

    /// <summary>The patterns of all other levels, in turn.</summary>
    public List<FeatureSpawnPatternSettings> CyclePatternSettings { get; set; } = [];

    public List<FeatureOrderSettings> DefaultFeatureOrderSettings { get; set; } = [];

    [JsonProperty("FeaturesGenerationSettings")]
    public FeaturesGenerationSettings DefaultFeaturesGenerationSettings { get; set; } = new();

    /// <summary>The first one is used for those that are missing.</summary>
    [JsonIgnore]
    public IReadOnlyList<GeneratorEntry> Generators { get; set; } =
    [
        GeneratorEntry.Of<ClassicGenerator>(GeneratorTypes.Classic),
        GeneratorEntry.Of<PredefinedGenerator>(GeneratorTypes.Predefined),
        GeneratorEntry.Of<CreativeGenerator>(GeneratorTypes.Creative),
        GeneratorEntry.Of<Jan2024Generator>(GeneratorTypes.Jan2024),
        GeneratorEntry.Of<RandomGenerator>(GeneratorTypes.Random),
    ];

    [JsonIgnore]
    public GeneratorTypes CurrentGenerator => (GeneratorTypes?)Remote?.game_generator_type ?? _currentGenerator;

    /// <summary>Whether patterns tell which special tile comes when. Otherwise the features are asked in order.</summary>
    [JsonIgnore]
    public bool IsPatternOn => Remote?.game_tile_generator_pattern_enable.IsOn() ?? _isPatternOn;

    /// <summary>Whether another feature is asked when the one of the pattern has no tile.</summary>
    [JsonIgnore]
    public bool IsGlobalFallbackEnabled => Remote?.game_tile_generator_global_fallback_enabled.IsOn() ?? _isGlobalFallbackEnabled;

    [JsonIgnore]
    public FeatureTypes GlobalFallbackType =>
        (FeatureTypes?)Remote?.game_tile_generator_global_fallback_type ?? _globalFallbackType;

    [JsonIgnore]
    public FeaturesGenerationSettings FeaturesGenerationSettings
    {
        get
        {
            if (_generationSettingsInUse != null)
                return _generationSettingsInUse;

            var remote = RemoteRecords.Read<FeaturesGenerationSettings>(Settings.game_generator_features_gen_settings);
            GameDebug.LogWarning($"Using {(remote == null ? "BuiltIn" : "remote")} FeaturesGenerationSettings data");
            return _generationSettingsInUse = remote ?? DefaultFeaturesGenerationSettings;
        }
    }

    private static QuendleGameConfig Settings => QuendleExt.GetQuendleGameConfig();

    /// <summary>The authored patterns, whatever remote settings say.</summary>
    public IReadOnlyList<PatternSettings> GetDefaultPatternSettings() => FeaturesPatterns;

    /// <summary>Takes a copy in place of the authored patterns.</summary>
    public void SetPatternSettings(IEnumerable<PatternSettings> patterns) => FeaturesPatterns = [.. patterns];

    /// <summary>Takes a copy in place of the authored order.</summary>
    public void SetOrderSettings(IEnumerable<FeatureOrderSettings> orders) => DefaultFeatureOrderSettings = [.. orders];

    public IReadOnlyList<PatternSettings> GetFeatureSpawnPatterns() => _patternsInUse ??=
        RemoteRecords.Read<List<PatternSettings>>(Settings.game_tile_generator_patterns) ?? FeaturesPatterns;

    public IReadOnlyList<FeatureOrderSettings> GetFeatureOrderSettings() => _ordersInUse ??=
        RemoteRecords.Read<List<FeatureOrderSettings>>(Settings.game_tile_generator_feature_order) ?? DefaultFeatureOrderSettings;

    /// <summary>Features that are not listed come last.</summary>
    public int GetFeatureOrder(FeatureTypes featureType)
    {
        foreach (FeatureOrderSettings settings in GetFeatureOrderSettings())
        {
            if (settings.FeatureType == featureType)
                return settings.Order;
        }

        return int.MaxValue;
    }

    /// <param name="counter">The special tiles that the level has had.</param>
    public FeatureSpawnPatternSettings? GetFeatureSpawnPatternSettings(int counter, int levelId, LevelTypes levelType) =>
        GetFeatureSpawnPatterns().FirstOrDefault(patterns => patterns.LevelType == levelType)
            ?.RangeLevelSettings.Find(levels => levels.Range.IsInRange(levelId))
            ?.FeatureSpawnPatternSettings
        ?? (CyclePatternSettings.Count > 0 ? CyclePatternSettings[counter % CyclePatternSettings.Count] : null);

    /// <summary>The next special tile; null where no patterns are set.</summary>
    public FeaturePattern? GetFeaturePatternById(int counter, int levelId, LevelTypes levelType) =>
        GetFeatureSpawnPatternSettings(counter, levelId, levelType)?.FeaturesPatterns is { Count: > 0 } patterns
            ? patterns[counter % patterns.Count]
            : null;

    /// <summary>The most tiles that a feature may give in the level.</summary>
    public int GetFeatureSpawnLimit(int counter, int levelId, LevelTypes levelType, FeatureTypes featureType)
    {
        foreach (FeatureSpawnLimit limit in GetFeatureSpawnPatternSettings(counter, levelId, levelType)?.FeaturesSpawnLimits ?? [])
        {
            if (limit.FeatureType == featureType)
                return limit.LimitCount;
        }

        return int.MaxValue;
    }

    public ITemplate<GeneratorBase> GetGenerator(GeneratorTypes type)
    {
        if (Generators.FirstOrDefault(entry => entry.Type == type) is { } found)
            return found.Template;

        Log.Error($"There is no generator of type {type}: {Generators[0].Type} is used.");
        return Generators[0].Template;
    }
}
