using System.Numerics;

namespace Oskavel.Engine.Ui.Styles;

/// <summary>How a kind of button looks.</summary>
/// <param name="Size">The default size, until the caller or a layout sets another.</param>
public sealed record ButtonStyle(PanelStyle Face, TextStyle Text, Vector2 Size)
{
    /// <summary>Between the button's sides and what stands on it.</summary>
    public Insets Padding { get; init; } = new(24, 8);

    /// <summary>The side of an icon.</summary>
    public float IconSize { get; init; } = 40f;
}
