using Oskavel.Game.Levels.Goals;

namespace Oskavel.Game.Monetization.HudOffers.Conditions;

/// <summary>Despite its name, it counts as <see cref="ActiveGoalHudOfferPriorityCondition"/> does: once for each goal of a type.</summary>
public sealed class NoActiveGoalOfTypeHudOfferPriorityCondition() : HudOfferPriorityConditionBase(HudOfferPriorityTypes.NoActiveGoalOfType)
{
    public GoalType GoalType { get; init; }

    public override int GetAdditionalWeight(HudOfferSituation situation) => WeightModifyAmount * situation.Goals.Count(goal => goal.GoalType == GoalType);
}
