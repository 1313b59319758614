using Newtonsoft.Json;
using Oskavel.Engine.Effects;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Levels;

namespace Oskavel.Game.Flow.Shell;

/// <summary>The colours around the board in one type of levels.</summary>
public sealed class EnvironmentData
{
    public LevelTypes LevelType { get; set; }

    public IReadOnlyList<EnvironmentColorData> Colors { get; set; } = [];

    /// <summary>An ambient effect, made by code.</summary>
    [JsonIgnore]
    public ITemplate<ParticleSystem>? Particles { get; set; }
}
