using System.Numerics;
using Newtonsoft.Json;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Levels.LevelMap;

namespace Oskavel.Game.Levels.Configuration;

/// <summary>One piece of the level map: how it looks, and the levels on it.</summary>
public sealed class ChunkQueueData
{
    /// <summary>The template of its landscape.</summary>
    public string VisualName { get; set; } = "";

    /// <summary>The biome of all its levels.</summary>
    public BiomeTypes BiomeType { get; set; }

    /// <summary>The node from which the road leads on to the next piece.</summary>
    public string LastNodeId { get; set; } = "";

    /// <summary>In the order in which the levels are numbered.</summary>
    public List<LevelNode> LevelNodes { get; set; } = [];

    /// <summary>For authors: the landscape that <see cref="ImportChunk"/> reads.</summary>
    [JsonIgnore]
    public ITemplate<Chunk>? ChunkToImport { get; set; }

    public int GetLevelsCount(LevelTypes type) => LevelNodes.Count(node => node.LevelType == type);

    /// <summary>Replaces the nodes by the level places of <see cref="ChunkToImport"/>; does nothing while that is null.</summary>
    public void ImportChunk()
    {
        if (ChunkToImport?.Prototype is not { } chunk)
            return;

        LevelNodes =
        [
            .. chunk.LevelPlaces.Select(place => new LevelNode
            {
                NodeId = place.Object.Name,
                ParentNodeId = place.ParentLevelPlace?.Object.Name ?? "",
                LevelType = place.LevelType,
                Position = new Vector2(place.Object.LocalPosition.X, place.Object.LocalPosition.Z),
            }),
        ];
        LastNodeId = chunk.LastLevelPlace?.Object.Name ?? "";
    }
}
