using Newtonsoft.Json;

namespace Oskavel.Game.Features.BoardEffects;

/// <summary>Locks a cell of an area that opens after some turns.</summary>
public sealed class LockWithTurnsEffect() : EffectBase(EffectTypes.LockWithTurns)
{
    [JsonProperty]
    public int Turns { get; set; }

    /// <summary>The locked area.</summary>
    [JsonProperty]
    public int SubGroupId { get; set; }
}
