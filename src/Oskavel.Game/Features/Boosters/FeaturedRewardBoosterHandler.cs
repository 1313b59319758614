using Oskavel.Game.Features.Bonuses.BoosterKinds;

namespace Oskavel.Game.Features.Boosters;

/// <summary>Stars for every unique tile that is placed.</summary>
public sealed class FeaturedRewardBoosterHandler(FeaturedRewardBooster booster) : BaseBoosterHandler<FeaturedRewardBooster>(booster);
