using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Features.Bonuses.Balance;

namespace Oskavel.Game.Features.Bonuses.Kinds;

/// <summary>Tiles that each have a single one of the level's covers, at the head of the hand.</summary>
public sealed class GiveSolidTilesBonus() : Bonus(BonusTypes.GiveSolidTiles)
{
    /// <summary>From X to Y, both included.</summary>
    public Vec2Int TilesCountRange { get; set; }

    /// <summary>Drawn from <see cref="TilesCountRange"/> for each offer.</summary>
    public int Count { get; set; }

    public override int AmountPerUse => Count;

    public override string GetAnalyticsName() => $"tile_{Count}";

    public override void ApplyBalance(BonusBalanceBase balance)
    {
        base.ApplyBalance(balance);
        if (balance is GiveSolidTilesBonusBalanceData own)
            TilesCountRange = own.TilesCountRange;
    }
}

public sealed class GiveSolidTilesBonusBalanceData() : BonusBalanceBase(BonusTypes.GiveSolidTiles)
{
    public Vec2Int TilesCountRange { get; set; } = new(1, 2);
}
