/*
 * Pairs a session colour type with its colour for JSON, in which ColorHandler converts the colour.
 */
using Newtonsoft.Json;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Core;

namespace Oskavel.Game.Board.Model;

[JsonObject(MemberSerialization.OptIn)]
public sealed record EnvironmentColorData
{
    [JsonProperty]
    public SessionColorTypes Type { get; init; }

    [JsonProperty]
    [JsonConverter(typeof(ColorHandler))]
    public Color Color { get; init; }
}
