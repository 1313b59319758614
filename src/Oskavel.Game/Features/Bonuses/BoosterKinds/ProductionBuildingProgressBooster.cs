using Oskavel.Game.Features.Bonuses.Balance;

namespace Oskavel.Game.Features.Bonuses.BoosterKinds;

/// <summary>Percent off the targets of the buildings of quests.</summary>
public sealed class ProductionBuildingProgressBooster() : Booster(BonusTypes.ProductionProgressBooster)
{
    public int Count { get; set; }

    protected override int DescribedCount => Count;

    public override string GetAnalyticsName() => $"production_building_progress_{Count}";
}

public sealed class ProductionBuildingProgressBoosterBalanceData() : BonusBalanceBase(BonusTypes.ProductionProgressBooster);
