using Oskavel.Engine.Numerics;

namespace Oskavel.Engine.Ui.Styles;

/// <summary>How a kind of text looks.</summary>
public sealed record TextStyle(Font Font, float Size, Color Color)
{
    /// <summary>The width of the line around the letters.</summary>
    public float Outline { get; init; }

    public Color OutlineColor { get; init; } = Color.Black;

    public void ApplyTo(Label label)
    {
        label.Font = Font;
        label.FontSize = Size;
        label.MaxFontSize = Size;
        label.MinFontSize = Size * 0.6f;
        label.Color = Color;
        label.Outline = Outline;
        label.OutlineColor = OutlineColor;
    }
}
