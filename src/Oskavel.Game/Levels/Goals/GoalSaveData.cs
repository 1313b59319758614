using Newtonsoft.Json;

namespace Oskavel.Game.Levels.Goals;

/// <summary>How a goal is saved with a level.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed record GoalSaveData(
    [property: JsonProperty("Type")] GoalType GoalType,
    [property: JsonProperty("CurrProg")] int CurrentProgress,
    [property: JsonProperty("TargetProg")] int TargetProgress,
    [property: JsonProperty("Extra")] string? ExtraInfo);
