using Oskavel.Game.Features.Bonuses.BoosterKinds;

namespace Oskavel.Game.Features.Boosters;

/// <summary>Stars for every part of a super tile that is placed.</summary>
public sealed class FactoryRewardBoosterHandler(FactoryRewardBooster booster) : BaseBoosterHandler<FactoryRewardBooster>(booster);
