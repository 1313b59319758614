namespace Oskavel.Game.Features.BoardEffects.Kinds;

/// <summary>An amount of something that is paid to the player. Two of a kind add up.</summary>
public abstract class RewardEffect(EffectTypes effectType, int amount) : AmountEffect(effectType, amount), IMultiplyableBoardEffect
{
    public void Multiply(int multiplier) => Amount *= multiplier;

    public override void MergeWith(EffectBase other)
    {
        if (other is RewardEffect reward && reward.EffectType == EffectType)
            Amount += reward.Amount;
    }
}
