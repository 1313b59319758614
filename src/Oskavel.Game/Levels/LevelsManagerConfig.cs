using Newtonsoft.Json;
using Oskavel.Engine.App;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Core.RemoteSettings;
using Oskavel.Game.Generation;
using Oskavel.Game.Levels.Configuration;
using Oskavel.Game.Levels.Layouts;

namespace Oskavel.Game.Levels;

/// <summary>
/// All levels of the game and the order in which the map shows them. Remote settings can replace each of the first four parts;
/// the first value read is cached for the whole run.
/// </summary>
public sealed class LevelsManagerConfig : ManagerConfigBase
{
    private LevelsConfiguration? _brokenConfiguration;
    private List<BiomeConfigurations>? _biomesInUse;
    private List<ChunkQueueData>? _chunkQueueInUse;
    private List<ChunkQueueData>? _chunkQueueLoopInUse;

    public LevelsConfiguration Configuration { get; set; } = new();
    public List<BiomeConfigurations> BiomeConfigurations { get; set; } = [];

    /// <summary>The map from its beginning on.</summary>
    public List<ChunkQueueData> ChunkQueue { get; set; } = [];

    /// <summary>What follows the queue, over and over.</summary>
    public List<ChunkQueueData> ChunkQueueLoop { get; set; } = [];

    public List<EndlessLevelConfiguration> EndlessLevelConfiguration { get; set; } = [];

    [JsonIgnore]
    public LevelPredefineDataConfig PredefineDataConfig => ConfigAssets.Get<LevelPredefineDataConfig>();

    private static QuendleGameConfig Settings => QuendleExt.GetQuendleGameConfig();

    public LevelsConfiguration GetLevelsConfiguration()
    {
        LevelsConfiguration? remote = RemoteRecords.Read<LevelsConfiguration>(Settings.game_level_manager_configuration_data);
        if (remote is not { LevelsConfigurations: null })
            return remote ?? Configuration;

        if (_brokenConfiguration != remote)
            Log.Error($"{nameof(Settings.game_level_manager_configuration_data)}: LevelsConfigurations is BROKEN");
        _brokenConfiguration = remote;
        return Configuration;
    }

    public IReadOnlyList<BiomeConfigurations> GetBiomeConfigurations()
    {
        if (_biomesInUse != null)
            return _biomesInUse;

        List<BiomeConfigurations>? remote = RemoteRecords.ReadFilled<BiomeConfigurations>(Settings.game_level_manager_biome_configurations);
        GameDebug.LogWarning($"Using {(remote == null ? "local default" : "remote")} biomes configurations");
        return _biomesInUse = remote ?? BiomeConfigurations;
    }

    public IReadOnlyList<ChunkQueueData> GetChunkQueue() => _chunkQueueInUse ??=
        RemoteRecords.ReadFilled<ChunkQueueData>(Settings.game_chunk_queue) ?? ChunkQueue;

    public IReadOnlyList<ChunkQueueData> GetChunkQueueLoop() => _chunkQueueLoopInUse ??=
        RemoteRecords.ReadFilled<ChunkQueueData>(Settings.game_chunk_queue_loop) ?? ChunkQueueLoop;

    /// <summary>The piece of the map at a place, which counts on through the repeated ones; null where nothing repeats.</summary>
    public ChunkQueueData? GetChunkQueueDataByIndex(int chunkIndex)
    {
        IReadOnlyList<ChunkQueueData> queue = GetChunkQueue();
        IReadOnlyList<ChunkQueueData> loop = GetChunkQueueLoop();
        if (chunkIndex < queue.Count)
            return queue[chunkIndex];
        return loop.Count > 0 ? loop[(chunkIndex - queue.Count) % loop.Count] : null;
    }

    /// <summary>A level as it is set; null for a type that has neither levels nor ranges.</summary>
    public LevelConfiguration? GetLevelConfiguration(LevelTypes levelType, int levelId) =>
        GetLevelsConfiguration().Find(levelType, levelId);

    /// <param name="biomeIdCounter">How many levels of the type were made in the biome before this one.</param>
    public LevelData GetLevelData(LevelTypes levelType, int levelId, int biomeIdCounter, BiomeTypes biome)
    {
        LevelConfiguration level = GetLevelConfiguration(levelType, levelId) ?? new LevelConfiguration();
        bool isTutorialLevel = levelType == LevelTypes.Main && levelId == 0;
        List<CoverTypeWeighted>? covers = level.CoverTypesOverride.Count > 0
            ? level.CoverTypesOverride
            : GetBiomeLevelConfigurations(biome, biomeIdCounter, levelType, isTutorialLevel);
        if (PredefineDataConfig.GetLevelPredefineDataById(level.PredefineId) is { CoverTypes.Count: > 0 } layout)
            covers = layout.CoverTypes;

        return new LevelData
        {
            Biome = biome,
            LevelId = levelId,
            ScoreToWin = level.ScoreToWin,
            SoftReward = level.SoftReward,
            HardReward = level.HardReward,
            PredefineId = level.PredefineId,
            RegionsId = level.RegionsId,
            GenRule = new GenerationRule(level.SectorVariantsInRange, covers ?? []),
            LevelRulesData = level.LevelRulesData,
        };
    }

