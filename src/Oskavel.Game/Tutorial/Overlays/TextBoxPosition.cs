namespace Oskavel.Game.Tutorial.Overlays;

/// <summary>Where on the screen the text box stands.</summary>
public enum TextBoxPosition
{
    Down = 0,
    Up = 1,

    /// <summary>At the lower edge, for a screen that has no tray or a popup that covers it.</summary>
    Bottom = 2,
}
