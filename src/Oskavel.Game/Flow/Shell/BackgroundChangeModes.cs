namespace Oskavel.Game.Flow.Shell;

/// <summary>How the background of a level is chosen.</summary>
public enum BackgroundChangeModes
{
    Static = 0,

    /// <summary>Another one with each main level.</summary>
    Cycle = 1,
    Random = 2,
}
