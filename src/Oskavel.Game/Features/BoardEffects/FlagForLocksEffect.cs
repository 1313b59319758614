namespace Oskavel.Game.Features.BoardEffects;

/// <summary>Collects the keys that open its area.</summary>
public sealed class FlagForLocksEffect() : KeyLockEffect(EffectTypes.FlagForLocks)
{
    public override EffectBase Clone()
    {
        var clone = (FlagForLocksEffect)MemberwiseClone();
        clone.KeysLast = KeysCollected;
        return clone;
    }
}
