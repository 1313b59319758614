using System.Runtime.Serialization;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core;

namespace Oskavel.Game.Levels.LevelMap;

/// <summary>The landscapes of the level map, and the ways in which it can be seen.</summary>
public sealed class MapConfig
{
    private MapSettings? _settingsCached;

    /// <summary>The landscapes, by the names that the order of the map calls them.</summary>
    public List<ChunkVisualInfo> ChunkVisualInfos { get; set; } = [];

    public List<ChunkConfig> ChunksConfigs { get; set; } = [];

    public List<MapSettings> Settings { get; set; } = [];

    /// <summary>The settings where no remote one chooses others.</summary>
    public int DefaultSettingsIndex { get; set; }

    /// <summary>The first choice is cached for the whole run. An invalid index gives the first one.</summary>
    public MapSettings GetSettings()
    {
        if (_settingsCached != null)
            return _settingsCached;

        int index = QuendleExt.Remote?.map_settings_index ?? DefaultSettingsIndex;
        _settingsCached = Settings.ElementAtOrDefault(index) ?? Settings.FirstOrDefault();
        if (_settingsCached == null)
            Log.Error("The level map has no settings and takes its own.");
        return _settingsCached ??= new MapSettings();
    }

    /// <summary>Null when no landscape has the name.</summary>
    public ITemplate<Chunk>? GetChunkVisualPrefabByName(string name) =>
        ChunkVisualInfos.Find(info => info.GetName() == name)?.VisualPrefab;

    public ChunkConfig? GetBiomeChunk(BiomeTypes biome) => ChunksConfigs.Find(config => config.BiomeType == biome);

    [OnDeserialized]
    private void AddUnlistedBiomes(StreamingContext context)
    {
        ChunkVisualInfos = BiomeFiles.Complete(ChunkVisualInfos, info => info.BiomeType,
            (first, biome) => new ChunkVisualInfo { ChunkName = biome.ToString(), BiomeType = biome, Covers = first.Covers });
        ChunksConfigs = BiomeFiles.Complete(ChunksConfigs, config => config.BiomeType, (_, biome) => new ChunkConfig { BiomeType = biome });
    }
}
