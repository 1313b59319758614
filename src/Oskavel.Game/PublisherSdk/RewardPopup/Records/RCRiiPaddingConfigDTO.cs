using Oskavel.Engine.Ui;

namespace Oskavel.Game.PublisherSdk.RewardPopup.Records;

/// <summary>The margins within a row.</summary>
public sealed class RCRiiPaddingConfigDTO
{
    public int? left;
    public int? right;
    public int? top;
    public int? bottom;

    public static RCRiiPaddingConfigDTO? From(Insets? offsets) => offsets is { } sides
        ? new RCRiiPaddingConfigDTO { left = (int)sides.Left, right = (int)sides.Right, top = (int)sides.Top, bottom = (int)sides.Bottom }
        : null;

    /// <summary>Sides that are not set come from the fallback, and are 0 without it.</summary>
    public Insets ToRectOffset(Insets? fallback)
    {
        Insets sides = fallback ?? default;
        return new Insets(left ?? sides.Left, bottom ?? sides.Bottom, right ?? sides.Right, top ?? sides.Top);
    }
}
