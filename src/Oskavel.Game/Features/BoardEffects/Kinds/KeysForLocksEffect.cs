/*
 * Holds an amount of keys for one key group. GetEffectKey builds the group into its key, for
 * example KeysForLocksEffect_2, so that keys of different groups never share one.
 */
using Newtonsoft.Json;

namespace Oskavel.Game.Features.BoardEffects.Kinds;

/// <summary>Gives keys to the flags of its group.</summary>
public sealed class KeysForLocksEffect(int amount = 0, int groupId = 0) : AmountEffect(EffectTypes.KeysForLocks, amount), IGroupedBoardEffect
{
    [JsonProperty]
    public int GroupId { get; set; } = groupId;

    public int GetGroupId() => GroupId;

    public void SetGroupId(int groupId) => GroupId = groupId;

    public override string GetEffectKey() => $"{nameof(KeysForLocksEffect)}_{GroupId}";

    public override string ToString() => $"{EffectType} [id:{GroupId}]\n{Amount}";
}
