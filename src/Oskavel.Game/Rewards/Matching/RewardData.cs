using Newtonsoft.Json;

namespace Oskavel.Game.Rewards.Matching;

/// <summary>One row of the reward table.</summary>
/// <param name="Connections">The exact number of matching sides, from 0 to 6.</param>
/// <param name="Reward">In tiles.</param>
public sealed record RewardData([JsonProperty("Sides")][property: JsonProperty("Sides")] int Connections, int Reward);
