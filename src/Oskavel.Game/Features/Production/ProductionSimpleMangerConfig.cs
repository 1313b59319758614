using Newtonsoft.Json;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.Core.RemoteSettings;
using Oskavel.Game.Features.Production.Lessons;
using Oskavel.Game.Features.Production.Views;
using Oskavel.Game.Levels;
using Oskavel.Game.Tutorial;
using static Oskavel.Game.Core.QuendleExt;

namespace Oskavel.Game.Features.Production;

/// <summary>
/// When productions come, and what they ask and pay. Remote settings replace the authored values; each list is read once for the
/// whole run.
/// </summary>
public sealed class ProductionSimpleMangerConfig : ToggleManagerConfigBase
{
    private List<int>? _levelProgress;
    private List<int>? _rewards;
    private List<int>? _spawnProgressions;
    private List<int>? _cooldownQueue;
    private List<LimitsSettings?>? _cachedLimitsSettings;

    /// <summary>The triangles by which a building's area has to grow for each level. The last target never pays.</summary>
    public List<int> ProductionSimpleLevelProgress { get; set; } = [];

    /// <summary>The last entry is the number of tiles that every level pays.</summary>
    public List<int> PredefinedRewards { get; set; } = [];

    /// <summary>No production is played before this turn.</summary>
    public int ProductionSpawnMinTurn { get; set; } = 15;

    /// <summary>The turns between two production tiles, by the number of buildings on the board.</summary>
    public List<int> ProductionSpawnCooldownQueue { get; set; } = [];

    /// <summary>The sides of a cover that have to be exceeded for its first building, its second, and so on.</summary>
    public List<int> SpawnProgression { get; set; } = [];

    public List<LimitsSettings?> SpawnLimitSettings { get; set; } = [];

    /// <summary>Shows the raw numbers of each building beside its badge.</summary>
    public bool ShowDebugInfo { get; set; }

    [JsonIgnore]
    public IReadOnlyList<ITemplate<TutorialStep>> TutorialSteps { get; set; } =
    [
        StepTemplate.Of<ProductionSimpleSpawnTutorialStep>(),
        StepTemplate.Of<ProductionSimplePlacementTutorialStep>(),
        StepTemplate.Of<ProductionSimpleRingTutorialStep>(),
        StepTemplate.Of<ProductionSimpleRewardTutorialStep>(),
        StepTemplate.Of<GetProductionIncomeGoalTutorialStep>(),
    ];

    /// <summary>Announces a reward. With null, the tiles fly at once.</summary>
    [JsonIgnore]
    public ITemplate<ProductionSimpleUITextItem>? UITextItem { get; set; } = ProductionSimpleUITextItem.Template;

    public float GenBaseSpawnChance { get => Remote?.game_production_simple_base_spawn_chance ?? field; set; } = 0.2f;

    public int GenBaseSpawnCharge { get => Remote?.game_production_simple_base_spawn_charge ?? field; set; } = 10;

    public int GenBaseStartSpawnCharge { get => Remote?.game_production_simple_base_start_spawn_charge ?? field; set; }

    /// <summary>No new production tiles come, but the buildings on a board still grow and pay.</summary>
    [JsonProperty("IsHibernated")]
    public bool IsFeatureHibernated { get => Remote?.game_production_simple_hibernated.IsOn() ?? field; set; }

    public IReadOnlyList<int> GetProductionSimpleLevelProgress() => _levelProgress ??=
        RemoteRecords.Read<List<int>>(Remote?.game_production_simple_levelprogress)
        ?? ProductionSimpleLevelProgress;

    /// <summary>Never empty.</summary>
    public IReadOnlyList<int> GetRewards() => _rewards ??=
        RemoteRecords.ReadFilled<int>(Remote?.game_production_simple_rewardprogress)
        ?? UnlessEmpty(PredefinedRewards)
        ?? [1];

    public IReadOnlyList<int> GetSectorsForProdBuilding() => _spawnProgressions ??=
        RemoteRecords.ReadFilled<int>(Remote?.game_production_simple_spawnprogress)
        ?? SpawnProgression;

    public IReadOnlyList<LimitsSettings?> GetLimitsSettings() => _cachedLimitsSettings ??=
        RemoteRecords.Read<List<LimitsSettings?>>(Remote?.game_production_simple_limit_settings)
        ?? SpawnLimitSettings;

    public IReadOnlyList<int> GetProductionSpawnCooldownQueue() => _cooldownQueue ??=
        RemoteRecords.Read<List<int>>(Remote?.game_production_spawn_cooldown)
        ?? ProductionSpawnCooldownQueue;

    /// <summary>Returns <see cref="int.MaxValue"/> where there is no limit. Here, and only here, an authored 0 means that too.</summary>
    public int GetMaxProductionsCount(LevelTypes levelType, int levelId)
    {
        int limit = LimitsSettings.FindLimit(GetLimitsSettings(), levelType, levelId) ?? 0;
        return limit == 0 ? int.MaxValue : limit;
    }

    public int GetCooldown(int buildings) =>
        GetProductionSpawnCooldownQueue() is { Count: > 0 } turns ? turns[Math.Min(buildings, turns.Count - 1)] : 0;

    private static List<int>? UnlessEmpty(List<int>? list) => list is { Count: > 0 } ? list : null;
}
