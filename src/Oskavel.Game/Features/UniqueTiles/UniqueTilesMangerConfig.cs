using Newtonsoft.Json;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Core.RemoteSettings;
using Oskavel.Game.Features.Production;
using Oskavel.Game.Features.UniqueTiles.Landmarks;
using Oskavel.Game.Features.UniqueTiles.Views;
using Oskavel.Game.Levels;
using Oskavel.Game.Rewards.Gallery.Lessons;
using Oskavel.Game.Tutorial;
using static Oskavel.Game.Core.QuendleExt;

namespace Oskavel.Game.Features.UniqueTiles;

/// <summary>
/// When unique tiles come, and how many. Remote settings replace the authored values; each list is read once for the whole run.
/// </summary>
public sealed class UniqueTilesMangerConfig : ToggleManagerConfigBase
{
    private List<LimitsSettings?>? _spawnLimits;
    private List<LimitsSettings?>? _unlockLimits;

    /// <summary>Holds until a mode is stored.</summary>
    public UniqueTilesManager.Modes Mode
    {
        get => (UniqueTilesManager.Modes?)Remote?.game_unique_tiles_mode ?? field;
        set;
    }

    /// <summary>No unique tile comes by chance before this turn.</summary>
    public int MinSpawnTurn { get => Remote?.game_feature_unique_spawn_min_turn ?? field; set; } = 2;

    public float GenBaseChance { get => Remote?.game_feature_unique_base_spawn_chance ?? field; set; } = 0.001f;

    public int GenBaseCharge { get => Remote?.game_feature_unique_base_spawn_charge ?? field; set; } = 15;

    public int GenBaseStartSpawnCharge { get => Remote?.game_feature_unique_base_start_spawn_charge ?? field; set; }

    /// <summary>The least charge at which a tile may come, and the charge at which it must.</summary>
    public Vec2Int SpawnRange
    {
        get => Remote is { } remote ? new(remote.game_feature_unique_min_spawn_range, remote.game_feature_unique_max_spawn_range) : field;
        set;
    } = new(8, 15);

    /// <summary>Whether the number of unique tiles on a board is limited.</summary>
    public bool IsUniqueLimitFeatureEnable
    {
        get => Remote?.game_feature_unique_tiles_session_max_count_limit_enable.IsOn() ?? field;
        set;
    } = true;

    public List<LimitsSettings?> SpawnLimitsSettings { get; set; } = [];

    /// <summary>For level types that <see cref="SpawnLimitsSettings"/> leaves out.</summary>
    public int UniqueTilesSessionMaxCountDefaultValue { get; set; } = 3;

    /// <summary>Whether the number of unlocks in one level is limited.</summary>
    public bool IsUnlockUniqueLimitFeatureEnable
    {
        get => Remote?.game_feature_unique_tiles_unlock_limit_enable.IsOn() ?? field;
        set;
    } = true;

    public List<LimitsSettings?> UnlockLimitsSettings { get; set; } = [];

    /// <summary>For level types that <see cref="UnlockLimitsSettings"/> leaves out.</summary>
    public int UniqueUnlockLimitMaxCountDefaultValue { get; set; } = 3;

    /// <summary>Whether the first unlocks are free. Otherwise an interstitial may follow an accepted offer.</summary>
    public bool IsUniqueRewarded { get => Remote?.game_unique_tile_rewarded.IsOn() ?? field; set; } = true;

    public int FreeUniqueTilesCount { get; set; } = 1;

    public bool IsUniqueAvailableForAdsFromGallery
    {
        get => Remote?.game_is_unique_available_for_ads_from_gallery.IsOn() ?? field;
        set;
    } = true;

    /// <summary>The id of the shop product that the unlock popup may offer.</summary>
    public string UnlockPopupOfferPlacement { get; set; } = "";

    [JsonIgnore]
    public IReadOnlyList<ITemplate<TutorialStep>> TutorialSteps { get; set; } =
        [StepTemplate.Of<UniqueTileTutorialStep>(), StepTemplate.Of<UniqueGalleryTutorialStep>()];

    [JsonIgnore]
    public ITemplate<UniqueEffectDrawer> EffectDrawer { get; set; } = UniqueEffectDrawer.Template;

    /// <inheritdoc cref="UniqueTileUnlockRules.GetUnlockConfigs"/>
    public static IReadOnlyDictionary<string, UniqueTileUnlockConfig> GetUnlockConfigs() => UniqueTileUnlockRules.GetUnlockConfigs();

    public List<LimitsSettings?> GetSpawnLimitsSettings() => _spawnLimits ??=
        RemoteRecords.Read<List<LimitsSettings?>>(Remote?.game_feature_unique_tiles_session_max_count_data)
        ?? SpawnLimitsSettings;

    public List<LimitsSettings?> GetUnlockLimitsSettings() => _unlockLimits ??=
        RemoteRecords.Read<List<LimitsSettings?>>(Remote?.game_feature_unique_tiles_unlock_limit_data)
        ?? UnlockLimitsSettings;

    public int GetUniqueTilesInSessionMaxCount(LevelTypes levelType, int levelId, int turn = 0) =>
        LimitsSettings.FindLimit(GetSpawnLimitsSettings(), levelType, levelId, turn) ?? UniqueTilesSessionMaxCountDefaultValue;

    public int GetUnlockUniqueTilesMaxCount(LevelTypes levelType, int levelId) =>
        LimitsSettings.FindLimit(GetUnlockLimitsSettings(), levelType, levelId) ?? UniqueUnlockLimitMaxCountDefaultValue;
}
