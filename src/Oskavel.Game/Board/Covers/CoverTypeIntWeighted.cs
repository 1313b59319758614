/*
 * Pairs a cover with a whole-number weight that is read through GetWeight; both are set at
 * construction, and only marked properties are serialised.
 */
using Newtonsoft.Json;
using Oskavel.Game.Core.Collections;

namespace Oskavel.Game.Board.Covers;

/// <summary>How likely a cover is, in whole shares.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class CoverTypeIntWeighted(CoverTypes coverType, int weight) : IWeighedIntElement
{
    [JsonProperty]
    public CoverTypes CoverType { get; } = coverType;

    [JsonProperty]
    public int Weight { get; } = weight;

    public int GetWeight() => Weight;
}
