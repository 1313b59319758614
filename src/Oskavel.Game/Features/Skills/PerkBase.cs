namespace Oskavel.Game.Features.Skills;

/// <summary>One improvement, as far as the player has bought it.</summary>
public abstract class PerkBase;
