using Newtonsoft.Json;

namespace Oskavel.Game.Features.Ambience;

/// <summary>How many of one kind of decor fly in a biome.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class FlyingDecorConfig
{
    [JsonProperty]
    public string DecorId { get; init; } = "";

    /// <summary>The spawn group whose timer tops it up.</summary>
    [JsonProperty]
    public int DelaySpawnGroup { get; init; }

    /// <summary>The most that fly at once.</summary>
    [JsonProperty]
    public int MaxCount { get; init; }
}
