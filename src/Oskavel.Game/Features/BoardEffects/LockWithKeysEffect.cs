namespace Oskavel.Game.Features.BoardEffects;

/// <summary>Locks a cell until the flag of its area has its keys.</summary>
public sealed class LockWithKeysEffect() : KeyLockEffect(EffectTypes.LockWithKeys)
{
    public override EffectBase Clone()
    {
        var clone = (LockWithKeysEffect)MemberwiseClone();
        clone.KeysLast = 0;
        return clone;
    }
}
