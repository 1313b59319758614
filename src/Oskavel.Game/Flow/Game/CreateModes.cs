namespace Oskavel.Game.Flow.Game;

/// <summary>What a tap or a confirmation acts on.</summary>
public enum CreateModes
{
    None = 0,

    /// <summary>A tile stands on the board and is not confirmed yet.</summary>
    Creating = 1,

    /// <summary>The player erases: a placed tile can be chosen.</summary>
    Removing = 2,
}
