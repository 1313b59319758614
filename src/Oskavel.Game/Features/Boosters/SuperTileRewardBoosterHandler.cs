using Oskavel.Game.Features.Bonuses.BoosterKinds;

namespace Oskavel.Game.Features.Boosters;

/// <summary>More stars for every side that matches a completed super tile, and more tiles in a super tile's reward.</summary>
public sealed class SuperTileRewardBoosterHandler(SuperTileRewardBooster booster) : BaseBoosterHandler<SuperTileRewardBooster>(booster);
