namespace Oskavel.Game.Features.Skills;

/// <summary>How often a bonus was used in the level, and when last.</summary>
public sealed class BonusInfo
{
    public int Id { get; set; }
    public int UsedCount { get; set; }
    public int TurnCount { get; set; }
}
