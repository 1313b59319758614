using Newtonsoft.Json;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Model;

namespace Oskavel.Game.Levels.LevelMap;

/// <summary>What belongs to the pieces of the map that lie in one biome.</summary>
public sealed class ChunkConfig
{
    public BiomeTypes BiomeType { get; set; }

    /// <summary>Lies before the very first piece: clouds, where nothing else is given.</summary>
    [JsonIgnore]
    public ITemplate<Component>? StartDecor { get; set; } = MapClouds.BeforeTheMap;
}
