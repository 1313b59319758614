using Oskavel.Game.Features.Bonuses.Balance;

namespace Oskavel.Game.Features.Bonuses.Kinds;

/// <summary>More tiles, at once.</summary>
public sealed class GiveTilesBonus() : Bonus(BonusTypes.GiveTiles)
{
    public int Count { get; set; }

    public override int AmountPerUse => Count;

    public override string GetAnalyticsName() => $"tile_{Count}";

    public override void ApplyBalance(BonusBalanceBase balance)
    {
        base.ApplyBalance(balance);
        if (balance is GiveTilesBonusBalanceData own)
            Count = own.Tiles;
    }
}

public sealed class GiveTilesBonusBalanceData() : BonusBalanceBase(BonusTypes.GiveTiles)
{
    public int Tiles { get; set; } = 1;
}
