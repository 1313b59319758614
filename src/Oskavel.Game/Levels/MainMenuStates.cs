namespace Oskavel.Game.Levels;

/// <summary>The window that the main menu shows.</summary>
public enum MainMenuStates
{
    None = 0,
    Talents = 1,
    Gallery = 2,
    Endless = 3,
    Shop = 4,
    Map = 5,
}
