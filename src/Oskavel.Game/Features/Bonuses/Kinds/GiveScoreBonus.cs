using Oskavel.Game.Features.Bonuses.Balance;

namespace Oskavel.Game.Features.Bonuses.Kinds;

/// <summary>Stars, at once.</summary>
public sealed class GiveScoreBonus() : Bonus(BonusTypes.GiveStars)
{
    public int Count { get; set; }

    public override int AmountPerUse => Count;

    public override string GetAnalyticsName() => $"stars_{Count}";

    public override void ApplyBalance(BonusBalanceBase balance)
    {
        base.ApplyBalance(balance);
        if (balance is GiveScoreBonusBalanceData own)
            Count = own.Count;
    }
}

public sealed class GiveScoreBonusBalanceData() : BonusBalanceBase(BonusTypes.GiveStars)
{
    public int Count { get; set; } = 1;
}
