using Oskavel.Game.Features.Bonuses.Balance;

namespace Oskavel.Game.Features.Bonuses.BoosterKinds;

/// <summary>Tiles for each super tile that is completed.</summary>
public sealed class SuperTileCompleteTilesRewardBooster() : CountedBooster(BonusTypes.SuperTilesCompleteTilesRewardBooster)
{
    public override string GetAnalyticsName() => $"super_tile_complete_tiles_reward_{Count}";
}

public sealed class SuperTileCompleteTilesRewardBoosterBalanceData()
    : BonusBalanceBase(BonusTypes.SuperTilesCompleteTilesRewardBooster);
