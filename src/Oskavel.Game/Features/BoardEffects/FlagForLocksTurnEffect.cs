using Newtonsoft.Json;

namespace Oskavel.Game.Features.BoardEffects;

/// <summary>Counts the turns after which its area opens.</summary>
public sealed class FlagForLocksTurnEffect() : EffectBase(EffectTypes.FlagForLocksTurn)
{
    [JsonProperty]
    public int Turns { get; set; }

    /// <summary>The locked area.</summary>
    [JsonProperty]
    public int SubGroupId { get; set; }

    /// <summary>The turns before the last change, for views that show it.</summary>
    [JsonProperty("KeysLast")]
    public int LastTurns { get; set; }

    public override EffectBase Clone() => new FlagForLocksTurnEffect { Turns = Turns, SubGroupId = SubGroupId, LastTurns = Turns };
}
