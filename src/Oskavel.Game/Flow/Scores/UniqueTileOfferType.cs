namespace Oskavel.Game.Flow.Scores;

/// <summary>What the player can give for a unique tile.</summary>
public enum UniqueTileOfferType
{
    /// <summary>An advertisement.</summary>
    Reward = 0,

    /// <summary>Either.</summary>
    Mixed = 1,

    /// <summary>Hard currency.</summary>
    Hard = 2,
}
