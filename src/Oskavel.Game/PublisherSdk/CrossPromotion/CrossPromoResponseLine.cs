using Newtonsoft.Json;

namespace Oskavel.Game.PublisherSdk.CrossPromotion;

/// <summary>One promotion of another of the publisher's apps. Its values come from the network, and none of them is trusted.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class CrossPromoResponseLine
{
    public const string FilePrefix = "crosspromo_", VideoExtension = ".mp4";
    private const int MaxIdLength = 100, MaxTitleLength = 200;

    /// <summary>Names the promoted app in files and events.</summary>
    [JsonProperty("external_id")]
    public string ExternalId { get; init; } = "";

    /// <summary>Cut off after <see cref="MaxTitleLength"/> characters, because it is shown.</summary>
    [JsonProperty("app_title")]
    public string AppTitle { get; init => field = value[..Math.Min(value.Length, MaxTitleLength)]; } = "";

    [JsonProperty("app_store_id")]
    public string AppStoreId { get; init; } = "";

    /// <summary>The id by which the device is asked whether the app is installed.</summary>
    [JsonProperty("app_scheme")]
    public string AppScheme { get; init; } = "";

    /// <summary>Requested at a click, with a click id appended.</summary>
    [JsonProperty("click_url")]
    public string ClickUrl { get; init; } = "";

    /// <summary>Requested each time the line is shown.</summary>
    [JsonProperty("impression_url")]
    public string ImpressionUrl { get; init; } = "";

    /// <summary>Opened after a click; when it is empty, the app's store page is.</summary>
    [JsonProperty("result_url")]
    public string ResultUrl { get; init; } = "";

    [JsonProperty("creative_text")]
    public string CreativeText { get; init; } = "";

    [JsonProperty("creative_button")]
    public string CreativeButton { get; init; } = "";

    /// <summary>"video", or anything else for a picture.</summary>
    [JsonProperty("creative_type")]
    public string CreativeType { get; init; } = "";

    [JsonProperty("creative_url")]
    public string CreativeUrl { get; init; } = "";

    /// <summary>A click opens the publisher's catalogue instead of the store.</summary>
    [JsonProperty("hasCatalog")]
    public bool HasCatalog { get; init; }

    [JsonProperty("catalogParams")]
    public string CatalogParams { get; init; } = "";

    /// <summary>What a thousand showings are worth.</summary>
    [JsonProperty("cpm")]
    public double Cpm { get; init; }

    /// <summary>Whether the creative's file is in the player's data folder.</summary>
    public bool WasLoaded { get; set; }

    public bool WasInstalled { get; set; }

    public bool IsReady => WasLoaded && !WasInstalled;

    /// <summary>The id becomes part of a file name, so it may hold only letters, digits, dots, hyphens and underscores.</summary>
    public bool HasSafeId =>
        ExternalId.Length is > 0 and <= MaxIdLength && ExternalId.All(static c => char.IsAsciiLetterOrDigit(c) || c is '.' or '-' or '_');

    /// <summary>The name of the creative's file in the player's data folder.</summary>
    public string GetLocalName() => FilePrefix + ExternalId + (CreativeType == "video" ? VideoExtension : "");
}
