/*
 * Keeps the reward preview of the goal's item in step with the pending tile. Each new connection
 * result makes it ask the goal for the income due, and a null result sets the preview to 0.
 */
using Oskavel.Engine.App;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels.Goals.Views;
using R3;

namespace Oskavel.Game.Features.Production.Goal;

/// <summary>Previews the tiles that the pending one would make the buildings pay.</summary>
public sealed class GetProductionIncomeGoalItemLogic(GoalItemUI item, GetProductionIncomeGoal goal)
    : BaseGoalItemLogic<GetProductionIncomeGoal>(item, goal)
{
    public override void Init(Session session)
    {
        base.Init(session);
        Runtime.Current.World.Require<GridBehaviour>().ConnectionResult
            .Subscribe(result => GoalItemUI.SetReward(result == null ? 0 : Goal.GetPendingIncome()))
            .AddTo(_compositeDisposable);
    }
}
