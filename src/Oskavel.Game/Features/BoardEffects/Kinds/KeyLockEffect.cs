using Newtonsoft.Json;

namespace Oskavel.Game.Features.BoardEffects.Kinds;

/// <summary>What opens when its group has collected enough keys.</summary>
public abstract class KeyLockEffect(EffectTypes effectType, int keysCollected, int keysRequired, int groupId, int subGroupId)
    : EffectBase(effectType), ICountableBoardEffect, IMaxCountBoardEffect, IGroupedBoardEffect, ISubGroupedBoardEffect, ILockBoardEffect
{
    [JsonProperty]
    public int KeysCollected { get; set; } = keysCollected;

    /// <summary>The keys required in total. Records store it under an older name.</summary>
    [JsonProperty("KeysLeft")]
    public int KeysRequired { get; set; } = keysRequired;

    /// <summary>The keys before the last change, for views that show it.</summary>
    [JsonProperty]
    public int KeysLast { get; set; }

    [JsonProperty]
    public int GroupId { get; set; } = groupId;

    /// <summary>The locked area.</summary>
    [JsonProperty]
    public int SubGroupId { get; set; } = subGroupId;

    public int GetAmount() => KeysCollected;

    public abstract void SetAmount(int amount);

    public int GetMaxAmount() => KeysRequired;

    public void SetMaxAmount(int maxAmount) => KeysRequired = maxAmount;

    public int GetGroupId() => GroupId;

    public void SetGroupId(int groupId) => GroupId = groupId;

    public int GetSubGroupId() => SubGroupId;

    public void SetSubGroupId(int subGroupId) => SubGroupId = subGroupId;

    public override string GetEffectKey() => $"{base.GetEffectKey()}_{GroupId}";

    public override string ToString() => $"{EffectType} [id:{GroupId}] [subId:{SubGroupId}]";
}
