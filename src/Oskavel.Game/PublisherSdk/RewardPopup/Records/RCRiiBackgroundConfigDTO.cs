using Newtonsoft.Json;
using Oskavel.Engine.Numerics;

namespace Oskavel.Game.PublisherSdk.RewardPopup.Records;

/// <summary>The look of a node's own image and outline.</summary>
public sealed class RCRiiBackgroundConfigDTO
{
    public string? image;

    [JsonConverter(typeof(HtmlColorConverter))]
    public Color? color;

    [JsonConverter(typeof(HtmlColorConverter))]
    public Color? border;
}
