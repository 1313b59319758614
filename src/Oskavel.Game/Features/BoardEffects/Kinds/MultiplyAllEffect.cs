namespace Oskavel.Game.Features.BoardEffects.Kinds;

/// <summary>Multiplies the other rewards of its cell, and the stars for the matching sides of the tile that is placed on it.</summary>
public sealed class MultiplyAllEffect(int amount = 0) : AmountEffect(EffectTypes.MultiplyAll, amount)
{
    public override int GetSortOrder() => -1;

    public override void MergeWith(EffectBase other)
    {
        if (other is MultiplyAllEffect multiplier)
            Amount *= multiplier.Amount;
    }
}
