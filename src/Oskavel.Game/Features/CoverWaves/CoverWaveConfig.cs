using Newtonsoft.Json;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Core.RemoteSettings;
using Oskavel.Game.Tutorial;

namespace Oskavel.Game.Features.CoverWaves;

/// <summary>The private values count only without the publisher's SDK.</summary>
public sealed class CoverWaveConfig : ToggleManagerConfigBase
{
    [JsonProperty("GenBaseSpawnChance")]
    private readonly float _genBaseSpawnChance = 0.2f;

    [JsonProperty("GenBaseSpawnCharge")]
    private readonly int _genBaseSpawnCharge = 0;

    [JsonProperty("GenBaseStartSpawnCharge")]
    private readonly int _genBaseStartSpawnCharge = 0;

    [JsonProperty("SpawnRange")]
    private readonly Vec2Int _spawnRange = new(8, 20);

    [JsonProperty("BlockCoverWavesAfterLevelComplete")]
    private readonly bool _blockCoverWavesAfterLevelComplete = true;

    [JsonProperty("CoverWaveSectorReward")]
    private readonly float _coverWaveForSectorPrice = 1;

    [JsonProperty("CoverWaveMaxReward")]
    private readonly int _coverWaveMaxReward = 5;

    /// <summary>The seconds that a wave takes to cross its area, whatever the size.</summary>
    public float WaveMoveDuration { get; set; } = 2;

    /// <summary>Covers that are never marked.</summary>
    public List<CoverTypes> CoverWaveBlockList { get; set; } = [];

    /// <summary>The chance that each charge adds.</summary>
    [JsonIgnore]
    public float GenBaseSpawnChance => Remote?.game_feature_coverwave_base_spawn_chance ?? _genBaseSpawnChance;

    /// <summary>Charges that count for the chance, but not for <see cref="SpawnRange"/>.</summary>
    [JsonIgnore]
    public int GenBaseSpawnCharge => Remote?.game_feature_coverwave_base_spawn_charge ?? _genBaseSpawnCharge;

    /// <summary>The charges that a new level begins with.</summary>
    [JsonIgnore]
    public int GenBaseStartSpawnCharge => Remote?.game_feature_coverwave_base_start_spawn_charge ?? _genBaseStartSpawnCharge;

    /// <summary>The least and the most tiles between two marked ones.</summary>
    [JsonIgnore]
    public Vec2Int SpawnRange => Remote is { } remote
        ? new Vec2Int(remote.game_feature_coverwave_min_spawn_range, remote.game_feature_coverwave_max_spawn_range)
        : _spawnRange;

    /// <summary>No marked tiles come to a player who builds on in a level that is won.</summary>
    [JsonIgnore]
    public bool BlockCoverWavesAfterLevelComplete =>
        Remote is { } remote ? remote.game_feature_coverwave_block_after_level_complete > 0 : _blockCoverWavesAfterLevelComplete;

    /// <summary>Coins for each triangle.</summary>
    [JsonIgnore]
    public float CoverWaveSectorReward => Remote?.game_feature_coverwave_sector_reward ?? _coverWaveForSectorPrice;

    [JsonIgnore]
    public int CoverWaveMaxReward => Remote?.game_feature_coverwave_max_reward ?? _coverWaveMaxReward;

    [JsonIgnore]
    public ITemplate<CoverWave> WaveTemplate { get; } = CoverWave.Template;

    [JsonIgnore]
    public ITemplate<CoverWaveUI> LabelLayerTemplate { get; } = CoverWaveUI.Template;

    [JsonIgnore]
    public IReadOnlyList<ITemplate<TutorialStep>> TutorialSteps { get; } =
        [StepTemplate.Of<CoverWaveSpawnTutorialStep>(), StepTemplate.Of<CoverWavePlacementTutorialStep>()];

    private static QuendleGameConfig? Remote => QuendleExt.IsQuendleEnabled ? QuendleExt.GetQuendleGameConfig() : null;

    /// <summary>The coins for an area. Halves round to even: 25 triangles at 0.1 pay 2.</summary>
    public int GetReward(int triangles) => Math.Max(0, Math.Min((int)MathF.Round(CoverWaveSectorReward * triangles), CoverWaveMaxReward));
}
