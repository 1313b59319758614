namespace Oskavel.Game.Tutorial.Overlays;

/// <summary>Whether the finger touches the screen.</summary>
public enum TutorialFingerStates
{
    Unpressed = 0,
    Pressed = 1,
}
