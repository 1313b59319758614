using Oskavel.Game.Levels.Goals;

namespace Oskavel.Game.Monetization.HudOffers.Conditions;

/// <summary>Applies once as many super tiles are finished as the level's last building goal asks for.</summary>
public sealed class SuperTilesOnFieldCountHudOfferPriorityCondition() : HudOfferPriorityConditionBase(HudOfferPriorityTypes.SuperTilesOnFieldCount)
{
    public override int GetAdditionalWeight(HudOfferSituation situation) =>
        situation.Goals.LastOrDefault(goal => goal.GoalType == GoalType.FinishSuperTiles) is { TargetProgress: not 0 and var target }
        && situation.SuperTiles.Count(superTile => superTile.Model.IsCompleted.Value) >= target
            ? WeightModifyAmount
            : 0;
}
