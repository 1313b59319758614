namespace Oskavel.Game.Features.Skills;

public enum StashStates
{
    Ready = 0,

    /// <summary>Empty, and no charge is left.</summary>
    NotReady = 1,

    Full = 2,

    /// <summary>A tile is on its way in.</summary>
    BeforeFull = 3,

    /// <summary>The tile is on its way back to the hand.</summary>
    Releasing = 4,

    /// <summary>It has just been recharged.</summary>
    BeforeReady = 5,
}
