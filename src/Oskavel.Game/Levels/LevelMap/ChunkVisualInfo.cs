using Newtonsoft.Json;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;

namespace Oskavel.Game.Levels.LevelMap;

/// <summary>One landscape of the level map.</summary>
public sealed class ChunkVisualInfo
{
    /// <summary>
    /// Set it explicitly: the fallback is the template's name, which may be changed without a thought for this.
    /// </summary>
    public string ChunkName { get; set; } = "";

    public BiomeTypes BiomeType { get; set; }

    /// <summary>How much of the land each cover gets.</summary>
    public Dictionary<CoverTypes, float> Covers { get; set; } = [];

    /// <summary>Made by code where no other is given.</summary>
    [JsonIgnore]
    public ITemplate<Chunk>? VisualPrefab
    {
        get => field ??= ChunkTemplate.Of(this);
        set;
    }

    public string GetName() => string.IsNullOrWhiteSpace(ChunkName) ? VisualPrefab?.Name ?? "" : ChunkName;
}
