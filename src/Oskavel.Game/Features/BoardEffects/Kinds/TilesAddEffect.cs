namespace Oskavel.Game.Features.BoardEffects.Kinds;

/// <summary>Gives tiles.</summary>
public sealed class TilesAddEffect(int amount = 0) : RewardEffect(EffectTypes.TilesAdd, amount);
