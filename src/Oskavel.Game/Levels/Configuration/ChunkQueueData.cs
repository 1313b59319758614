using Oskavel.Game.Board.Model;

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

    public int GetLevelsCount(LevelTypes type) => LevelNodes.Count(node => node.LevelType == type);
}
