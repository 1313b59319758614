using Oskavel.Game.Features.Bonuses.Balance;

namespace Oskavel.Game.Features.Bonuses.BoosterKinds;

/// <summary>Stars for each unique tile that is placed.</summary>
public sealed class FeaturedRewardBooster() : CountedBooster(BonusTypes.UniqueTileRewardBooster)
{
    public override string GetAnalyticsName() => $"uniq_tile_reward_{Count}";
}

public sealed class FeaturedRewardBoosterBalanceData() : BonusBalanceBase(BonusTypes.UniqueTileRewardBooster);
