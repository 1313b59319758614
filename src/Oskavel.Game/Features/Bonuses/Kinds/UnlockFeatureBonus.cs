using Oskavel.Game.Features.Bonuses.Balance;

namespace Oskavel.Game.Features.Bonuses.Kinds;

/// <summary>Opens the next unique tile and puts it into the hand.</summary>
public sealed class UnlockFeatureBonus() : Bonus(BonusTypes.UnlockUnique)
{
    public override string GetAnalyticsName() => "uniq_tile";
}

public sealed class UnlockFeatureBonusBalanceData() : BonusBalanceBase(BonusTypes.UnlockUnique);
