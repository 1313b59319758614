using Oskavel.Game.Features.Bonuses.Balance;

namespace Oskavel.Game.Features.Bonuses.BoosterKinds;

/// <summary>Percent off the targets of productions.</summary>
public sealed class ProductionSimpleProgressBooster() : CountedBooster(BonusTypes.ProductionSimpleProgressBooster)
{
    public override string GetAnalyticsName() => $"production_simple_progress_{Count}";
}

public sealed class ProductionSimpleProgressBoosterBalanceData()
    : BonusBalanceBase(BonusTypes.ProductionSimpleProgressBooster);
