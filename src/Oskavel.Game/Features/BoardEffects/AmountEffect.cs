using Newtonsoft.Json;

namespace Oskavel.Game.Features.BoardEffects;

/// <summary>An effect that is defined by one amount.</summary>
public abstract class AmountEffect(EffectTypes effectType) : EffectBase(effectType)
{
    [JsonProperty]
    public int Amount { get; set; }
}
