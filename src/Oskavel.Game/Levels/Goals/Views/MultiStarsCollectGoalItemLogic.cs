/*
 * Turns the session's current reward into a preview of 1 or 0 for the goal's item; 0 brings the
 * counter back.
 */
using Oskavel.Game.Flow.Sessions;
using R3;

namespace Oskavel.Game.Levels.Goals.Views;

/// <summary>Previews whether the pending tile earns enough to count.</summary>
public sealed class MultiStarsCollectGoalItemLogic(GoalItemUI item, MultiStarsCollectGoal goal)
    : BaseGoalItemLogic<MultiStarsCollectGoal>(item, goal)
{
    public override void Init(Session session)
    {
        base.Init(session);
        // With StarsPerTurn at 30, 30 stars preview +1 and 29 preview nothing.
        session.CurrentReward.Subscribe(stars => GoalItemUI.SetReward(stars >= Goal.StarsPerTurn ? 1 : 0)).AddTo(_compositeDisposable);
    }
}
