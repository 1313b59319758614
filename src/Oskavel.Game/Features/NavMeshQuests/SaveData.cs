using Newtonsoft.Json;

namespace Oskavel.Game.Features.NavMeshQuests;

/// <summary>All actors and targets of a board.</summary>
public sealed class SaveData
{
    [JsonProperty("Actors")]
    public List<NavMeshQuestActorHex> ActorHexes { get; set; } = [];

    [JsonProperty("Targets")]
    public List<NavMeshQuestTargetHex> TargetHexes { get; set; } = [];
}
