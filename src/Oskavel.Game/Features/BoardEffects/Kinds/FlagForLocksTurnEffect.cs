using System.Numerics;
using Newtonsoft.Json;

namespace Oskavel.Game.Features.BoardEffects.Kinds;

/// <summary>Counts the turns after which its area opens.</summary>
public sealed class FlagForLocksTurnEffect(int turns = 0, int subGroupId = 0)
    : EffectBase(EffectTypes.FlagForLocksTurn), ICountableBoardEffect, ILastAmountBoardEffect, ISubGroupedBoardEffect, ILockBoardEffect
{
    [JsonProperty]
    public int Turns { get; set; } = turns;

    /// <summary>The locked area.</summary>
    [JsonProperty]
    public int SubGroupId { get; set; } = subGroupId;

    /// <summary>The turns before the last change, for views that show it.</summary>
    [JsonProperty("KeysLast")]
    public int LastTurns { get; set; } = turns;

    /// <summary>The middle of its area in the world, which the views work out. It is neither saved nor cloned.</summary>
    public Vector3 AreaCenter { get; set; }

    public int GetAmount() => Turns;

    public void SetAmount(int amount) => (LastTurns, Turns) = (Turns, amount);

    public int GetLastAmount() => LastTurns;

    public int GetSubGroupId() => SubGroupId;

    public void SetSubGroupId(int subGroupId) => SubGroupId = subGroupId;

    public void TurnElapsed() => SetAmount(Turns - 1);

    public override EffectBase Clone() => new FlagForLocksTurnEffect(Turns, SubGroupId);

    public override void MergeWith(EffectBase other)
    {
        if (other is FlagForLocksTurnEffect flag)
            Turns += flag.Turns;
    }

    public override string ToString() => $"{EffectType} [subId:{SubGroupId}]\n{Turns}";
}
