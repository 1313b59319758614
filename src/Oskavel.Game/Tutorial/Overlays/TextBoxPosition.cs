namespace Oskavel.Game.Tutorial.Overlays;

/// <summary>Where on the screen the text box stands.</summary>
public enum TextBoxPosition
{
    Down = 0,
    Up = 1,

    /// <summary>At the lower edge, where the tray would be: for a lesson that doesn't speak of it.</summary>
    Bottom = 2,
}
