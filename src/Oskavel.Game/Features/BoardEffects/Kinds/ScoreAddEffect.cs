namespace Oskavel.Game.Features.BoardEffects.Kinds;

/// <summary>Gives stars.</summary>
public sealed class ScoreAddEffect(int amount = 0) : RewardEffect(EffectTypes.ScoreAdd, amount);
