using Newtonsoft.Json;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.Core.RemoteSettings;
using Oskavel.Game.Features.Quests.Lessons;
using Oskavel.Game.Tutorial;

namespace Oskavel.Game.Features.Quests;

/// <summary>
/// When quests come, and what they ask and pay. An authored list holds where the remote one is blank or unreadable; each is read once
/// for the whole run.
/// </summary>
public sealed class QuestManagerConfig : ToggleManagerConfigBase
{
    private List<int>? _levelProgress;
    private List<int>? _rewards;
    private List<int>? _sectors;

    /// <summary>No quest tile is played before this turn.</summary>
    public int QuestSpawnMinTurn { get; set; } = 15;

    /// <summary>The triangles by which a quest's area has to grow for each level. The last target never pays.</summary>
    public List<int> QuestLevelProgress { get; set; } = [];

    /// <summary>The tiles that each level pays. The last entry repeats.</summary>
    public List<int> PredefinedRewards { get; set; } = [];

    /// <summary>The sides of a cover that have to be exceeded for its first quest, its second, and so on.</summary>
    public List<int> SpawnProgression { get; set; } = [];

    /// <summary>Shows the raw numbers of each quest beside its badge.</summary>
    public bool ShowDebugInfo { get; set; }

    [JsonIgnore]
    public IReadOnlyList<ITemplate<TutorialStep>> TutorialSteps { get; set; } =
    [
        StepTemplate.Of<ProductionBuildingSpawnTutorialStep>(),
        StepTemplate.Of<ProductionBuildingPlacementTutorialStep>(),
        StepTemplate.Of<ShowProductionTutorialStep>(),
    ];

    public static float GenBaseSpawnChance => Settings.game_production_base_spawn_chance;

    public static int GenBaseSpawnCharge => Settings.game_production_base_spawn_charge;

    private static QuendleGameConfig Settings => QuendleExt.GetQuendleGameConfig();

    /// <summary>A stored mode wins over the remote one.</summary>
    public static QuestModes GetQuestMode() => (QuestModes)(GameModel.IsParamExistsInStore(GameKeys.ProductionTiles.Mode)
        ? GameModel.GetIntParam(GameKeys.ProductionTiles.Mode, 0).Value
        : Settings.game_prodbuildings_mode);

    public IReadOnlyList<int> GetQuestLevelProgress() => _levelProgress ??=
        RemoteRecords.Read<List<int>>(Settings.game_prodbuildings_levelprogress)
        ?? QuestLevelProgress;

    /// <summary>Never empty.</summary>
    public IReadOnlyList<int> GetRewards() => _rewards ??=
        RemoteRecords.ReadFilled<int>(Settings.game_prodbuildings_rewardprogress)
        ?? (PredefinedRewards.Count > 0 ? PredefinedRewards : [1]);

    public IReadOnlyList<int> GetSectorsForProdBuilding() => _sectors ??=
        RemoteRecords.ReadFilled<int>(Settings.game_prodbuildings_spawnprogress) ?? SpawnProgression;
}
