namespace Oskavel.Game.Features.BoardEffects;

/// <summary>Gives copies of the tile that is placed on it.</summary>
public sealed class TileCopyEffect() : AmountEffect(EffectTypes.TileCopy);
