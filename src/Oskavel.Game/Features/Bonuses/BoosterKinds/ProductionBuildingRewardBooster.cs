using Oskavel.Game.Features.Bonuses.Balance;

namespace Oskavel.Game.Features.Bonuses.BoosterKinds;

/// <summary>A larger reward from the buildings of quests.</summary>
public sealed class ProductionBuildingRewardBooster() : CountedBooster(BonusTypes.ProductionRewardBooster)
{
    public override string GetAnalyticsName() => $"production_building_reward_{Count}";
}

public sealed class ProductionBuildingRewardBoosterBalanceData() : BonusBalanceBase(BonusTypes.ProductionRewardBooster);
