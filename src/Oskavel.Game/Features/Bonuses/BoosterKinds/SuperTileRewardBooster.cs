using Oskavel.Game.Features.Bonuses.Balance;

namespace Oskavel.Game.Features.Bonuses.BoosterKinds;

/// <summary>More stars for each side that matches a completed super tile.</summary>
public sealed class SuperTileRewardBooster() : Booster(BonusTypes.SuperTileRewardBooster)
{
    public int Count { get; set; }

    protected override int DescribedCount => Count;

    public override string GetAnalyticsName() => $"super_tiles_reward_{Count}";
}

public sealed class SuperTileRewardBoosterBalanceData() : BonusBalanceBase(BonusTypes.SuperTileRewardBooster);
