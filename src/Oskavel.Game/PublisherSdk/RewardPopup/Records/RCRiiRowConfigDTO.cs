namespace Oskavel.Game.PublisherSdk.RewardPopup.Records;

/// <summary>One row of a view: a child of its content root.</summary>
public sealed class RCRiiRowConfigDTO
{
    /// <summary>The row's name and its index among the rows at the time of the look-up, such as "Header[0]".</summary>
    public string? id;

    /// <summary>The index that the row is moved to.</summary>
    public int? position;

    public bool? is_enabled;
    public float? height;
    public RCRiiTransformConfigDTO? transform;

    /// <summary>Only the horizontal spacing is used.</summary>
    public RCRiiSpacingConfigDTO? spacing = new();

    public RCRiiPaddingConfigDTO? padding;
    public string align = "";
    public bool? layout_enabled;
    public bool? child_control_width;
    public bool? child_control_height;
    public List<RCRiiBlockConfigDTO>? blocks = [];
}
