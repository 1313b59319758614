namespace Oskavel.Game.Features.BoardEffects;

/// <summary>Gives soft currency.</summary>
public sealed class SoftAddEffect() : AmountEffect(EffectTypes.SoftAdd);
