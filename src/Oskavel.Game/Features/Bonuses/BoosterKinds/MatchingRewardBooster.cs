using Oskavel.Game.Features.Bonuses.Balance;

namespace Oskavel.Game.Features.Bonuses.BoosterKinds;

/// <summary>Tiles for a placement that matches on all six sides.</summary>
public sealed class MatchingRewardBooster() : CountedBooster(BonusTypes.MatchingRewardBooster)
{
    public override string GetAnalyticsName() => $"matching_reward_booster_{Count}";
}

public sealed class MatchingRewardBoosterBalanceData() : BonusBalanceBase(BonusTypes.MatchingRewardBooster);
