using Newtonsoft.Json;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core;

namespace Oskavel.Game.Levels.LevelMap;

/// <summary>What belongs to the pieces of the map that lie in one biome.</summary>
public sealed class ChunkConfig
{
    public BiomeTypes BiomeType { get; set; }

    /// <summary>Lies before the very first piece: clouds, where nothing else is given.</summary>
    [JsonIgnore]
    public ITemplate<Component>? StartDecor { get; set; } = MapClouds.BeforeTheMap;

    /// <summary>The landscapes to choose from: all of the biome, where nothing else is given.</summary>
    [JsonIgnore]
    public IReadOnlyList<ITemplate<Chunk>> Chunks
    {
        get => field ??= [.. ConfigAssets.Get<MapConfig>().ChunkVisualInfos
            .Where(info => info.BiomeType == BiomeType)
            .Select(info => info.VisualPrefab)
            .OfType<ITemplate<Chunk>>()];
        set;
    }

    /// <summary>For authors: the landscapes that have room for these levels, one after the other and from the start again.</summary>
    public ITemplate<Chunk>? GetChunk(ChunkLevelsConfiguration levels, int index)
    {
        ITemplate<Chunk>[] fitting = [.. Chunks.Where(chunk => IsValidChunk(chunk.Prototype, levels))];
        return fitting.Length == 0 ? null : fitting[index % fitting.Length];
    }

    /// <summary>Whether a landscape has a place for each of these levels, and no other places.</summary>
    public static bool IsValidChunk(Chunk chunk, ChunkLevelsConfiguration levels)
    {
        ChunkLevelsConfiguration places = chunk.GetChunkLevelConfiguration();
        return places.ChunkDatas.Count == levels.GetValidConfigurationDataCount()
            && levels.ChunkDatas.TrueForAll(data => data.LevelsCount <= 0 || places.GetChunkDataByLevelType(data.LevelType) == data);
    }
}
