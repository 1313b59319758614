/*
 * Carries an image block's optional settings; each member is nullable, so a layout can set one
 * alone.
 */
using Newtonsoft.Json;
using Oskavel.Engine.Numerics;

namespace Oskavel.Game.PublisherSdk.RewardPopup.Records;

/// <summary>The picture of an image block.</summary>
public sealed class RCRiiImageConfigDTO
{
    public string? image_url;

    [JsonConverter(typeof(HtmlColorConverter))]
    public Color? tint_color;

    public bool? preserve_aspect;
}
