using Newtonsoft.Json;
using Oskavel.Engine.Numerics;

namespace Oskavel.Game.PublisherSdk.RewardPopup.Records;

/// <summary>The look and text of a countdown.</summary>
public sealed class RCRiiTimerConfigDTO
{
    /// <summary>Not read: the length comes with the offer.</summary>
    public int? duration_sec;

    /// <summary>Not read.</summary>
    public string format = "";

    /// <summary>Names the label that is shown with the seconds.</summary>
    public string localization_code = "";

    /// <summary>{0} is the label, {1} the seconds.</summary>
    public string text_pattern = "";

    [JsonConverter(typeof(HtmlColorConverter))]
    public Color? text_color;

    [JsonConverter(typeof(HtmlColorConverter))]
    public Color? background_color;

    [JsonConverter(typeof(HtmlColorConverter))]
    public Color? line_color;

    [JsonConverter(typeof(HtmlColorConverter))]
    public Color? border_color;

    public RCRiiButtonElementConfigDTO? textElement;
    public RCRiiButtonElementConfigDTO? backgroundElement;
    public RCRiiButtonElementConfigDTO? lineElement;
    public RCRiiButtonElementConfigDTO? borderElement;
}
