using Oskavel.Game.Features.Bonuses.Balance;

namespace Oskavel.Game.Features.Bonuses.BoosterKinds;

/// <summary>Keys off a region's price.</summary>
public sealed class KeyDiscountBooster() : CountedBooster(BonusTypes.KeyDiscount)
{
    public override string GetAnalyticsName() => $"tile_discount_{Count}";
}

public sealed class KeyDiscountBoosterBalanceData() : BonusBalanceBase(BonusTypes.KeyDiscount);
