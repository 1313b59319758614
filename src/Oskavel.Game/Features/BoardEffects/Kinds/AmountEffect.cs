/*
 * Holds the one saved number of an effect and offers it as a countable effect, so that views can
 * sum amounts without knowing the kind.
 */
using Newtonsoft.Json;

namespace Oskavel.Game.Features.BoardEffects.Kinds;

/// <summary>An effect that is defined by one amount.</summary>
public abstract class AmountEffect(EffectTypes effectType, int amount) : EffectBase(effectType), ICountableBoardEffect
{
    [JsonProperty]
    public int Amount { get; set; } = amount;

    public int GetAmount() => Amount;

    public void SetAmount(int amount) => Amount = amount;

    public override string ToString() => $"{EffectType}\n{Amount}";
}
