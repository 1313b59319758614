namespace Oskavel.Game.Features.BoardEffects;

/// <summary>Gives tiles.</summary>
public sealed class TilesAddEffect() : AmountEffect(EffectTypes.TilesAdd);
