namespace Oskavel.Game.Features.BoardEffects;

/// <summary>Multiplies the other rewards of its cell.</summary>
public sealed class MultiplyAllEffect() : AmountEffect(EffectTypes.MultiplyAll);
