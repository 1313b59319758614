using Newtonsoft.Json;
using Oskavel.Game.Core;

namespace Oskavel.Game.Generation.Generator;

public abstract class GeneratorConfigBase
{
    [JsonProperty("PlacedTilesInfluence")]
    private readonly float _placedTilesInfluence = 0.5f;

    /// <summary>How much of its weight the cover loses that the board shows most.</summary>
    [JsonIgnore]
    public float PlacedTilesInfluence => QuendleExt.Remote?.game_generator_placed_tiles_influence ?? _placedTilesInfluence;
}
