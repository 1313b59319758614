/*
 * Names the kinds of reward a stage can pay, stored in JSON as strings.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Oskavel.Game.Rewards.ComboMatching;

[JsonConverter(typeof(StringEnumConverter))]
public enum RewardTypes
{
    Score = 0,
    Tile = 1,
    Soft = 2,
    Hard = 3,
}
