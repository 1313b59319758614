using Oskavel.Game.Features.Bonuses.Balance;

namespace Oskavel.Game.Features.Bonuses.BoosterKinds;

/// <summary>Freezes some tiles, so that they can't be turned.</summary>
public sealed class RotationBlockBooster() : Booster(BonusTypes.RotationBlockBooster)
{
    /// <summary>A fraction for each pick: 0.05 is 5%.</summary>
    public float Count { get; set; }

    public override int AmountPerUse => (int)(Count * 100);

    public override string GetAnalyticsName() => FormattableString.Invariant($"rotation_block_booster_{Count}");

    public override void ApplyBalance(BonusBalanceBase balance)
    {
        base.ApplyBalance(balance);
        if (balance is RotationBlockBoosterBalanceData own)
            Count = own.Chance;
    }
}

public sealed class RotationBlockBoosterBalanceData() : BonusBalanceBase(BonusTypes.RotationBlockBooster)
{
    public float Chance { get; set; } = 0.05f;
}
