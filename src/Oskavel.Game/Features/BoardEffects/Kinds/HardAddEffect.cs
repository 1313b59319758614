namespace Oskavel.Game.Features.BoardEffects.Kinds;

/// <summary>Gives gems.</summary>
public sealed class HardAddEffect(int amount = 0) : RewardEffect(EffectTypes.HardAdd, amount);
