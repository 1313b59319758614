/*
 * Pairs a cover with the weight that a weighted choice reads through IWeighedElement; only the
 * marked properties go into JSON.
 */
using Newtonsoft.Json;
using Oskavel.Game.Core;

namespace Oskavel.Game.Board.Model;

/// <summary>A cover and how often it is chosen.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class CoverTypeWeighted : IWeighedElement
{
    public CoverTypeWeighted()
    {
    }

    public CoverTypeWeighted(CoverTypes coverType, float weight)
    {
        CoverType = coverType;
        Weight = weight;
    }

    [JsonProperty]
    public CoverTypes CoverType { get; set; }

    [JsonProperty]
    public float Weight { get; set; }

    public CoverTypeWeighted Copy() => new(CoverType, Weight);

    /// <summary>
    /// Reached through the interface alone; code that holds the class reads Weight.
    /// </summary>
    float IWeighedElement.GetWeight() => Weight;
}
