using Newtonsoft.Json;

namespace Oskavel.Game.Features.BoardEffects;

/// <summary>Gives keys to the flags of its group.</summary>
public sealed class KeysForLocksEffect() : AmountEffect(EffectTypes.KeysForLocks)
{
    [JsonProperty]
    public int GroupId { get; set; }
}
