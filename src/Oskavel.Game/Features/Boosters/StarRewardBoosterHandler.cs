using Oskavel.Game.Features.Bonuses.BoosterKinds;

namespace Oskavel.Game.Features.Boosters;

/// <summary>More stars for every side of a cover that matches.</summary>
public sealed class StarRewardBoosterHandler(StarRewardBooster booster) : BaseBoosterHandler<StarRewardBooster>(booster);
