using Newtonsoft.Json;

namespace Oskavel.Game.Features.BoardEffects.Kinds;

/// <summary>Locks a cell until the flag of its area has counted down.</summary>
public sealed class LockWithTurnsEffect(int subGroupId = 0) : EffectBase(EffectTypes.LockWithTurns), ISubGroupedBoardEffect, ILockBoardEffect
{
    /// <summary>Only carried in records; the flag does the counting.</summary>
    [JsonProperty]
    public int Turns { get; set; }

    /// <summary>The locked area.</summary>
    [JsonProperty]
    public int SubGroupId { get; set; } = subGroupId;

    public int GetAmount() => Turns;

    public void SetAmount(int amount) => Turns = amount;

    public int GetSubGroupId() => SubGroupId;

    public void SetSubGroupId(int subGroupId) => SubGroupId = subGroupId;

    public override void MergeWith(EffectBase other)
    {
        if (other is LockWithTurnsEffect turnLock)
            Turns += turnLock.Turns;
    }

    public override string ToString() => $"{EffectType} [subId:{SubGroupId}]";
}
