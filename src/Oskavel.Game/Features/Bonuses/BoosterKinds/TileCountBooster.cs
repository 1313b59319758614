using Oskavel.Game.Features.Bonuses.Balance;

namespace Oskavel.Game.Features.Bonuses.BoosterKinds;

/// <summary>More tiles from each tiles reward of the score bar.</summary>
public sealed class TileCountBooster() : CountedBooster(BonusTypes.TileRewardBooster)
{
    public override string GetAnalyticsName() => $"tile_reward_bonus_{Count}";
}

public sealed class TileCountBoosterBalanceData() : BonusBalanceBase(BonusTypes.TileRewardBooster);
