using Oskavel.Engine.App;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Flow.Sessions;
using R3;

namespace Oskavel.Game.Levels.Goals.Views;

/// <summary>Previews the sides of the pending tile that count, and makes the item the place to which their points fly.</summary>
public sealed class MatchCoverTypeGoalItemLogic(GoalItemUI item, MatchCoverTypeGoal goal) : BaseGoalItemLogic<MatchCoverTypeGoal>(item, goal)
{
    public override void Init(Session session)
    {
        base.Init(session);
        Goal.GoalItemUI = GoalItemUI;
        Runtime.Current.World.Require<GridBehaviour>().ConnectionResult
            .Subscribe(_ => GoalItemUI.SetReward(Goal.IsComplete.Value ? 0 : Goal.GetCountingConnections(session).Count()))
            .AddTo(_compositeDisposable);
    }
}
