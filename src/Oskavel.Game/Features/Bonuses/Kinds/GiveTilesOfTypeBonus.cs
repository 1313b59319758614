using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Features.Bonuses.Balance;

namespace Oskavel.Game.Features.Bonuses.Kinds;

/// <summary>Tiles that have only its cover, at the head of the hand.</summary>
public sealed class GiveTilesOfTypeBonus() : Bonus(BonusTypes.GiveTilesOfType)
{
    /// <summary>From X to Y, both included.</summary>
    public Vec2Int TilesCountRange { get; set; }

    /// <summary>Drawn from <see cref="TilesCountRange"/> for each offer.</summary>
    public int Count { get; set; }

    public override int AmountPerUse => Count;

    public override string GetAnalyticsName() => "GiveTilesOfType";

    public override void ApplyBalance(BonusBalanceBase balance)
    {
        base.ApplyBalance(balance);
        if (balance is GiveTilesOfTypeBonusBalanceData own)
            TilesCountRange = own.TilesCountRange;
    }
}

public sealed class GiveTilesOfTypeBonusBalanceData() : CoverBonusBalanceBase(BonusTypes.GiveTilesOfType)
{
    public Vec2Int TilesCountRange { get; set; } = new(1, 2);
}
