using Oskavel.Game.Features.Bonuses.Balance;

namespace Oskavel.Game.Features.Bonuses.BoosterKinds;

/// <summary>Percent off the targets of productions.</summary>
public sealed class ProductionSimpleProgressBooster() : Booster(BonusTypes.ProductionSimpleProgressBooster)
{
    public int Count { get; set; }

    protected override int DescribedCount => Count;

    public override string GetAnalyticsName() => $"production_simple_progress_{Count}";
}

public sealed class ProductionSimpleProgressBoosterBalanceData()
    : BonusBalanceBase(BonusTypes.ProductionSimpleProgressBooster);
