using Oskavel.Game.Features.Bonuses.BoosterKinds;

namespace Oskavel.Game.Features.Boosters;

/// <summary>Makes a cover come more often. The bonus is in percent.</summary>
public sealed class RollChanceBoosterHandler(RollChanceBooster booster) : BaseBoosterHandler<RollChanceBooster>(booster)
{
    public override int GetBonus() => (int)(GetValue() * 100);

    /// <summary>By how much of its own weight the cover becomes more likely.</summary>
    public float GetValue() => Booster.Count * UsedCount;
}
