using Oskavel.Game.Features.Bonuses.BoosterKinds;

namespace Oskavel.Game.Features.Boosters;

/// <summary>More tiles for a placement that matches on all six sides.</summary>
public sealed class MatchingRewardBoosterHandler(MatchingRewardBooster booster) : BaseBoosterHandler<MatchingRewardBooster>(booster);
