using Newtonsoft.Json;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Flow.Shell;
using Oskavel.Game.Levels;

namespace Oskavel.Game.Board.Biomes;

/// <summary>How a biome looks in one type of levels.</summary>
public sealed class LevelTypeSettings
{
    public LevelTypes LevelType { get; set; }
    public Color BackgroundColor { get; set; }

    /// <summary>The free slots; null for the board's own.</summary>
    [JsonIgnore]
    public ITemplate<BoundHex>? BoundHexPrefab { get; set; }

    /// <summary>What surrounds the board as long as a level is played; the biome's own where no other is given.</summary>
    [JsonIgnore]
    public ITemplate<SessionEnvironment>? EnvironmentPrefab { get; set; }

    /// <summary>The ground of areas that board effects lock.</summary>
    public Color LockedAreaBaseColor { get; set; }
}
