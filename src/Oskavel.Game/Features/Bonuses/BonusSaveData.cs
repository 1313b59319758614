namespace Oskavel.Game.Features.Bonuses;

/// <summary>The bonuses that were used in a saved level.</summary>
public sealed class BonusSaveData
{
    public List<BonusInfo>? Bonuses { get; set; }
}
