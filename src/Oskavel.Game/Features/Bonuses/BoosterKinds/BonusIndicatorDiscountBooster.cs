using Oskavel.Game.Features.Bonuses.Balance;

namespace Oskavel.Game.Features.Bonuses.BoosterKinds;

/// <summary>Fewer stars to each target of the score bar.</summary>
public sealed class BonusIndicatorDiscountBooster() : CountedBooster(BonusTypes.BonusIndicatorDiscountBooster)
{
    public override string GetAnalyticsName() => $"bonus_indicator_discount_booster_{Count}";
}

public sealed class BonusIndicatorDiscountBoosterBalanceData() : BonusBalanceBase(BonusTypes.BonusIndicatorDiscountBooster);
