namespace Oskavel.Game.Monetization;

/// <summary>Where advertisements come from. The numbers are stored.</summary>
public enum AdsModes
{
    /// <summary>From the publisher.</summary>
    Full = 0,

    /// <summary>A developer chooses the result of each.</summary>
    Dev = 1,

    /// <summary>No advertisements are shown, and rewards are given all the same.</summary>
    Silent = 2,

    /// <summary>No advertisements are shown, and nothing is given for them.</summary>
    Off = 3,
}
