/*
 * Pairs one colour slot with its colour; only properties marked with JsonProperty are read and
 * written, so a new one needs the mark.
 */
using Newtonsoft.Json;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Core.Records;

namespace Oskavel.Game.Board.Biomes;

[JsonObject(MemberSerialization.OptIn)]
public sealed record EnvironmentColorData
{
    [JsonProperty]
    public SessionColorTypes Type { get; init; }

    [JsonProperty]
    [JsonConverter(typeof(ColorHandler))]
    public Color Color { get; init; }
}
