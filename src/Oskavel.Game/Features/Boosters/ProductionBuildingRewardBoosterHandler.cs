using Oskavel.Game.Features.Bonuses.BoosterKinds;
using Oskavel.Game.Features.Quests;

namespace Oskavel.Game.Features.Boosters;

/// <summary>More tiles for every level that a quest pays.</summary>
public sealed class ProductionBuildingRewardBoosterHandler(ProductionBuildingRewardBooster booster, QuestManager questManager)
    : BaseBoosterHandler<ProductionBuildingRewardBooster>(booster), IExtraReward
{
    public override void Activate() => questManager.AddExtraReward(this);
}
