using Newtonsoft.Json;

namespace Oskavel.Game.Features.MysticHexes;

/// <summary>What a mystic tile carries: what it becomes, and what activates it.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class MysticHexData
{
    [JsonProperty("type")]
    public MysticActivationResultType ActivationResultType { get; set; }

    /// <summary>The tile to become, whatever the result type; null where that is made from the neighbours.</summary>
    [JsonProperty("targetData")]
    public MysticTargetCoverData? TargetHexCoverData { get; set; }

    /// <summary>How many sides the first copied cover spans.</summary>
    [JsonProperty("copyCount")]
    public int CopySize { get; set; }

    /// <summary>The placements beside it that it still needs.</summary>
    [JsonProperty("neighboursToActivateCount")]
    public int NeighboursToActivateCount { get; set; }

    /// <summary>The placements beside it so far.</summary>
    [JsonProperty("touches")]
    public int Touches { get; set; }

    /// <summary>The stars that it pays.</summary>
    [JsonProperty]
    public int Reward { get; set; }

    /// <summary>Counts a placement beside it. Returns true when it needs no more, also if it needed none before.</summary>
    public bool AddTouchAndCheckActivation()
    {
        if (NeighboursToActivateCount > 0)
        {
            NeighboursToActivateCount--;
            Touches++;
        }

        return NeighboursToActivateCount == 0;
    }

    /// <summary>A copy for another tile, with no touches yet. The target is shared.</summary>
    public MysticHexData Copy() => new()
    {
        ActivationResultType = ActivationResultType,
        TargetHexCoverData = TargetHexCoverData,
        CopySize = TargetHexCoverData == null ? CopySize : 0,
        NeighboursToActivateCount = NeighboursToActivateCount,
        Reward = Reward,
    };
}
