using Newtonsoft.Json;

namespace Oskavel.Game.Features.BoardEffects;

/// <summary>Blocks its cell and spreads over free ones.</summary>
public sealed class BoundBlockEffect() : EffectBase(EffectTypes.BoundBlock)
{
    [JsonProperty("Turns")]
    public int TurnsBeforeSpread { get; set; }

    /// <summary>The count that begins anew after each spread.</summary>
    [JsonProperty]
    public int TurnsAfterSpread { get; set; }
}
