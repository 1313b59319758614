namespace Oskavel.Game.Features.Talents;

/// <summary>What the player can improve for good. The names are stored.</summary>
public enum PerkTypes
{
    AddTileToHand = 0,
    LevelRewardInc = 1,
    ProdBuildingProgressInc = 2,
    Eraser = 3,
    Stash = 4,
    Hint = 5,
}
