using Newtonsoft.Json;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Core;
using Oskavel.Game.Features.Creatures;
using Oskavel.Game.Features.SpecialTiles;
using Oskavel.Game.Features.SpecialTiles.BonusTiles;
using Oskavel.Game.Features.SuperTiles.Blueprints;
using Oskavel.Game.Features.UniqueTiles.Landmarks;
using Oskavel.Game.Levels;

namespace Oskavel.Game.Board.Biomes;

/// <summary>What belongs to one biome.</summary>
public sealed class BiomeConfig
{
    /// <summary>Magenta, so that a colour that was not authored is noticed.</summary>
    private static readonly Color MissingColor = new(1, 0, 1);

    public BiomeTypes BiomeType { get; set; }

    public IReadOnlyList<LevelTypeSettings> LevelSettings { get; set; } = [];

    /// <summary>The unique tiles where the remote settings say nothing about them: those of its table, unless others are set.</summary>
    [JsonIgnore]
    public IReadOnlyList<UniqueTile> UniqueTiles
    {
        get => field ??= [.. LandmarkTable.Of(BiomeType).Select(row => row.ToUniqueTile())];
        set;
    }

    /// <summary>Templates to use instead of those of the biome's <see cref="IBiomeArt"/>; usually null.</summary>
    [JsonIgnore]
    public VisualPrefabsContainer? VisualPrefabs { get; set; }

    /// <summary>Its blueprints, read on first use.</summary>
    [JsonIgnore]
    public SuperTilesConfig SuperTilesConfig
    {
        get => field ??= SuperTilesConfig.Read(BiomeType);
        set;
    }

    /// <summary>Its bonus tiles: those that all biomes share, unless others are set.</summary>
    [JsonIgnore]
    public BonusTilesConfig BonusTilesConfig
    {
        get => field ??= ConfigAssets.Get<BonusTilesConfig>();
        set;
    }

    /// <summary>Its creatures: those of its table, unless others are set.</summary>
    [JsonIgnore]
    public BiomeLifeConfig LifeConfig
    {
        get => field ??= BiomeLifeConfig.Of(BiomeType);
        set;
    }

    public LevelTypeSettings? GetLevelTypeSettings(LevelTypes levelType) =>
        LevelSettings.FirstOrDefault(settings => settings.LevelType == levelType);

    public Color GetBackgroundColor(LevelTypes levelType) => GetLevelTypeSettings(levelType)?.BackgroundColor ?? MissingColor;

    public Color GetLockedAreaColor(LevelTypes levelType) => GetLevelTypeSettings(levelType)?.LockedAreaBaseColor ?? MissingColor;

    public IReadOnlyList<UniqueTile> GetUniqueTiles() =>
        (QuendleExt.IsQuendleEnabled ? QuendleExt.GetQuendleGameConfig().GetUniqTiles(BiomeType) : null) ?? UniqueTiles;
}
