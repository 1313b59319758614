using Oskavel.Game.Features.Bonuses.Balance;

namespace Oskavel.Game.Features.Bonuses.BoosterKinds;

/// <summary>Keys off a region's price.</summary>
public sealed class KeyDiscountBooster() : Booster(BonusTypes.KeyDiscount)
{
    public int Count { get; set; }

    protected override int DescribedCount => Count;

    public override string GetAnalyticsName() => $"tile_discount_{Count}";
}

public sealed class KeyDiscountBoosterBalanceData() : BonusBalanceBase(BonusTypes.KeyDiscount);
