namespace Oskavel.Game.Tutorial.Overlays;

/// <summary>Where the finger points.</summary>
public enum TutorialFingerDirection
{
    Up = 0,
    Down = 1,
    Right = 2,
    Left = 3,
}
