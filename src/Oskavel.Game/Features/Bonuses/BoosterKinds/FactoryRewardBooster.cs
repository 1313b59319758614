using Oskavel.Game.Features.Bonuses.Balance;

namespace Oskavel.Game.Features.Bonuses.BoosterKinds;

/// <summary>Stars for each part of a super tile that is placed.</summary>
public sealed class FactoryRewardBooster() : CountedBooster(BonusTypes.FactoryRewardBooster)
{
    public override string GetAnalyticsName() => $"factory_stars_reward_{Count}";
}

public sealed class FactoryRewardBoosterBalanceData() : BonusBalanceBase(BonusTypes.FactoryRewardBooster);
