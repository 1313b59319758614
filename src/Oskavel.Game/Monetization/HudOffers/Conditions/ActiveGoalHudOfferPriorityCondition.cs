using Oskavel.Game.Levels.Goals;

namespace Oskavel.Game.Monetization.HudOffers.Conditions;

/// <summary>Applies once for each of the level's goals of a type.</summary>
public sealed class ActiveGoalHudOfferPriorityCondition() : HudOfferPriorityConditionBase(HudOfferPriorityTypes.ActiveGoalOfType)
{
    public GoalType GoalType { get; init; }

    public override int GetAdditionalWeight(HudOfferSituation situation) => WeightModifyAmount * situation.Goals.Count(goal => goal.GoalType == GoalType);
}
