using Oskavel.Game.Features.Bonuses.Balance;

namespace Oskavel.Game.Features.Bonuses.BoosterKinds;

/// <summary>More tiles whenever a production of its cover pays.</summary>
public sealed class ProductionSimpleRewardBooster() : CoverBasedBooster(BonusTypes.ProductionSimpleRewardBooster)
{
    public int Count { get; set; }

    protected override int DescribedCount => Count;

    public override string GetAnalyticsName() => $"production_simple_reward_{CoverType}_{Count}";
}

public sealed class ProductionSimpleRewardBoosterBalanceData() : CoverBonusBalanceBase(BonusTypes.ProductionSimpleRewardBooster);
