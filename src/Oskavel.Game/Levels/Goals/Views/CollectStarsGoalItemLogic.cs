using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Ui.Framework.MovingPoints;
using R3;

namespace Oskavel.Game.Levels.Goals.Views;

/// <summary>Previews the stars of the pending tile, and makes the item the place to which stars fly.</summary>
public sealed class CollectStarsGoalItemLogic(GoalItemUI item, CollectStarsGoal goal) : BaseGoalItemLogic<CollectStarsGoal>(item, goal)
{
    public override void Init(Session session)
    {
        base.Init(session);
        GoalItemUI.GetItemTransform().Add(new MovingPointsTarget { MovingPointType = MovingPointTypes.Star });
        session.CurrentReward.Subscribe(GoalItemUI.SetReward).AddTo(_compositeDisposable);
    }
}
