using Oskavel.Game.Features.Bonuses.Balance;

namespace Oskavel.Game.Features.Bonuses.BoosterKinds;

/// <summary>More stars for each side that matches a completed super tile.</summary>
public sealed class SuperTileRewardBooster() : CountedBooster(BonusTypes.SuperTileRewardBooster)
{
    public override string GetAnalyticsName() => $"super_tiles_reward_{Count}";
}

public sealed class SuperTileRewardBoosterBalanceData() : BonusBalanceBase(BonusTypes.SuperTileRewardBooster);