    /// <summary>
    /// The covers of a level in a biome, which has a list of them to use in turn; null when it has no such levels.
    /// </summary>
    public List<CoverTypeWeighted>? GetBiomeLevelConfigurations(
        BiomeTypes biome, int biomeIdCounter, LevelTypes levelType, bool isTutorialLevel)
    {
        foreach (BiomeConfigurations configuration in GetBiomeConfigurations().Where(configuration => configuration.Biome == biome))
        {
            if (isTutorialLevel)
                return configuration.TutorialLevelConfig.TypesWeights;
            if (configuration.LevelConfigs.Find(levels => levels.LevelType == levelType) is { } found)
                return found.GetCoverTypeWeighted(biomeIdCounter);
        }

        return null;
    }

    /// <summary>All covers that the main levels of a biome bring, those of its first levels first.</summary>
    public IEnumerable<CoverTypes> GetCoversOfBiome(BiomeTypes biome) => GetBiomeConfigurations()
        .Where(configuration => configuration.Biome == biome)
        .SelectMany(configuration => configuration.LevelConfigs.Where(levels => levels.LevelType == LevelTypes.Main))
        .SelectMany(levels => levels.Levels)
        .SelectMany(level => level.TypesWeights)
        .Select(weighted => weighted.CoverType)
        .Distinct();

    public int GetTilesCountAtStart(int levelId, LevelTypes levelType) =>
        GetLevelConfiguration(levelType, levelId) is { BaseStartTilesCount: > 0 and int tiles }
            ? tiles
            : GetLevelsConfiguration().DefaultBaseStartTilesCount;

    /// <summary>
    /// The biome of the piece of the map on which a level lies. Levels of each type are numbered along the map. One that the
    /// map never reaches has the biome of its last piece.
    /// </summary>
    public BiomeTypes GetLevelBiomeType(LevelTypes levelType, int levelId)
    {
        IReadOnlyList<ChunkQueueData> queue = GetChunkQueue();
        IReadOnlyList<ChunkQueueData> loop = GetChunkQueueLoop();
        levelId = Math.Max(0, levelId);
        int inQueue = queue.Sum(chunk => chunk.GetLevelsCount(levelType));
        if (levelId < inQueue)
            return ChunkOf(queue, levelId).BiomeType;

        int inLoop = loop.Sum(chunk => chunk.GetLevelsCount(levelType));
        if (inLoop > 0)
            return ChunkOf(loop, (levelId - inQueue) % inLoop).BiomeType;

        Log.Error($"{levelType} {levelId} lies nowhere on the level map.");
        return (loop.LastOrDefault() ?? queue.LastOrDefault())?.BiomeType ?? BiomeTypes.Standard;

        ChunkQueueData ChunkOf(IReadOnlyList<ChunkQueueData> chunks, int number) =>
            chunks.First(chunk => (number -= chunk.GetLevelsCount(levelType)) < 0);
    }

    /// <summary>The types of the levels to which the map's roads lead from a level; empty for a level that is not on the map.</summary>
    public List<LevelTypes> GetFollowingLevelTypes(LevelTypes levelType, int levelId)
    {
        // Each round of the loop has at least one level of the type, or none ever does.
        int chunks = GetChunkQueue().Count + GetChunkQueueLoop().Count * (levelId + 1);
        for (int index = 0; index < chunks && GetChunkQueueDataByIndex(index) is { } chunk; index++)
        {
            if (chunk.LevelNodes.Where(node => node.LevelType == levelType).ElementAtOrDefault(levelId) is { } found)
            {
                IEnumerable<LevelNode> following = chunk.LevelNodes.Where(node => node.ParentNodeId == found.NodeId);
                if (found.NodeId == chunk.LastNodeId && GetChunkQueueDataByIndex(index + 1) is { } next)
                    following = following.Concat(next.LevelNodes.Where(node => string.IsNullOrWhiteSpace(node.ParentNodeId)));
                return [.. following.Select(node => node.LevelType)];
            }

            levelId -= chunk.GetLevelsCount(levelType);
        }

        return [];
    }

    /// <summary>The biomes up to the player's current main level, in the order of the map.</summary>
    public List<BiomeTypes> GetPassedBiomeTypes()
    {
        int progress = GameModel.Progress;
        return [.. Enumerable.Range(0, progress + 1).Select(level => GetLevelBiomeType(LevelTypes.Main, level)).Distinct()];
    }

    /// <summary>Null when no endless lands are set for the difficulty.</summary>
    public EndlessLevelConfiguration? GetEndlessLevelConfiguration(DifficultyTypes difficulty) =>
        EndlessLevelConfiguration.Find(configuration => configuration.Difficulty == difficulty);
}
