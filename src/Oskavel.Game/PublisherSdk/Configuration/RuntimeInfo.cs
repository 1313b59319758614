using Newtonsoft.Json;

namespace Oskavel.Game.PublisherSdk.Configuration;

/// <summary>Facts of the SDK and of the machine that it runs on.</summary>
public sealed record RuntimeInfo
{
    public string version { get; init; } = "";

    /// <summary>The player's advertising id. It is no part of the record's text, which developers may log and share.</summary>
    [JsonIgnore]
    public string idfa { get; init; } = "";

    /// <summary>The device's id with the publisher; kept out of the text likewise.</summary>
    [JsonIgnore]
    public string idfv { get; init; } = "";

    public string deviceOs { get; init; } = "";
    public string deviceModel { get; init; } = "";
    public string language { get; init; } = "";
}
