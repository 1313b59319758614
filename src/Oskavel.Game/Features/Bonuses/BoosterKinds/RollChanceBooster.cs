using Oskavel.Game.Features.Bonuses.Balance;

namespace Oskavel.Game.Features.Bonuses.BoosterKinds;

/// <summary>Makes its cover come more often.</summary>
public sealed class RollChanceBooster() : Booster(BonusTypes.CoverRollChanceBooster)
{
    /// <summary>A fraction for each pick: 0.05 is 5%.</summary>
    public float Count { get; set; }

    public override int AmountPerUse => (int)(Count * 100);

    public override string GetAnalyticsName() => FormattableString.Invariant($"roll_{CoverType}_bonus_{Count}");

    public override void ApplyBalance(BonusBalanceBase balance)
    {
        base.ApplyBalance(balance);
        if (balance is RollChanceBoosterBalanceData own)
            Count = own.Chance;
    }
}

public sealed class RollChanceBoosterBalanceData() : CoverBonusBalanceBase(BonusTypes.CoverRollChanceBooster)
{
    public float Chance { get; set; } = 0.05f;
}
