using Oskavel.Game.Features.Bonuses.BoosterKinds;

namespace Oskavel.Game.Features.Boosters;

/// <summary>Tiles for every super tile that is completed.</summary>
public sealed class SuperTileCompleteTilesRewardBoosterHandler(SuperTileCompleteTilesRewardBooster booster)
    : BaseBoosterHandler<SuperTileCompleteTilesRewardBooster>(booster);
