namespace Oskavel.Game.Features.Skills;

/// <summary>What the player can do besides placing tiles. The numbers are stored.</summary>
public enum SkillTypes
{
    Eraser = 0,
    Stash = 1,
    Hint = 2,
    Chameleon = 3,
}
