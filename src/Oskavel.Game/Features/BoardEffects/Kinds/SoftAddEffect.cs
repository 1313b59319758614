namespace Oskavel.Game.Features.BoardEffects.Kinds;

/// <summary>Gives coins.</summary>
public sealed class SoftAddEffect(int amount = 0) : RewardEffect(EffectTypes.SoftAdd, amount);
