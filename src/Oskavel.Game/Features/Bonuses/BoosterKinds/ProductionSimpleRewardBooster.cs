using Oskavel.Game.Features.Bonuses.Balance;

namespace Oskavel.Game.Features.Bonuses.BoosterKinds;

/// <summary>More tiles whenever a production of its cover pays.</summary>
public sealed class ProductionSimpleRewardBooster() : CountedBooster(BonusTypes.ProductionSimpleRewardBooster)
{
    public override string GetAnalyticsName() => $"production_simple_reward_{CoverType}_{Count}";
}

public sealed class ProductionSimpleRewardBoosterBalanceData() : CoverBonusBalanceBase(BonusTypes.ProductionSimpleRewardBooster);
