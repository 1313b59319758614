using Oskavel.Engine.App;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Flow.Sessions;
using R3;

namespace Oskavel.Game.Levels.Goals.Views;

/// <summary>Previews by how many tiles the pending one would raise the progress. A tap on the item lights the largest open area.</summary>
public sealed class AreaCoverTypeGoalItemLogic(GoalItemUI item, AreaCoverTypeGoal goal) : BaseGoalItemLogic<AreaCoverTypeGoal>(item, goal)
{
    public override void Init(Session session)
    {
        base.Init(session);
        var board = Runtime.Current.World.Require<GridBehaviour>();
        board.OnHexGridUpdatedAsObservable().Subscribe(_ => ShowGain(board.CurrentGameHex.Value)).AddTo(_compositeDisposable);
        board.CurrentGameHex.Where(static pending => pending == null).Subscribe(ShowGain).AddTo(_compositeDisposable);
        GoalItemUI.TooltipButtonClicked.Subscribe(_ => Goal.ShowGreatestArea()).AddTo(_compositeDisposable);
    }

    private void ShowGain(GameHex? pending) =>
        GoalItemUI.SetReward(pending == null ? 0 : Goal.GetTargetAreaSize(pending) - Goal.CurrentProgress.Value);
}
