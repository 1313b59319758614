using Oskavel.Game.Features.Bonuses.Balance;

namespace Oskavel.Game.Features.Bonuses.BoosterKinds;

/// <summary>More coins from each wave.</summary>
public sealed class CoverWaveRewardBooster() : Booster(BonusTypes.CoverWaveRewardBooster)
{
    /// <summary>A fraction for each pick: 0.05 is 5%.</summary>
    public float Count { get; set; }

    public override int AmountPerUse => (int)(Count * 100);

    public override string GetAnalyticsName() => FormattableString.Invariant($"cover_wave_reward_booster_{Count}");

    public override void ApplyBalance(BonusBalanceBase balance)
    {
        base.ApplyBalance(balance);
        if (balance is CoverWaveRewardBoosterBalanceData own)
            Count = own.Percent;
    }
}

public sealed class CoverWaveRewardBoosterBalanceData() : BonusBalanceBase(BonusTypes.CoverWaveRewardBooster)
{
    public float Percent { get; set; } = 0.05f;
}
