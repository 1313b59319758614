namespace Oskavel.Game.Features.SpecialTiles;

/// <summary>How seldom a unique tile is. Records hold the numbers.</summary>
public enum RarityType
{
    Common = 0,
    Special = 1,
    Rare = 2,
    Epic = 3,
}
