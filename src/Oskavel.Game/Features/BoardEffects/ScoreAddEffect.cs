namespace Oskavel.Game.Features.BoardEffects;

/// <summary>Gives stars.</summary>
public sealed class ScoreAddEffect() : AmountEffect(EffectTypes.ScoreAdd);
