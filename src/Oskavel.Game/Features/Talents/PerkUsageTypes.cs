namespace Oskavel.Game.Features.Talents;

/// <summary>Whether a perk works by itself, or through a button that the player presses.</summary>
public enum PerkUsageTypes
{
    Passive = 0,
    Active = 1,
}
