using Newtonsoft.Json;

namespace Oskavel.Game.Features.BoardEffects;

/// <summary>What opens when its group has collected enough keys.</summary>
public abstract class KeyLockEffect(EffectTypes effectType) : EffectBase(effectType)
{
    [JsonProperty]
    public int KeysCollected { get; set; }

    /// <summary>The keys required in total. Records store it under an older name.</summary>
    [JsonProperty("KeysLeft")]
    public int KeysRequired { get; set; }

    /// <summary>The keys before the last change, for views that show it.</summary>
    [JsonProperty]
    public int KeysLast { get; set; }

    [JsonProperty]
    public int GroupId { get; set; }

    /// <summary>The locked area.</summary>
    [JsonProperty]
    public int SubGroupId { get; set; }
}
