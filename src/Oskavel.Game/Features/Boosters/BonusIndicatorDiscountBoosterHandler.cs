using Oskavel.Game.Features.Bonuses.BoosterKinds;

namespace Oskavel.Game.Features.Boosters;

/// <summary>Brings the targets of the score bar nearer.</summary>
public sealed class BonusIndicatorDiscountBoosterHandler(BonusIndicatorDiscountBooster booster)
    : BaseBoosterHandler<BonusIndicatorDiscountBooster>(booster);
