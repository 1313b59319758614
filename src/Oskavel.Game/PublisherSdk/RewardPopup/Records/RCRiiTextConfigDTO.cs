using Newtonsoft.Json;
using Oskavel.Engine.Numerics;

namespace Oskavel.Game.PublisherSdk.RewardPopup.Records;

/// <summary>The content and style of a text.</summary>
public sealed class RCRiiTextConfigDTO
{
    public string text = "";

    /// <summary>Takes precedence over <see cref="text"/>. In a reward text it names a pattern.</summary>
    public string localization_code = "";

    /// <summary>The pattern of a reward text, for the types that <see cref="patterns"/> doesn't list.</summary>
    public string text_pattern = "";

    public List<RCRiiRewardTextPatternDTO>? patterns;
    public int? font_size;

    [JsonConverter(typeof(HtmlColorConverter))]
    public Color? font_color;

    /// <summary>One of nine names, from "UpperLeft" over "MiddleCenter" to "LowerRight".</summary>
    public string align = "";

    /// <summary>One of the game's fonts, such as "fonts/Roboto-Bold".</summary>
    public string font = "";

    [JsonConverter(typeof(HtmlColorConverter))]
    public Color? border;

    public float? border_size;

    /// <summary>Any value makes the text wrap and cuts it off below its node. The number is no limit.</summary>
    public int? max_lines;
}
