using Newtonsoft.Json;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Tutorial;
using static Oskavel.Game.Core.QuendleExt;

namespace Oskavel.Game.Features.CoverWaves;

/// <summary>When marked tiles come, and what their waves pay. Remote settings win over the authored values.</summary>
public sealed class CoverWaveConfig : ToggleManagerConfigBase
{
    /// <summary>The seconds that a wave takes to cross its area, whatever the size.</summary>
    public float WaveMoveDuration { get; set; } = 2;

    /// <summary>Covers that are never marked.</summary>
    public List<CoverTypes> CoverWaveBlockList { get; set; } = [];

    /// <summary>The chance that each charge adds.</summary>
    public float GenBaseSpawnChance { get => Remote?.game_feature_coverwave_base_spawn_chance ?? field; set; } = 0.2f;

    /// <summary>Charges that count for the chance, but not for <see cref="SpawnRange"/>.</summary>
    public int GenBaseSpawnCharge { get => Remote?.game_feature_coverwave_base_spawn_charge ?? field; set; }

    /// <summary>The charges that a new level begins with.</summary>
    public int GenBaseStartSpawnCharge { get => Remote?.game_feature_coverwave_base_start_spawn_charge ?? field; set; }

    /// <summary>The least and the most tiles between two marked ones.</summary>
    public Vec2Int SpawnRange
    {
        get => Remote is { } remote
            ? new Vec2Int(remote.game_feature_coverwave_min_spawn_range, remote.game_feature_coverwave_max_spawn_range)
            : field;
        set;
    } = new(8, 20);

    /// <summary>No marked tiles come to a player who builds on in a level that is won.</summary>
    public bool BlockCoverWavesAfterLevelComplete
    {
        get => Remote?.game_feature_coverwave_block_after_level_complete.IsOn() ?? field;
        set;
    } = true;

    /// <summary>Coins for each triangle.</summary>
    public float CoverWaveSectorReward { get => Remote?.game_feature_coverwave_sector_reward ?? field; set; } = 1;

    public int CoverWaveMaxReward { get => Remote?.game_feature_coverwave_max_reward ?? field; set; } = 5;

    [JsonIgnore]
    public ITemplate<CoverWave> WaveTemplate { get; } = CoverWave.Template;

    [JsonIgnore]
    public ITemplate<CoverWaveUI> LabelLayerTemplate { get; } = CoverWaveUI.Template;

    [JsonIgnore]
    public IReadOnlyList<ITemplate<TutorialStep>> TutorialSteps { get; } =
        [StepTemplate.Of<CoverWaveSpawnTutorialStep>(), StepTemplate.Of<CoverWavePlacementTutorialStep>()];

    /// <summary>The coins for an area. Halves round to even: 25 triangles at 0.1 pay 2.</summary>
    public int GetReward(int triangles) => Math.Max(0, Math.Min((int)MathF.Round(CoverWaveSectorReward * triangles), CoverWaveMaxReward));
}
