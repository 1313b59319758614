/*
 * Keeps the reward shown on the goal item in step with the pending tile, by asking the goal's
 * WouldFinish whenever CurrentGameHex gives a new value.
 */
using Oskavel.Engine.App;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels.Goals.Views;
using R3;

namespace Oskavel.Game.Features.SuperTiles.Goal;

/// <summary>Previews that the pending tile would finish a super tile.</summary>
public sealed class FinishSuperTilesGoalItemLogic(GoalItemUI item, FinishSuperTilesGoal goal) : BaseGoalItemLogic<FinishSuperTilesGoal>(item, goal)
{
    public override void Init(Session session)
    {
        base.Init(session);
        // Having no pending tile also sets 0, which takes back an earlier preview of 1.
        Runtime.Current.World.Require<GridBehaviour>().CurrentGameHex
            .Subscribe(pending => GoalItemUI.SetReward(pending != null && Goal.WouldFinish(pending) ? 1 : 0))
            .AddTo(_compositeDisposable);
    }
}
