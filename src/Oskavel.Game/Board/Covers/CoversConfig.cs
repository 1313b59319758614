using System.Runtime.Serialization;
using Newtonsoft.Json;
using Oskavel.Game.Board.Biomes;

namespace Oskavel.Game.Board.Covers;

/// <summary>The biomes, and the rules by which their covers go together.</summary>
public sealed class CoversConfig
{
    private const int LongestConversion = 100;

    /// <summary>The shapes that templates may have besides Solid.</summary>
    public IReadOnlyList<CoverShapeTypes> AllowedCoverShapes { get; set; } = [];

    public IReadOnlyList<ShapeCompatibility> ShapeCompatibilities { get; set; } = [];

    public IReadOnlyList<BiomeConfig> BiomeConfigs { get; set; } = [];

    /// <summary>The first rule for a cover is the one that applies.</summary>
    public IReadOnlyList<CoverTypeConvertRule> ConvertRules { get; set; } = [];

    /// <summary>The cover where no conversion leads to an allowed one.</summary>
    public CoverTypes FallbackConvertRule { get; set; } = CoverTypes.Town;

    /// <summary>The order in which the covers around a vertex decide what stands on it.</summary>
    public IReadOnlyList<CoverTypes> HeightPriority { get; set; } = [];

    [JsonIgnore]
    public CoverMeshConfig CoverMeshConfig { get; } = new();

    public BiomeConfig? GetBiomeConfig(BiomeTypes biomeType) => BiomeConfigs.FirstOrDefault(biome => biome.BiomeType == biomeType);

    /// <summary>The biome whose table lists the unique tile; null if no table does.</summary>
    public BiomeTypes? GetBiomeOfUniqueTile(string unlockKey) =>
        BiomeConfigs.FirstOrDefault(biome => biome.GetUniqueTiles().Any(tile => tile.UnlockKey == unlockKey))?.BiomeType;

    public IReadOnlyList<CoverShapeTypes>? GetCompatibleShapes(CoverShapeTypes baseShape) =>
        ShapeCompatibilities.FirstOrDefault(shapes => shapes.BaseShape == baseShape)?.CompatibleShapes;

    /// <summary>The place of a cover in the order; one that is not listed ranks with the first.</summary>
    public int GetCoverTypePriority(CoverTypes coverType)
    {
        for (int i = 0; i < HeightPriority.Count; i++)
        {
            if (HeightPriority[i] == coverType)
                return i;
        }

        return 0;
    }

    /// <summary>The cover itself when it is allowed, else the first allowed one that the rules turn it into.</summary>
    public CoverTypes GetValidCoverType(CoverTypes coverType, IReadOnlyCollection<CoverTypes> validCoverTypes)
    {
        CoverTypes current = coverType;
        for (int i = 0; i < LongestConversion; i++)
        {
            if (validCoverTypes.Contains(current))
                return current;
            if (ConvertRules.FirstOrDefault(rule => rule.From == current) is not { } next)
                break;
            current = next.To;
        }

        return FallbackConvertRule;
    }

    [OnDeserialized]
    private void AddUnlistedBiomes(StreamingContext context) =>
        BiomeConfigs = BiomeFiles.Complete(BiomeConfigs, config => config.BiomeType, (first, biome) => new BiomeConfig
        {
            BiomeType = biome,
            LevelSettings =
            [
                .. first.LevelSettings.Select(settings => new LevelTypeSettings
                {
                    LevelType = settings.LevelType,
                    BackgroundColor = settings.BackgroundColor,
                    LockedAreaBaseColor = settings.LockedAreaBaseColor,
                }),
            ],
        });
}
