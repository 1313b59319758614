using Newtonsoft.Json;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Looks;
using Oskavel.Game.Core.Pools;
using Oskavel.Game.Features.BoardEffects.Looks;
using Oskavel.Game.Levels;

namespace Oskavel.Game.Features.BoardEffects.Views;

public sealed class BoardEffectsMainViewConfig
{
    /// <summary>At most one for each biome.</summary>
    public List<BiomeSettings> BiomeSettings { get; set; } = [];

    /// <summary>Played where an effect lands, and where a lock uncovers one.</summary>
    [JsonIgnore]
    public ITemplate<PoolableFx>? EffectAppearFx { get; set; } = TileEffects.Poof;

    /// <summary>Played where a tile collects effects.</summary>
    [JsonIgnore]
    public ITemplate<PoolableFx> CollectFx { get; set; } = TileEffects.Treasure;

    /// <summary>The seconds for which the number on a flag blinks.</summary>
    public float LockChangeTextAnimationTime { get; set; } = 0.6f;

    /// <summary>How wide the flag gets meanwhile.</summary>
    public float LockChangeTextAnimationScale { get; set; } = 1.5f;

    /// <summary>The seconds from the last key until the area is open.</summary>
    public float FlagWithKeysUnlockAnimationTime { get; set; } = 1.5f;

    /// <summary>The seconds from the last turn until the area is open.</summary>
    public float FlagWithTurnsUnlockAnimationTime { get; set; } = 1.5f;

    /// <summary>Text codes; a flag's group id wraps around them.</summary>
    public List<string> LockedAreasNames { get; set; } = [];

    public ITemplate<HexView> GetHexLockedViewPrefab(BiomeTypes biome, LevelTypes levelType) =>
        GetLevelTypeConfig(biome, levelType)?.HexLockedViewPrefab ?? SettingsOf(biome)?.HexLockedViewPrefab ?? CellTemplates.Locked;

    public ITemplate<HexView> GetHexPinViewPrefab(BiomeTypes biome, LevelTypes levelType) =>
        GetLevelTypeConfig(biome, levelType)?.HexPinViewPrefab ?? SettingsOf(biome)?.HexPinViewPrefab ?? CellTemplates.Pin;

    public ITemplate<SchemeView> GetPlacingViewPrefab(BiomeTypes biome, LevelTypes levelType) =>
        GetLevelTypeConfig(biome, levelType)?.PlacingViewPrefab ?? SettingsOf(biome)?.PlacingViewPrefab ?? CellTemplates.Placing;

    public BiomeSettings.LevelTypeConfig? GetLevelTypeConfig(BiomeTypes biome, LevelTypes levelType) =>
        SettingsOf(biome)?.LevelTypeConfigs.Find(config => config.LevelType == levelType);

    private BiomeSettings? SettingsOf(BiomeTypes biome) => BiomeSettings.Find(settings => settings.Biome == biome);
}
