namespace Oskavel.Game.Rewards.Chests;

/// <summary>Where a chest comes from.</summary>
public enum ChestPlacement
{
    CommonX1 = 0,
    CommonX10 = 1,
    RareX1 = 2,
    RareX10 = 3,
    Level = 4,
    Biome = 5,
    Gallery = 6,
}
