using System.Numerics;

namespace Oskavel.Game.Features.BoardEffects.Kinds;

/// <summary>Collects the keys that open its area.</summary>
public sealed class FlagForLocksEffect : KeyLockEffect, ILastAmountBoardEffect
{
    public FlagForLocksEffect(int keysCollected = 0, int keysRequired = 0, int groupId = 0, int subGroupId = 0)
        : base(EffectTypes.FlagForLocks, keysCollected, keysRequired, groupId, subGroupId) => KeysLast = keysCollected;

    /// <summary>The middle of its area in the world, which the views work out. It is neither saved nor cloned.</summary>
    public Vector3 AreaCenter { get; set; }

    public int GetLastAmount() => KeysLast;

    public override void SetAmount(int amount) => (KeysLast, KeysCollected) = (KeysCollected, amount);

    public override EffectBase Clone() => new FlagForLocksEffect(KeysCollected, KeysRequired, GroupId, SubGroupId);

    public override string ToString() => $"{base.ToString()}\n{KeysCollected}/{KeysRequired}";
}
