namespace Oskavel.Game.Features.Creatures;

/// <summary>How a creature is won. The numbers appear in remote settings.</summary>
public enum LifeUnlockType
{
    Level = 0,
    Collection = 1,
    Chest = 2,
    Other = 32,
}
