/*
 * Pairs a cover with a fractional weight; both can be changed later, so Copy gives a separate pair
 * to alter without touching this one.
 */
using Newtonsoft.Json;
using Oskavel.Game.Core.Collections;

namespace Oskavel.Game.Board.Covers;

/// <summary>How likely a cover is.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class CoverTypeWeighted(CoverTypes coverType, float weight) : IWeighedElement
{
    [JsonProperty]
    public CoverTypes CoverType { get; set; } = coverType;

    [JsonProperty]
    public float Weight { get; set; } = weight;

    public float GetWeight() => Weight;

    public CoverTypeWeighted Copy() => new(CoverType, Weight);
}
