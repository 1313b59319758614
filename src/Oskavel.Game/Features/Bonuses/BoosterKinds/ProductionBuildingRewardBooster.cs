using Oskavel.Game.Features.Bonuses.Balance;

namespace Oskavel.Game.Features.Bonuses.BoosterKinds;

/// <summary>A larger reward from the buildings of quests.</summary>
public sealed class ProductionBuildingRewardBooster() : Booster(BonusTypes.ProductionRewardBooster)
{
    public int Count { get; set; }

    protected override int DescribedCount => Count;

    public override string GetAnalyticsName() => $"production_building_reward_{Count}";
}

public sealed class ProductionBuildingRewardBoosterBalanceData() : BonusBalanceBase(BonusTypes.ProductionRewardBooster);
