using Oskavel.Game.Features.Bonuses.Balance;

namespace Oskavel.Game.Features.Bonuses.BoosterKinds;

/// <summary>More stars for each side of its cover that matches.</summary>
public sealed class StarRewardBooster() : CountedBooster(BonusTypes.CoverStarRewardBooster)
{
    public override string GetAnalyticsName() => $"star_{CoverType}_match_bonus_{Count}";

    public override void ApplyBalance(BonusBalanceBase balance)
    {
        base.ApplyBalance(balance);
        if (balance is StarRewardBoosterBalanceData own)
            Count = own.Score;
    }
}

public sealed class StarRewardBoosterBalanceData() : CoverBonusBalanceBase(BonusTypes.CoverStarRewardBooster)
{
    public int Score { get; set; } = 1;
}
