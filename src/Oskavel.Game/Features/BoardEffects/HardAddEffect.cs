namespace Oskavel.Game.Features.BoardEffects;

/// <summary>Gives hard currency.</summary>
public sealed class HardAddEffect() : AmountEffect(EffectTypes.HardAdd);
