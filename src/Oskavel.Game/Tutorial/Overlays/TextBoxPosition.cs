namespace Oskavel.Game.Tutorial.Overlays;

/// <summary>The half of the screen in which the text box stands.</summary>
public enum TextBoxPosition
{
    Down = 0,
    Up = 1,
}
