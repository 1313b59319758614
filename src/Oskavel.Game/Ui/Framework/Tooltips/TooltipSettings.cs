namespace Oskavel.Game.Ui.Framework.Tooltips;

/// <summary>The size and the side of a tooltip, in interface units.</summary>
public sealed record TooltipSettings
{
    /// <summary>A longer text wraps. A shorter one makes the box narrower, unless <see cref="IsFixedWidth"/> is set.</summary>
    public float PreferredWidth { get; init; } = 300;

    public bool IsFixedWidth { get; init; }

    /// <summary>Null for the height that the text needs.</summary>
    public float? FixedHeight { get; init; }

    /// <summary>Between the text and each side of the box.</summary>
    public float Border { get; init; } = 15;

    /// <summary>Between the box and the sides of its bounding rectangle.</summary>
    public float BoundingRectOffset { get; init; } = 20;

    /// <summary>Between the arrow and the ends of the box.</summary>
    public float ArrowBorderOffset { get; init; } = 14;

    public float FontSize { get; init; } = 23;

    /// <summary>Null puts the box above an anchor in the lower half of the bounding rectangle, and below one in the upper half.</summary>
    public TooltipState? FixedState { get; init; }
}
