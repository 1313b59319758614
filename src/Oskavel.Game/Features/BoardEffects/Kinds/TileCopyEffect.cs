namespace Oskavel.Game.Features.BoardEffects.Kinds;

/// <summary>Gives copies of the tile that is placed on it.</summary>
public sealed class TileCopyEffect(int amount = 0) : RewardEffect(EffectTypes.TileCopy, amount);
