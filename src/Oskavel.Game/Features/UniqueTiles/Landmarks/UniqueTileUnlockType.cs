namespace Oskavel.Game.Features.UniqueTiles.Landmarks;

/// <summary>How the player gets a unique tile. Remote settings hold the numbers.</summary>
public enum UniqueTileUnlockType
{
    /// <summary>It is offered during levels.</summary>
    Classic = 0,

    /// <summary>It is unlocked by winning one level.</summary>
    Level = 1,

    /// <summary>It is the reward of a collection.</summary>
    Collection = 2,

    /// <summary>It is found in chests, and may be offered like a classic one.</summary>
    Chest = 3,

    Other = 32,
}
