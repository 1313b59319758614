namespace Oskavel.Game.PublisherSdk.RewardPopup.Records;

/// <summary>The layout of one view. A view without rows is not laid out at all.</summary>
public sealed class RCRiiUiCustomizationDTO
{
    /// <summary>Applied in the order of the list.</summary>
    public List<RCRiiRowConfigDTO>? rows = [];

    /// <summary>Only the vertical spacing is used.</summary>
    public RCRiiSpacingConfigDTO? spacing = new();

    /// <summary>Its border is not used.</summary>
    public RCRiiBackgroundConfigDTO? background;

    public RCRiiTransformConfigDTO? transform;
    public string align = "";
    public bool? layout_enabled;

    /// <summary>Applied to every listed block, before the block's own record.</summary>
    public RCRiiBlockConfigDTO? common = new();

    public List<RCRiiRowConfigDTO> GetRows() => rows ?? [];
}
