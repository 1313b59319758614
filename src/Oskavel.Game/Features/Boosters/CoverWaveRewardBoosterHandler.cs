using Oskavel.Game.Features.Bonuses.BoosterKinds;

namespace Oskavel.Game.Features.Boosters;

/// <summary>More coins from every wave. The bonus is in percent.</summary>
public sealed class CoverWaveRewardBoosterHandler(CoverWaveRewardBooster booster) : BaseBoosterHandler<CoverWaveRewardBooster>(booster)
{
    public override int GetBonus() => (int)(GetValue() * 100);

    /// <summary>The share of a wave's coins that is paid on top.</summary>
    public float GetValue() => Booster.Count * UsedCount;
}
