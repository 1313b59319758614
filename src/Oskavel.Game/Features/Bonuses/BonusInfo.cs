namespace Oskavel.Game.Features.Bonuses;

/// <summary>A bonus that was taken in the level. The handler of a booster shares this record and reads its strength from it.</summary>
public sealed class BonusInfo
{
    public int Id { get; set; }
    public int UsedCount { get; set; }

    /// <summary>The period in turns that a level rule gives; 0 otherwise.</summary>
    public int TurnCount { get; set; }
}
