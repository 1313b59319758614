namespace Oskavel.Game.Flow.Save;

/// <summary>What completing a level can open.</summary>
public enum UnlockType
{
    CoverType = 1,
    Biome = 2,
    Perk = 3,
    Skill = 4,
    SuperTile = 5,
    Life = 6,
}
