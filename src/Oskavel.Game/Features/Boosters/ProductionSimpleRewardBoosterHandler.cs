using Oskavel.Game.Features.Bonuses.BoosterKinds;

namespace Oskavel.Game.Features.Boosters;

/// <summary>More tiles for every level that a production of a cover pays.</summary>
public sealed class ProductionSimpleRewardBoosterHandler(ProductionSimpleRewardBooster booster)
    : BaseBoosterHandler<ProductionSimpleRewardBooster>(booster);
