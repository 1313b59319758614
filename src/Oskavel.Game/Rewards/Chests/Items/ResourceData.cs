/*
 * Gives each choice its own range of amounts, so that coins and boosters in one list can differ in
 * how many they bring.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;
using Oskavel.Game.Core;

namespace Oskavel.Game.Rewards.Chests.Items;

/// <summary>One choice of a <see cref="GameResourceRandomItem"/>.</summary>
public sealed class ResourceData
{
    [JsonConverter(typeof(StringEnumConverter))]
    public GameResourceTypes ResourceType { get; init; }

    public MinMaxInt CountRange { get; init; }
}
