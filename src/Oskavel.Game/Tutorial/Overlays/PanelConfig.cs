namespace Oskavel.Game.Tutorial.Overlays;

/// <summary>One place of the text box.</summary>
/// <param name="YPosition">Upwards from the lower edge of the screen for a low box, from the upper edge for a high one.</param>
/// <param name="UprightYPosition">The same on a screen that is higher than wide.</param>
public sealed record PanelConfig(TextBoxPosition TextBoxPosition, float YPosition, float UprightYPosition);
