using Oskavel.Game.Features.Bonuses.Balance;

namespace Oskavel.Game.Features.Bonuses.BoosterKinds;

/// <summary>Tiles for each super tile that is completed.</summary>
public sealed class SuperTileCompleteTilesRewardBooster() : Booster(BonusTypes.SuperTilesCompleteTilesRewardBooster)
{
    public int Count { get; set; }

    protected override int DescribedCount => Count;

    public override string GetAnalyticsName() => $"super_tile_complete_tiles_reward_{Count}";
}

public sealed class SuperTileCompleteTilesRewardBoosterBalanceData()
    : BonusBalanceBase(BonusTypes.SuperTilesCompleteTilesRewardBooster);
