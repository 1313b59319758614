using Newtonsoft.Json;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art;
using Oskavel.Game.Art.Recipes;
using Oskavel.Game.Core;
using Oskavel.Game.Features.SpecialTiles;
using Oskavel.Game.Levels;

namespace Oskavel.Game.Board.Model;

/// <summary>What belongs to one biome.</summary>
public sealed class BiomeConfig
{
    public BiomeTypes BiomeType { get; set; }

    public IReadOnlyList<LevelTypeSettings> LevelSettings { get; set; } = [];

    /// <summary>The unique tiles where the remote settings say nothing about them.</summary>
    public IReadOnlyList<UniqueTile> UniqueTiles { get; set; } = [];

    /// <summary>The templates, which are made by code where no others are given. A biome without any can't be played.</summary>
    [JsonIgnore]
    public VisualPrefabsContainer VisualPrefabs
    {
        get => field ??= BiomeArt.Of(BiomeType)?.Templates ?? new VisualPrefabsContainer();
        set;
    }

    public LevelTypeSettings? GetLevelTypeSettings(LevelTypes levelType)
    {
        LevelTypeSettings? settings = LevelSettings.FirstOrDefault(settings => settings.LevelType == levelType);
        settings?.EnvironmentPrefab ??= BiomeArt.Of(BiomeType)?.Environment;
        return settings;
    }

    public Color GetBackgroundColor(LevelTypes levelType) => GetLevelTypeSettings(levelType)?.BackgroundColor ?? Palette.Missing;

    public Color GetLockedAreaColor(LevelTypes levelType) => GetLevelTypeSettings(levelType)?.LockedAreaBaseColor ?? Palette.Missing;

    public IReadOnlyList<UniqueTile> GetUniqueTiles() =>
        (QuendleExt.IsQuendleEnabled ? QuendleExt.GetQuendleGameConfig().GetUniqTiles(BiomeType) : null) ?? UniqueTiles;
}
