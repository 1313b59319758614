using Newtonsoft.Json;

namespace Oskavel.Game.Features.BoardEffects.Kinds;

/// <summary>Blocks its cell and spreads over those without a tile, until a tile is placed beside it.</summary>
public sealed class BoundBlockEffect(int turnsBeforeSpread = 0, int turnsAfterSpread = 0)
    : EffectBase(EffectTypes.BoundBlock), ICountableBoardEffect, ILockBoardEffect
{
    [JsonProperty("Turns")]
    public int TurnsBeforeSpread { get; set; } = turnsBeforeSpread;

    /// <summary>The count that begins anew after each spread.</summary>
    [JsonProperty]
    public int TurnsAfterSpread { get; set; } = turnsAfterSpread;

    public int GetAmount() => TurnsBeforeSpread;

    public void SetAmount(int amount) => TurnsBeforeSpread = amount;

    public void TurnElapsed() => TurnsBeforeSpread--;

    public override void MergeWith(EffectBase other)
    {
        if (other is BoundBlockEffect block)
            TurnsBeforeSpread = Math.Min(TurnsBeforeSpread, block.TurnsBeforeSpread);
    }

    public override string ToString() => $"{EffectType}\nBefore{TurnsBeforeSpread}\nAfter{TurnsAfterSpread}";
}
