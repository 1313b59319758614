namespace Oskavel.Game.Flow.Shell;

/// <summary>A component that lies over the game's interface and gets the back key before it. The last in the scene is asked first.</summary>
public interface ITakesBackKey
{
    /// <summary>Returns true if it used the key, which then reaches nothing else.</summary>
    bool TakeBackKey();
}
