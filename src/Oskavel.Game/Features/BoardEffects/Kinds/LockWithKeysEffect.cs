namespace Oskavel.Game.Features.BoardEffects.Kinds;

/// <summary>Locks a cell until the flag of its area has its keys.</summary>
public sealed class LockWithKeysEffect(int keysCollected = 0, int keysRequired = 0, int groupId = 0, int subGroupId = 0)
    : KeyLockEffect(EffectTypes.LockWithKeys, keysCollected, keysRequired, groupId, subGroupId)
{
    public override void SetAmount(int amount) => KeysCollected = KeysLast = amount;

    public override EffectBase Clone() => new LockWithKeysEffect(KeysCollected, KeysRequired, GroupId, SubGroupId);
}
