using Oskavel.Game.Features.Bonuses.Balance;

namespace Oskavel.Game.Features.Bonuses.BoosterKinds;

/// <summary>Percent off the targets of the buildings of quests.</summary>
public sealed class ProductionBuildingProgressBooster() : CountedBooster(BonusTypes.ProductionProgressBooster)
{
    public override string GetAnalyticsName() => $"production_building_progress_{Count}";
}

public sealed class ProductionBuildingProgressBoosterBalanceData() : BonusBalanceBase(BonusTypes.ProductionProgressBooster);
