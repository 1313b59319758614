/*
 * Holds the templates for the two looks of the connection reward visual, with built-in defaults;
 * both are left out of the JSON settings.
 */
using Newtonsoft.Json;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;

namespace Oskavel.Game.Features.Production;

public sealed class RewardDrawerConfig : ManagerConfigBase
{
    [JsonIgnore]
    public ITemplate<ConnectionRewardVisual> ConnectionRewardVisualPrefab { get; set; } = ConnectionRewardLooks.Classic;

    [JsonIgnore]
    public ITemplate<ConnectionRewardVisual> ConnectionRewardPrefabContemporary { get; set; } = ConnectionRewardLooks.Contemporary;
}
