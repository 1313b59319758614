namespace Oskavel.Game.Features.Skills;

public enum EraserStates
{
    Ready = 0,

    /// <summary>The player is choosing the tile to erase.</summary>
    Active = 1,

    /// <summary>No charge is left.</summary>
    Cooldown = 2,
}
