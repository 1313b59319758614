namespace Oskavel.Game.Features.Creatures;

public enum LifeMode
{
    /// <summary>It appears at a point that a tile offers.</summary>
    Target = 0,

    /// <summary>It wanders over the walking surface of its cover.</summary>
    AI = 1,
}
